import {
  array,
  boolean,
  fallback,
  type InferOutput,
  looseObject,
  number,
  object,
  parseJson,
  picklist,
  pipe,
  record,
  string,
  union,
} from 'valibot'
import { SkillType } from '../enumerations'
import { inBackground } from '../net/ApiClient'
import { formApi } from '../net/api'
import { optionalNumber } from '../net/fields'
import { retry } from '../net/retry'
import { ChildNote } from '../user/ChildNote'
import { childState } from '../user/childState'
import { UserAccount } from '../user/UserAccount'

const count = fallback(number(), 0)
const skillAnswer = object({
  testPoint: string(),
  skillType: picklist(SkillType),
  courseId: number(),
  correct: number(),
  wrong: number(),
})

/** Where a lesson was left, and what was counted until then, as the server keeps it. */
export const savePoint = looseObject({
  /** The place in the script of the item that was open. */
  index: fallback(number(), -1),
  /** When the lesson was left. */
  at: count,
  roundIndex: fallback(number(), 1),
  totalQuestion: count,
  correctQuestion: count,
  validWords: count,
  answers: fallback(array(skillAnswer), []),
  /** How the readings aloud went. */
  speech: fallback(record(string(), number()), {}),
})
export type SavePoint = InferOutput<typeof savePoint>
/** Some servers give the save point as the text that they have stored. */
const toldSavePoint = union([savePoint, pipe(string(), parseJson(), savePoint)])

/**
 * A save point as the device keeps it. The names stay as they are, since older versions have written such files, too.
 */
const keptSavePoint = object({
  lesson: string(),
  courseId: number(),
  stuCourseId: optionalNumber,
  progressBar: number(),
  place: savePoint,
  /** True where the server has the save point, or needn't know it. */
  arrived: boolean(),
})
export type KeptSavePoint = InferOutput<typeof keptSavePoint>

/** The save points on this device: one of each lesson, the latest last. */
export const savePointsNote = new ChildNote('places', array(keptSavePoint))

interface Course {
  courseId: number
  stuCourseId?: number | null
}

/** The save point that the server has been asked for ahead, when the child tapped a lesson. */
class SavePointRequest {
  courseId = 0
  savePoint?: Promise<SavePoint | undefined>
}
const savePointRequest = childState(SavePointRequest)

/** Asks ahead for a lesson that is about to open. Not while a later save point still has to reach the server. */
export async function askForSavePoint(course: Course): Promise<void> {
  const { courseId } = course
  savePointRequest.savePoint = undefined
  if ((await savePointsNote.read())?.some(own => own.courseId === courseId && !own.arrived)) return
  const answer = retry(() => fetchSavePoint(course))
  answer.catch(() => {})
  savePointRequest.courseId = courseId
  savePointRequest.savePoint = answer
}

/** Where the server says that the lesson was left. */
export function savePointOnServer(course: Course): Promise<SavePoint | undefined> {
  const answer = savePointRequest.courseId === course.courseId ? savePointRequest.savePoint : undefined
  savePointRequest.savePoint = undefined
  return answer ?? retry(() => fetchSavePoint(course))
}

async function fetchSavePoint({ courseId, stuCourseId }: Course): Promise<SavePoint | undefined> {
  // This request is never answered from the cache, as the device's own save point would be newer.
  const options = { ...inBackground, result: toldSavePoint, cache: 'never' } as const
  const reply = await formApi.get('/v1/userCourse/getProgressJson', { stuCourseId, courseId }, options)
  if (!reply) throw new Error('no answer')
  return reply.result
}

/** Removes the save points of settled lessons: the app may have ended between the two. */
export const forgetSavePoints = (notedAt: readonly number[]): Promise<void> =>
  savePointsNote.change(all => all?.filter(({ place }) => !notedAt.includes(place.at)))

/** Sends the save points that didn't reach the server when the lesson was left. */
export async function sendSavePointsAgain(): Promise<void> {
  const child = UserAccount.instance.latestId
  // Another child may sign in while they are sent.
  for (const own of (await savePointsNote.read(child)) ?? []) if (!own.arrived) await postCourseProgress(own, child)
}

export async function postCourseProgress(point: KeptSavePoint, child = UserAccount.instance.latestId): Promise<void> {
  const { courseId, stuCourseId, progressBar, place: progressJson } = point
  const body = { stuCourseId, courseId, isGame: false, progressBar, progressJson }
  try {
    await formApi.postQuiet('/v1/userCourse/updateProgress', body, { json: true, child })
  } catch {
    return
  }
  // The lesson may have gone on meanwhile: then its newer save point still has to be sent.
  const isSent = (other: KeptSavePoint) => other.lesson === point.lesson && other.place.index === point.place.index
  await savePointsNote.change(all => all?.map(other => (isSent(other) ? { ...other, arrived: true } : other)), child)
}
