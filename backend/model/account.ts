import {
  array,
  boolean,
  type InferOutput,
  number,
  object,
  optional,
  parse,
  picklist,
  record,
  string,
  unknown,
} from 'valibot'
import { repeatedWithin } from '../http/RepeatedRequests'
import { dayOf } from './days'

const mostAnswers = 50

const session = object({
  /** Digests of the tokens: a copy of the state folder signs nobody in. */
  access: string(),
  refresh: string(),
  accessEnds: number(),
  refreshEnds: number(),
  /** The digest of the refresh token before this one, which stays valid until the new one is used. */
  replaces: optional(string()),
})
export type Session = InferOutput<typeof session>

const profile = object({
  name: optional(string()),
  sex: optional(string()),
  birthday: optional(string()),
  headImgUri: optional(string()),
  ageRange: optional(string()),
  engLevel: optional(string()),
  latestEnterPage: optional(string()),
})

/** How far a lesson or a list of questions has come, as the app reports it and wants it back. */
const progressReport = record(string(), unknown())

const courseProgress = object({
  /** The star of each stage that is done: 0, 0.5 or 1. */
  stars: array(picklist([0, 0.5, 1])),
  doneAt: optional(number()),
  /** The most stars that the lesson, review or test has earned, up to 3. */
  bestStars: optional(number()),
  /** The child's best result in the test, as the part that was right, up to 1. */
  bestTest: optional(number()),
  /** How the child spoke when it last played the lesson. */
  speech: optional(record(string(), number())),
  /** Where the lesson was left. */
  place: optional(progressReport),
  /** The review, test or correction that was begun on this card. */
  list: optional(object({ questions: array(string()), report: progressReport })),
  /** When the child was last in the middle of the lesson or the list. */
  seenAt: optional(number()),
})

const contact = object({ code: string(), done: boolean() })

const reading = object({ progress: optional(number(), 0), score: optional(number(), 0), status: optional(number(), 0) })

/** Where goods are sent. The region and the street are parted by "|". */
const address = object({
  receiverName: optional(string(), ''),
  receiverMobile: optional(string(), ''),
  receiverAddress: optional(string(), ''),
})

/** A change of what a child has to spend. */
const ledgerEntry = object({
  /** What the change comes from: the same cause counts once. */
  cause: string(),
  /** How the child's log names the change. */
  about: string(),
  at: number(),
  gems: optional(number(), 0),
  coins: optional(number(), 0),
  /** How many shields came or went. Each one saves the days in a row when a day is missed. */
  shields: optional(number(), 0),
  /** The product or the goods that the child has got for it, by number. */
  item: optional(number()),
  sentTo: optional(address),
})
export type LedgerEntry = InferOutput<typeof ledgerEntry>

const settings = object({
  studyMinutes: optional(number(), 15),
  isUnlimitedTime: optional(boolean(), false),
  zhQuestions: optional(boolean(), true),
  answerAnalysis: optional(boolean(), true),
  pageMusic: optional(boolean(), true),
  bgMusicVolume: optional(number(), 0.3),
})

/** What a child has reached in the word games. */
const gameRecords = object({
  bestPoint: optional(number(), 0),
  bestCombo: optional(number(), 0),
  /** The experience that games have brought, by day. */
  brought: optional(record(string(), number()), () => ({})),
  /** Words that were asked since the last game was settled: whether the child knew them at once. */
  asked: optional(record(string(), boolean()), () => ({})),
  /** Courses whose words were met in a game before. */
  warmedUp: optional(array(number()), () => []),
})

const testedLevel = object({ quizLevel: number(), quizLevelType: picklist(['enlighten', 'advanced']) })
export type TestedLevel = InferOutput<typeof testedLevel>

/** The last test of a level, as the app sends it and wants it back. */
const levelTest = object({
  ...testedLevel.entries,
  rightPercent: number(),
  seconds: number(),
  totalQuestions: number(),
  listeningRightCount: number(),
  listeningWrongCount: number(),
  speakingRightCount: number(),
  speakingWrongCount: number(),
  readingRightCount: number(),
  readingWrongCount: number(),
  writingRightCount: number(),
  writingWrongCount: number(),
  comprRightCount: number(),
  comprWrongCount: number(),
})
export type LevelTestResult = InferOutput<typeof levelTest>

/** What the child uses of the gem store's products, by their numbers. */
const choices = object({
  musicIds: optional(array(number()), () => [101]),
  randMode: optional(boolean(), false),
  partnerId: optional(number(), 202),
  themeId: optional(number(), 301),
})

const plan = object({
  courseNum: number(),
  /** The plan's weekdays: seven decimal digits of 0 or 1, Monday the last. */
  weekDays: number(),
})

const ids = optional(array(number()), () => [])
const wordIds = optional(array(string()), () => [])

/** What a child has finished on one day: courses, reviews and tests by their card's id, words by their own. */
const dayLog = object({
  courses: ids,
  /** Courses of which the child has finished a part, and not yet the last one. */
  begun: ids,
  /** Courses that were done before. */
  again: ids,
  reviews: ids,
  tests: ids,
  corrections: ids,
  newWords: wordIds,
  /** Words that the child reviewed, having learnt them on earlier days. */
  reviewedWords: wordIds,
  /** Words that still waited to be reviewed after the last review. */
  stillDue: optional(number()),
  /** How many words of a pack were learnt by the evening, by its number. */
  packs: optional(record(string(), number()), () => ({})),
  /** The levels that were reached on the ladder of animals. */
  climbed: ids,
  /** The steps of textbook units, as in `bookModules`. */
  bookModules: optional(array(string()), () => []),
})
export type DayLog = InferOutput<typeof dayLog>
export const emptyDay = (): DayLog => parse(dayLog, {})

/** What a child knows of a word, whatever pack it is in. Days are counted as in `days.ts`. */
const knownWord = object({
  /** 2: it was right the last time. 1: the child says it knows it. 0: it was wrong, or the child says no. -1: neither. */
  status: optional(picklist([-1, 0, 1, 2]), -1),
  right: optional(number(), 0),
  wrong: optional(number(), 0),
  taughtOn: optional(number()),
  /** Since the first answer: when the word is due again, and what that is calculated from. */
  memory: optional(object({ due: number(), answeredOn: number(), stability: number(), difficulty: number() })),
})
export type KnownWord = InferOutput<typeof knownWord>
export const unknownWord: KnownWord = parse(knownWord, {})

/** A word pack or an album that was given to the child. */
const present = object({
  logId: number(),
  type: picklist(['pack', 'album']),
  id: number(),
  /** The friend who shared the present; those that everybody gets have none. */
  from: optional(object({ name: string(), headImageUrl: optional(string()) })),
  accepted: boolean(),
})
export type Present = InferOutput<typeof present>

/** The school class that a child has joined. */
const clazz = object({
  school: number(),
  grade: number(),
  number: number(),
  /** The child's name for its classmates; the profile has its own. */
  realName: string(),
  /** True once the child was told that the class is large enough for a ranking. */
  knowsRanking: optional(boolean(), false),
})
export type Clazz = InferOutput<typeof clazz>

/** One child, as its file has it. A new field needs a default, so that old files can still be read. */
const accountSchema = object({
  id: number(),
  phone: optional(string()),
  /** The device's id, by which a guest is known until a phone is bound. */
  guestId: optional(string()),
  /** The parent's account in the chat app. */
  chatId: optional(string()),
  createdAt: number(),
  seenAt: number(),
  sessions: optional(array(session), () => []),
  profile: optional(profile, {}),
  address: optional(address, {}),
  /** All changes of gems, coins and shields. */
  ledger: optional(array(ledgerEntry), () => []),
  experience: optional(number(), 0),
  /** Experience by the day that brought it. */
  earned: optional(record(string(), number()), () => ({})),
  /** True where this week's lessons went by too fast to count, until the next one is learnt. */
  tooFast: optional(boolean(), false),
  games: optional(gameRecords, {}),
  choices: optional(choices, {}),
  /** The words and sentences that went wrong, the oldest first. */
  weakPoints: optional(array(object({ text: string(), courseId: number() })), () => []),
  settings: optional(settings, {}),
  /** What parents have written to those who make the app. */
  letters: optional(
    array(
      object({
        product: string(),
        kind: string(),
        module: optional(string()),
        story: string(),
        contact: optional(string()),
        writtenAt: number(),
      }),
    ),
    () => [],
  ),
  guideFinished: optional(boolean(), false),
  /** The level where the child learns now, 1 to 22. */
  level: optional(number(), 1),
  /** How far each course, review and test is, by the card's id. */
  courses: optional(record(string(), courseProgress), () => ({})),
  latestCourse: optional(number()),
  /** The results of the last level tests, the newest last. */
  levelTests: optional(array(levelTest), () => []),
  /** The level where the last test or placement has put the child. */
  testedLevel: optional(testedLevel),
  /** Picture books and audio stories, by id. */
  books: optional(record(string(), reading), () => ({})),
  /** The scores of the recordings of each picture book that was read aloud, by the recording's key. */
  bookVoices: optional(record(string(), record(string(), number())), () => ({})),
  stories: optional(record(string(), reading), () => ({})),
  videos: optional(record(string(), reading), () => ({})),
  /**
   * How often each episode of the children's show was watched, and whether the child said thanks, by the episode's
   * number.
   */
  shows: optional(record(string(), object({ plays: number(), enjoyed: boolean() })), () => ({})),
  /** What the child knows of each word, by the word's id. */
  words: optional(record(string(), knownWord), () => ({})),
  /** The latest answers about words, so that none counts twice. */
  wordAnswers: optional(array(string()), () => []),
  /** The word pack that was opened last. */
  wordPack: optional(number()),
  /** Word packs that the child has begun, the latest last. */
  begunPacks: optional(array(number()), () => []),
  presents: optional(array(present), () => []),
  /** Words that the child has picked in its lessons, by id. */
  pickedWords: optional(array(string()), () => []),
  /** The packs and albums that the child has shared, by the code in their link. */
  shared: optional(record(string(), object({ type: picklist(['pack', 'album']), id: number() })), () => ({})),
  /** The textbook unit that the child is at. */
  bookUnit: optional(number()),
  /** The steps of textbook units, by unit and module: the stars on its card, and the best of all tries. */
  bookModules: optional(record(string(), object({ star: optional(number()), best: number() })), () => ({})),
  clazz: optional(clazz),
  /** The contact that leads a parent's phone to the official account, and whether the parent follows it. */
  follow: optional(contact),
  /** The contact that leads a parent's phone to the family's teacher, and whether the parent has added her. */
  teacher: optional(contact),
  /** The campaigns that the app shows to this child, in place of the usual ones. */
  campaigns: optional(array(unknown())),
  /** True while there is a broadcast for this child. */
  isOnAir: optional(boolean(), false),
  plan: optional(plan),
  /** The weekdays of all plans that the child has had, each from its first day on. */
  plannedSince: optional(array(object({ day: number(), weekDays: number() })), () => []),
  /** What was finished on each day. Days are counted as in `days.ts`. */
  log: optional(record(string(), dayLog), () => ({})),
  studySeconds: optional(number(), 0),
  /** How often the child has read something aloud. */
  readings: optional(number(), 0),
  /** How many days the child is ahead of everybody else, to try out what comes later. */
  daysAhead: optional(number(), 0),
  /** The answers to the latest changes, by the request's key. */
  answers: optional(record(string(), object({ at: number(), result: optional(unknown()) })), () => ({})),
  /** The marks of all requests that changed something, by day. */
  told: optional(record(string(), string()), () => ({})),
  /** Guests who turned out to be this child. */
  guests: optional(array(number()), () => []),
})

export type Account = InferOutput<typeof accountSchema>

export const readAccount = (stored: unknown): Account => parse(accountSchema, stored)

export function newAccount(id: number, now: number, known: { phone?: string; guestId?: string }): Account {
  return readAccount({ id, createdAt: now, seenAt: now, ...known })
}

/**
 * How many days requests are remembered, longer than any sign-in lasts: a tablet that lay in a drawer repeats those
 * that it never got an answer to.
 */
const rememberedDays = 120

const markOf = (question: string) => question.slice(0, 9)

/**
 * Remembers the answer to a change, as the app may repeat its request. At once, it gets the same answer again; at the
 * next start of the app, it only has to hear that the change was made.
 */
export function keepAnswer(child: Account, question: string, result: unknown, now: number): void {
  const recent = Object.entries(child.answers).filter(([, { at }]) => now - at < repeatedWithin)
  child.answers = Object.fromEntries([...recent, [question, { at: now, result }]].slice(-mostAnswers))
  const today = dayOf(now)
  const told = Object.entries(child.told).filter(([day]) => Number(day) > today - rememberedDays)
  child.told = Object.fromEntries(told)
  child.told[today] = `${child.told[today] ?? ''} ${markOf(question)}`
}

/**
 * The answer to a request that was made before, where it is still known, or an empty one; nothing where the request is
 * new.
 */
export function answerBefore({ answers, told }: Account, question: string): { result?: unknown } | undefined {
  const isKnown = Object.values(told).some(marks => marks.includes(markOf(question)))
  return answers[question] ?? (isKnown ? {} : undefined)
}

export const isGuest = (account: Account): boolean => !account.phone
