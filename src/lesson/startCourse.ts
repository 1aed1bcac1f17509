import { fallback, type GenericSchema, looseObject, object } from 'valibot'
import type { TaskPostingType } from '@/core/enumerations'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'
import { mayFail } from '@/core/net/mayFail'
import { isObject } from '@/core/net/parseJson'
import { notices } from '@/core/notices'
import { preloadScreen } from '@/core/routes/screenRegister'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { prepareLessonScript } from '@/core/script/prepareLessonScript'
import { AppState } from '@/core/startup/AppState'
import type { CourseItem } from '@/core/study/courseItem'
import { askForSavePoint } from '@/core/study/savePoints'
import { postLatestCourse } from '@/core/study/studyApi'
import { within } from '@/platform/clock'
import { network } from '@/platform/network'
import { openLesson } from './openLesson'

const longestMs = 2000

function nextStepOf({ studiedStage }: CourseItem): TaskPostingType {
  if (studiedStage === 0) return 'taskPosting'
  return studiedStage === 2 ? 'taskReview' : 'nul'
}

/** Opens a course with its next step. Gives true once it is a step further; nothing where no lesson began. */
export function startCourse(course: CourseItem, taskMode = nextStepOf(course)): Promise<unknown> {
  const { courseId, stuCourseId, pageNo, level, courseNumber: name, levelId } = course
  return openLesson(async () => {
    postLatestCourse(courseId)
    if (taskMode === 'nul') void askForSavePoint(course)
    AppState.instance.currentCourse = course
    const warmUp = taskMode === 'taskPosting' ? await requestWarmupSession(courseId) : []
    return {
      lesson: {
        learnType: 'dialogue',
        courseID: courseId,
        courseFileID: name,
        courseLevel: level,
        levelID: levelId,
        isForBeginners: level === 'enlighten',
        stuCourseId,
        pageNo,
        taskMode,
        warmUp,
      },
    }
  })
}

/** Fetches all of a course while the child looks at its page: whichever step is tapped then begins at once. */
export async function preloadCourse(course: CourseItem): Promise<void> {
  const { level, courseNumber: name } = course
  await untilPagesAreThere()
  if (network.cost === 'metered' || !network.online) return
  preloadScreen('/teach_page')
  const begins = nextStepOf(course) === 'taskPosting' ? 'task' : 'play'
  await prepareLessonScript({ level, name, begins, ahead: true })
}

const usable = <Item extends GenericSchema>(item: Item) => fallback(listOf(item), [])
const question = looseObject({ scriptsAll: looseObject({}) })
const warmUp = object({ stages: usable(object({ scripts: usable(object({ quiz: question })) })) })

/** Fetches the questions about earlier courses that the teacher asks first. Without them, the course begins all the same. */
async function requestWarmupSession(courseId: number): Promise<unknown[]> {
  const body = {
    sessionType: '',
    roundNumber: 1,
    continueLearning: true,
    learningSessionId: '',
    previousRoundData: { sessionId: '', wordResults: [], unfinishedWords: {} },
    courseId,
    timeLimit: 0,
  }
  const options = { json: true, result: warmUp }
  const asking = mayFail(formApi.postQuiet('/v1/srs/generateWarmupCore', body, options))
  // The busy sign tells the child that its tap has worked, so that it taps nothing else meanwhile.
  const arrived = notices.showLoadingMask()
  const reply = await within(longestMs, asking).finally(arrived)
  const scripts = reply?.result?.stages[0]?.scripts ?? []
  return scripts.map(({ quiz }) => askedByTeacher(quiz.scriptsAll))
}

/** The teacher asks this question, and explains it. */
function askedByTeacher(question: Record<string, unknown>): Record<string, unknown> {
  const character = 'davodi'
  const { answer_analysis } = question
  if (!isObject(answer_analysis)) return { ...question, character }
  return { ...question, character, answer_analysis: { ...answer_analysis, character } }
}
