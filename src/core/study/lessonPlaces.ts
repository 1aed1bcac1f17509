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
import { unasked } from '../net/ApiClient'
import { formApi } from '../net/api'
import { retry } from '../net/retry'
import { ChildNote } from '../user/ChildNote'
import { childState } from '../user/childState'
import { UserAccount } from '../user/UserAccount'

const count = fallback(number(), 0)
const answer = object({
  testPoint: string(),
  skillType: picklist(SkillType),
  courseId: number(),
  correct: number(),
  wrong: number(),
})

/** How far a lesson has come, as the server keeps it. */
export const lessonPlace = looseObject({
  /** The item that was open. */
  index: fallback(number(), -1),
  /** When that was. */
  at: count,
  roundIndex: fallback(number(), 1),
  totalQuestion: count,
  correctQuestion: count,
  validWords: count,
  answers: fallback(array(answer), []),
  /** How its readings went. */
  speech: fallback(record(string(), number()), {}),
})
export type LessonPlace = InferOutput<typeof lessonPlace>

const kept = object({
  lesson: string(),
  courseId: number(),
  stuCourseId: nullish(number()),
  progressBar: number(),
  place: lessonPlace,
  /** The server has it, or needn't know. */
  arrived: boolean(),
})
export type KeptPlace = InferOutput<typeof kept>

/** Where the child was in each lesson, the latest last. */
export const placesNote = new ChildNote('places', array(kept))

interface Course {
  courseId: number
  stuCourseId?: number | null
}

/** What the server has been asked already, for the lesson that the child has just tapped. */
class AskedPlace {
  courseId = 0
  place?: Promise<LessonPlace | undefined> = undefined
}
const asked = childState(AskedPlace)

/** A lesson that is on its way begins with the answer. Not while the server has yet to hear of a later place. */
export async function askForPlace(course: Course): Promise<void> {
  const { courseId } = course
  asked.place = undefined
  if ((await placesNote.read())?.some(own => own.courseId === courseId && !own.arrived)) return
  const place = retry(() => fetchPlace(course))
  place.catch(() => {})
  Object.assign(asked, { courseId, place })
}

/** Where the server says that the child was. */
export function placeOnServer(course: Course): Promise<LessonPlace | undefined> {
  const known = asked.courseId === course.courseId ? asked.place : undefined
  asked.place = undefined
  return known ?? retry(() => fetchPlace(course))
}

async function fetchPlace({ courseId, stuCourseId }: Course): Promise<LessonPlace | undefined> {
  // What the server said earlier is older than what the device knows by itself.
  const options = { ...unasked, result: lessonPlace, cache: 'never' } as const
  const reply = await formApi.get('/v1/userCourse/getProgressJson', { stuCourseId, courseId }, options)
  if (!reply) throw new Error('no answer')
  return reply.result
}

/** The app may end between the settlement of a lesson and the end of its place. */
export const forgetPlaces = (notedAt: readonly number[]): Promise<void> =>
  placesNote.change(all => all?.filter(({ place }) => !notedAt.includes(place.at)))

/** What couldn't be sent from the lessons. */
export async function sendPlacesAgain(): Promise<void> {
  const child = UserAccount.instance.latestId
  // A sister may sign in while they are sent.
  for (const place of (await placesNote.read(child)) ?? []) if (!place.arrived) await postPlace(place, child)
}

export async function postPlace(sent: KeptPlace, child = UserAccount.instance.latestId): Promise<void> {
  const { courseId, stuCourseId, progressBar, place: progressJson } = sent
  const body = { stuCourseId, courseId, isGame: false, progressBar, progressJson }
  try {
    await formApi.postQuiet('/v1/userCourse/updateProgress', body, { json: true, child })
  } catch {
    return
  }
  // Meanwhile the lesson may have gone on.
  const isSent = (other: KeptPlace) => other.lesson === sent.lesson && other.place.index === sent.place.index
  await placesNote.change(all => all?.map(other => (isSent(other) ? { ...other, arrived: true } : other)), child)
}
