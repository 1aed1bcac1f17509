import {
  array,
  type InferOutput,
  looseObject,
  nullish,
  number,
  object,
  pipe,
  record,
  string,
  transform,
  unknown,
} from 'valibot'
import { inBackground, type RequestOptions } from '../net/ApiClient'
import { api, formApi } from '../net/api'
import { flagOrFalse, optionalFlag } from '../net/fields'
import { placedListOf } from '../net/listOf'
import { mayFail } from '../net/mayFail'
import { newestReply } from '../net/newestReply'
import { outbox } from '../net/Outbox'
import { courseCoverPath } from '../resources/courseAssets'
import { unsentLessons } from '../resources/lessonApi'
import type { LessonDetail } from '../resources/lessonDetail'
import { amount } from '../script/fields'
import { UserAccount } from '../user/UserAccount'
import { type CourseItem, courseItem, forBeginners, isAdventure, lessonIdOf } from './courseItem'
import { dayInBeijing } from './dayInBeijing'
import { levelKey, type ServerLevel, serverLevel } from './levels'
import { isPlanned } from './studyPlan'
import { studyState } from './studyState'
import { unsentSteps } from './unsentSteps'

/** The picture of a course, on the host of its files. */
export const coverOf = ({ cover, level, courseNumber }: CourseItem) => cover || courseCoverPath(level, courseNumber)

/** Reads a course. Fields that the server leaves out keep the known values. */
const courseOnTopOf = (known: { courseId: number }) =>
  pipe(
    record(string(), unknown()),
    transform(now => {
      const told = Object.entries(now).filter(([, value]) => value != null)
      return { ...known, ...Object.fromEntries(told) }
    }),
    courseItem,
  )

/** Asks for the current state of a course, in the background. */
export async function fetchCourseInfo(course: { courseId: number }, options: RequestOptions = {}) {
  const { courseId } = course
  const result = courseOnTopOf(course)
  const asked = api.get('/v1/stuLesson2/courseInfo', { courseId }, { ...options, ...inBackground, result })
  const [reply, unsent] = await Promise.all([asked, unsentSteps()])
  return reply?.result && { ...reply, result: withStep(reply.result, unsent.get(courseId)) }
}

/** The newest state of a course, asked from the server: an earlier answer would be older than the card that led to it. */
export async function courseNow(course: CourseItem): Promise<CourseItem> {
  const now = (await fetchCourseInfo(course, { cache: 'refresh' }))?.result
  return now ?? withStep(course, (await unsentSteps()).get(course.courseId))
}

const points = nullish(array(string()), [])
const weakPoints = object({ weakVocabularies: points, weakSentences: points })

/** The words and sentences of a course that the child still gets wrong. */
export async function fetchWeakPoints(
  { courseId, pageNo }: Pick<CourseItem, 'courseId' | 'pageNo'>,
  options: RequestOptions,
): Promise<string[] | undefined> {
  const path = '/v1/question/weakPoints'
  const reply = await formApi.get(path, { courseId, pageNo }, { ...options, result: weakPoints })
  return reply?.result && [...reply.result.weakVocabularies, ...reply.result.weakSentences]
}

export const isStudied = ({ studiedStage, sumStage }: CourseItem) => sumStage > 0 && studiedStage >= sumStage

export const courseList = pipe(
  looseObject({
    isAdvanced: flagOrFalse,
    levelId: nullish(amount, 1),
    courseList: placedListOf(looseObject({ ...courseItem.entries, levelId: nullish(amount), place: number() })),
    curCourseIndex: nullish(amount),
    planLevel: nullish(amount),
    planIsAdvanced: flagOrFalse,
    planWeekDays: nullish(amount),
    planCourseNum: nullish(amount, 0),
    isFinishPlan: optionalFlag,
  }),
  // The server counts the courses that can't be shown as well.
  transform(({ curCourseIndex: serverIndex, ...list }) => ({
    ...list,
    courseList: list.courseList.map(course => ({
      ...course,
      levelId: course.levelId ?? list.levelId,
      level: list.isAdvanced ? course.level : forBeginners,
    })),
    curCourseIndex: serverIndex == null ? undefined : list.courseList.filter(({ place }) => place < serverIndex).length,
  })),
)
export type CourseList = InferOutput<typeof courseList>

const newestList = newestReply<CourseList>(({ isAdvanced, levelId }) => `${isAdvanced} ${levelId}`)

/** The steps of a level; without one, of the level that the child is at. */
export async function fetchCourseList(level?: ServerLevel, options: RequestOptions = {}) {
  const path = '/v1/stuLesson2/courseList'
  const asked = api.get(path, { ...level }, { ...options, result: courseList })
  const [answer, unsent, playedLessons] = await Promise.all([asked, unsentSteps(), unsentLessons()])
  if (answer?.isFromCache && answer.result) {
    // The device may have asked for this level in the other way since.
    const otherwise = level ? {} : { ...serverLevel(levelKey(answer.result)) }
    newestList(await api.knownReply(path, otherwise, courseList))
  }
  const reply = newestList(answer)
  if (!reply?.result) return reply
  const { result } = reply
  const courses = result.courseList.map(course => {
    let now = withStep(course, unsent.get(course.courseId))
    for (const playedLesson of playedLessons) now = asPlayed(now, playedLesson)
    return now
  })
  // An answer of an earlier day tells whether the plan had the next course for that day, and not for today.
  const today = dayInBeijing(api.serverTime)
  const isOfToday = dayInBeijing(reply.serverTime ?? api.serverTime) === today
  const next = isOfToday ? undefined : courses.find(item => isLeftByPlan(item) || isNotBegun(item))
  // What was begun may always be finished.
  const isOpen = next && (next.studiedStage > 0 || isPlanned(result.planWeekDays, today))
  if (next) next.lockStatus = isOpen ? 'STUDYING' : 'LOCKED_NO_PLAN'
  return { ...reply, isBehind: answer?.isBehind, result: { ...result, courseList: courses } }
}

/** The course with at least `step` steps done, where the server knows fewer. */
function withStep<Course extends CourseItem>(course: Course, step = 0): Course {
  const studiedStage = Math.max(course.studiedStage, Math.min(step, course.sumStage))
  const now = { ...course, studiedStage }
  return isStudied(now) ? { ...now, lockStatus: 'DONE' } : now
}

/** An adventure with the progress on this device, which the server may not have yet. */
export function asPlayed<Course extends CourseItem>(item: Course, playedLesson: LessonDetail | undefined): Course {
  if (!isAdventure(item) || playedLesson?.lessonId !== lessonIdOf(item)) return item
  const stageStar = playedLesson.lessonStages.map(({ stuLessonStage }, index) =>
    Math.max(item.stageStar[index] ?? 0, stuLessonStage?.score ?? 0),
  )
  return { ...withStep(item, playedLesson.stage ?? 0), stageStar }
}

const isNotBegun = ({ lockStatus, studiedStage }: CourseItem) => lockStatus === 'STUDYING' && studiedStage === 0

/** True where the plan keeps the course locked until another day. */
export const isLeftByPlan = ({ lockStatus }: CourseItem) => ['LOCKED_NO_PLAN', 'LOCKED_FULL_TODAY'].includes(lockStatus)

/** What the child has done so far, all levels together. */
export const studyCounts = looseObject({
  levelId: nullish(amount),
  /** The child's next lesson. Before the first one, servers may say 0. */
  lessonId: pipe(
    nullish(amount),
    transform(next => next || 1),
  ),
  maxLessonId: nullish(amount),
  cardCount: nullish(amount),
  sentenceCount: nullish(amount),
  audioCount: nullish(amount),
  pictureBookCount: nullish(amount),
  /** The last lesson whose books, songs and stories are open; some servers only count those that are done. */
  fmAmount: nullish(amount),
  /** True where the plan still has something for today. */
  available: optionalFlag,
})
export type StudyCounts = InferOutput<typeof studyCounts>

/** Updates what the child has done, in `studyState`, for the screens that show it. */
export async function refreshStudyNewStatus(options: RequestOptions = {}): Promise<void> {
  const reply = await api.get('/v1/lesson/studyNewStatus', {}, { ...options, ...inBackground, result: studyCounts })
  if (!reply?.result) return
  studyState.counts = reply.result
  studyState.countedAt = reply.serverTime ?? api.serverTime
}

/** Where the server tells of the child's courses: another level or plan changes them all. */
export const courseLists = ['/v1/stuLesson2/courseList', '/v1/userCourse/courseList', '/v1/stuCourse/courseList']

export const postUpdatePlan = (plan: ServerLevel & { planCourseNum: number; planWeekDays: number }) =>
  api.post(
    '/v1/stuLesson2/updatePlan',
    { ...plan },
    { refusal: '计划没能保存，请稍后重试', offline: 'giveUp', changes: courseLists },
  )

/** The server remembers what the child opened last; nobody waits for it. */
export function postLatestCourse(courseId: number): void {
  void mayFail(formApi.post('/v1/userCourse/updateLatestCourse', { courseId }, { loading: false }))
}

interface StudyTime {
  lessonId: number
  seconds: number
  pictureBookId?: number
  stageId?: number
  event?: string
}

/** Reports the time that the signed-in child has learnt, also where the server hears of it only later. */
export function logStudyTime({ seconds, event = 'STUDY_LESSON', ...about }: StudyTime): void {
  if (!seconds || !UserAccount.instance.latestId) return
  void outbox.keep({ path: '/v1/eventLog/saveEvent', body: { event, spendTime: seconds, ...about } })
}
