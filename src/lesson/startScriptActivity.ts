import type { LearnType } from '@/core/enumerations'
import { notices } from '@/core/notices'
import { ensureMicrophonePermission } from '@/core/permissions'
import { pushRouteByName } from '@/core/routes/mainRouter'
import { startProfileSetupIfUnnamed } from '@/core/user/startProfileSetup'
import { print } from '@/platform/log'
import { fetchQuestionList } from './fetchQuestionList'
import { lessonState } from './lessonState'

export interface ScriptActivity {
  kind: LearnType
  courseId: number
  stuCourseId?: number | null
  pageNo?: number | null
  levelId?: number
  /** 1: the weak points of this course alone. */
  reviewType?: number
  enlighten?: boolean
}

let starting = false

/**
 * Starts a test or review whose questions come from the question bank. Gives what the lesson page was closed with;
 * nothing where no lesson began.
 */
export async function startScriptActivity(activity: ScriptActivity): Promise<unknown> {
  if (!(await startProfileSetupIfUnnamed()) || starting) return undefined
  starting = true
  try {
    if (!(await ensureMicrophonePermission())) return undefined
    const { courseId, stuCourseId, pageNo } = activity
    Object.assign(lessonState, { courseId, stuCourseId, reviewPageNo: pageNo ?? 0 })
    const script = await fetchQuestions(activity)
    if (!script) return undefined
    lessonState.script = script
  } finally {
    starting = false
  }
  return pushRouteByName('/teach_page', { learnType: activity.kind, courseID: activity.courseId })
}

async function fetchQuestions({ kind, courseId, pageNo, levelId, reviewType, enlighten }: ScriptActivity) {
  const reply = await fetchQuestionList({
    testType: testType(kind, enlighten),
    courseId: reviewType === 1 ? courseId : undefined,
    pageNo: pageNo ?? undefined,
    levelId,
  })
  if (!reply?.ok) return undefined
  if (reply.result?.scripts?.length) return reply.result
  print('获取数据为空 ::::::::')
  notices.toast('没有可用数据！')
  return undefined
}

function testType(kind: LearnType, enlighten = false): number {
  if (kind === 'levelTest') return enlighten ? 14 : 10
  if (kind === 'review' || kind === 'correction') return 4
  return kind === 'test' ? 6 : 1
}
