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
import { formApi } from '../net/api'
import { ChildNote } from '../user/ChildNote'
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
