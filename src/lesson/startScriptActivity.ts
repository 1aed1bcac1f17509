import type { LearnType } from '@/core/enumerations'
import { notices } from '@/core/notices'
import { pushRouteForResult, whileHere } from '@/core/routes/mainRouter'
import { debugLog } from '@/platform/log'
import { fetchQuestionList, testTypeOf } from './fetchQuestionList'
import { openLesson } from './openLesson'
import { testPointsOf } from './review/testPoints'

interface ScriptActivity {
  kind: LearnType
  courseId: number
  stuCourseId?: number | null
  pageNo?: number | null
  levelId?: number
  /** 1 asks only about the weak points of this course. */
  reviewType?: number
  enlighten?: boolean
  /** Passed on to the lesson page. */
  param?: Record<string, unknown>
}

/**
 * Starts a test, review or correction, whose questions come from the question bank. Gives what the lesson page was closed
 * with; nothing where no lesson began.
 */
export function startScriptActivity(activity: ScriptActivity): Promise<unknown> {
  const { kind, courseId, stuCourseId, pageNo, param } = activity
  return openLesson(async () => {
    const isHere = whileHere()
    const script = await fetchActivityScripts(activity)
    if (!script || !isHere() || !(await confirmed(activity, script.scripts))) return undefined
    return { lesson: { learnType: kind, courseID: courseId, stuCourseId, pageNo, script, param } }
  })
}

async function fetchActivityScripts({ kind, courseId, pageNo, levelId, reviewType, enlighten }: ScriptActivity) {
  const reply = await fetchQuestionList({
    testType: testTypeOf(kind, enlighten),
    courseId: reviewType === 1 ? courseId : undefined,
    pageNo: pageNo ?? undefined,
    levelId,
  })
  if (!reply?.ok) return undefined
  if (reply.result?.scripts?.length) return reply.result
  debugLog('获取数据为空 ::::::::')
  notices.toast('没有可用数据！')
  return undefined
}

/** Shows the child what is gone over again, and asks whether it wants to. */
async function confirmed({ kind, reviewType, courseId, stuCourseId, pageNo }: ScriptActivity, questions: unknown) {
  if (kind !== 'review' && kind !== 'correction') return true
  const about = { reviewType, courseId, stuCourseId, pageNo, ...testPointsOf(questions) }
  return (await pushRouteForResult('/learn_review', about)) === true
}
