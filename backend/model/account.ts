import { array, boolean, type InferOutput, number, object, optional, parse, record, string } from 'valibot'

const session = object({
  /** Only digests are kept: a copy of the state folder signs nobody in. */
  access: string(),
  refresh: string(),
  accessEnds: number(),
  refreshEnds: number(),
})

const profile = object({
  name: optional(string()),
  sex: optional(string()),
  birthday: optional(string()),
  headImgUri: optional(string()),
  ageRange: optional(string()),
  engLevel: optional(string()),
  latestEnterPage: optional(string()),
})

const courseProgress = object({
  /** How many of the course's stages are done. */
  studiedStage: optional(number(), 0),
  stars: optional(array(number()), () => []),
  finishedAt: optional(number()),
})

const plan = object({
  level: number(),
  courseNum: number(),
  /** Seven decimal digits of 0 or 1, Monday the last. */
  weekDays: number(),
})

/** One child, as it lies in its file. A new field needs a default, and old files still open. */
const accountSchema = object({
  id: number(),
  phone: optional(string()),
  /** A guest is known by the device's own id until a phone is bound. */
  guestId: optional(string()),
  createdAt: number(),
  seenAt: number(),
  sessions: optional(array(session), () => []),
  profile: optional(profile, {}),
  address: optional(
    object({
      receiverName: optional(string(), ''),
      receiverMobile: optional(string(), ''),
      receiverAddress: optional(string(), ''),
    }),
    {},
  ),
  points: optional(object({ total: optional(number(), 0), used: optional(number(), 0) }), {}),
  gems: optional(number(), 0),
  guideFinished: optional(boolean(), false),
  courses: optional(record(string(), courseProgress), () => ({})),
  latestCourse: optional(string()),
  plan: optional(plan),
  studySeconds: optional(number(), 0),
})

export type Account = InferOutput<typeof accountSchema>

export const readAccount = (stored: unknown): Account => parse(accountSchema, stored)

export function newAccount(id: number, now: number, known: { phone?: string; guestId?: string }): Account {
  return readAccount({ id, createdAt: now, seenAt: now, ...known })
}

export const isGuest = (account: Account): boolean => !account.phone
