import {
  array,
  boolean,
  fallback,
  type InferOutput,
  looseObject,
  nullish,
  number,
  object,
  picklist,
  record,
  string,
} from 'valibot'
import { SkillType } from '../enumerations'
import { inBackground } from '../net/ApiClient'
import { formApi } from '../net/api'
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
  /** The item that was open. */
  index: fallback(number(), -1),
  /** When that was. */
  at: count,
  roundIndex: fallback(number(), 1),
  totalQuestion: count,
  correctQuestion: count,
  validWords: count,
  answers: fallback(array(skillAnswer), []),
  /** How its readings went. */
  speech: fallback(record(string(), number()), {}),
})
export type SavePoint = InferOutput<typeof savePoint>

/** Older versions have written such files, too: the names in them stay. */
const kept = object({
  lesson: string(),
  courseId: number(),
  stuCourseId: nullish(number()),
  progressBar: number(),
  place: savePoint,
  /** The server has it, or needn't know. */
  arrived: boolean(),
})
export type KeptSavePoint = InferOutput<typeof kept>

/** One of each lesson, the latest last. */
export const savePointsNote = new ChildNote('places', array(kept))

interface Course {
  courseId: number
  stuCourseId?: number | null
}

/** What the server has been asked already, for the lesson that the child has just tapped. */
class AskedSavePoint {
  courseId = 0
  savePoint?: Promise<SavePoint | undefined> = undefined
}
const asked = childState(AskedSavePoint)

/** A lesson that is on its way begins with the answer. Not while the server has yet to hear of a later one. */
export async function askForSavePoint(course: Course): Promise<void> {
  const { courseId } = course
  asked.savePoint = undefined
  if ((await savePointsNote.read())?.some(own => own.courseId === courseId && !own.arrived)) return
  const answer = retry(() => fetchSavePoint(course))
  answer.catch(() => {})
  Object.assign(asked, { courseId, savePoint: answer })
}

/** Where the server says that the child was. */
export function savePointOnServer(course: Course): Promise<SavePoint | undefined> {
  const known = asked.courseId === course.courseId ? asked.savePoint : undefined
  asked.savePoint = undefined
  return known ?? retry(() => fetchSavePoint(course))
}

async function fetchSavePoint({ courseId, stuCourseId }: Course): Promise<SavePoint | undefined> {
  // What the server said earlier is older than what the device knows by itself.
  const options = { ...inBackground, result: savePoint, cache: 'never' } as const
  const reply = await formApi.get('/v1/userCourse/getProgressJson', { stuCourseId, courseId }, options)
  if (!reply) throw new Error('no answer')
  return reply.result
}

/** The app may end between the settlement of a lesson and the end of its save point. */
export const forgetSavePoints = (notedAt: readonly number[]): Promise<void> =>
  savePointsNote.change(all => all?.filter(({ place }) => !notedAt.includes(place.at)))

/** What couldn't be sent from the lessons. */
export async function sendSavePointsAgain(): Promise<void> {
  const child = UserAccount.instance.latestId
  // A sister may sign in while they are sent.
  for (const own of (await savePointsNote.read(child)) ?? []) if (!own.arrived) await postSavePoint(own, child)
}

export async function postSavePoint(sent: KeptSavePoint, child = UserAccount.instance.latestId): Promise<void> {
  const { courseId, stuCourseId, progressBar, place: progressJson } = sent
  const body = { stuCourseId, courseId, isGame: false, progressBar, progressJson }
  try {
    await formApi.postQuiet('/v1/userCourse/updateProgress', body, { json: true, child })
  } catch {
    return
  }
  // Meanwhile the lesson may have gone on.
  const isSent = (other: KeptSavePoint) => other.lesson === sent.lesson && other.place.index === sent.place.index
  await savePointsNote.change(all => all?.map(other => (isSent(other) ? { ...other, arrived: true } : other)), child)
}
