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
  /** Only digests are kept: a copy of the state folder signs nobody in. */
  access: string(),
  refresh: string(),
  accessEnds: number(),
  refreshEnds: number(),
  /** The refresh token that was good before this one, and is until this one is used. */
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
  /** One for each stage that is done: 0, 0.5 or 1. */
  stars: array(picklist([0, 0.5, 1])),
  doneAt: optional(number()),
  /** The most stars that its lesson, review or test has earned, up to 3. */
  bestStars: optional(number()),
  /** The best part of a test that was right, up to 1. */
  bestTest: optional(number()),
  /** How the child spoke when it last played its lesson. */
  speech: optional(record(string(), number())),
  /** Where its lesson was left. */
  place: optional(progressReport),
  /** The review, test or correction that was begun here. */
  list: optional(object({ questions: array(string()), report: progressReport })),
  /** When the child was last in the middle of either. */
  seenAt: optional(number()),
})

const contact = object({ code: string(), done: boolean() })

const reading = object({ progress: optional(number(), 0), score: optional(number(), 0), status: optional(number(), 0) })

/** Where goods go. The region and the street stand apart by "|". */
const address = object({
  receiverName: optional(string(), ''),
  receiverMobile: optional(string(), ''),
  receiverAddress: optional(string(), ''),
})

/** A change of what a child has to spend. */
const ledgerEntry = object({
  /** What it comes from: the same cause counts once. */
  cause: string(),
  /** As the child's log calls it. */
  about: string(),
  at: number(),
  gems: optional(number(), 0),
  coins: optional(number(), 0),
  /** Each saves the days in a row when a day is missed. */
  shields: optional(number(), 0),
  /** What the child has got for it, by its number in the shops. */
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
  ...{ listeningRightCount: number(), listeningWrongCount: number() },
  ...{ speakingRightCount: number(), speakingWrongCount: number() },
  ...{ readingRightCount: number(), readingWrongCount: number() },
  ...{ writingRightCount: number(), writingWrongCount: number() },
  ...{ comprRightCount: number(), comprWrongCount: number() },
})
export type LevelTestResult = InferOutput<typeof levelTest>

/** What a child has in use of all that the gem store has, by its numbers. */
const choices = object({
  musicIds: optional(array(number()), () => [101]),
  randMode: optional(boolean(), false),
  partnerId: optional(number(), 202),
  themeId: optional(number(), 301),
})

const plan = object({
  courseNum: number(),
  /** Seven decimal digits of 0 or 1, Monday the last. */
  weekDays: number(),
})

const ids = optional(array(number()), () => [])
const wordIds = optional(array(string()), () => [])

/** What a child has finished on one day: courses, reviews and tests by their card's id, words by theirs. */
const dayLog = object({
  courses: ids,
  /** Courses that were done before. */
  again: ids,
  reviews: ids,
  tests: ids,
  corrections: ids,
  newWords: wordIds,
  /** Known from earlier days. */
  reviewedWords: wordIds,
  /** Words that still waited to be reviewed after the last review. */
  stillDue: optional(number()),
  /** How many words of a pack were learnt by the evening, by its number. */
  packs: optional(record(string(), number()), () => ({})),
  /** Steps of the ladder of animals. */
  climbed: ids,
  /** Steps of textbook units, as in `bookModules`. */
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
  /** From its first answer on: when it comes back, and what that is reckoned from. */
  memory: optional(object({ due: number(), answeredOn: number(), stability: number(), difficulty: number() })),
})
export type KnownWord = InferOutput<typeof knownWord>
export const unknownWord: KnownWord = parse(knownWord, {})

/** A word pack or an album that was given to the child. */
const present = object({
  logId: number(),
  type: picklist(['pack', 'album']),
  id: number(),
  /** The friend who shared it; the house's own presents have none. */
  from: optional(object({ name: string(), headImageUrl: optional(string()) })),
  accepted: boolean(),
})
export type Present = InferOutput<typeof present>

/** The school class that a child has joined. */
const clazz = object({
  school: number(),
  grade: number(),
  number: number(),
  /** For its classmates; the profile keeps its own. */
  realName: string(),
  /** Has been told that there are enough of them for a ranking. */
  knowsRanking: optional(boolean(), false),
})
export type Clazz = InferOutput<typeof clazz>

/** One child, as it lies in its file. A new field needs a default, and old files still open. */
const accountSchema = object({
  id: number(),
  phone: optional(string()),
  /** A guest is known by the device's own id until a phone is bound. */
  guestId: optional(string()),
  /** The parent's account in the chat app. */
  chatId: optional(string()),
  createdAt: number(),
  seenAt: number(),
  sessions: optional(array(session), () => []),
  profile: optional(profile, {}),
  address: optional(address, {}),
  /** All gems, coins and shields that came and went. */
  ledger: optional(array(ledgerEntry), () => []),
  experience: optional(number(), 0),
  /** Experience by the day that brought it. */
  earned: optional(record(string(), number()), () => ({})),
  /** This week's lessons went by too fast to count, until the next one is learnt. */
  tooFast: optional(boolean(), false),
  games: optional(gameRecords, {}),
  choices: optional(choices, {}),
  /** The oldest first. */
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
  /** 1 to 22: where the child learns now. */
  level: optional(number(), 1),
  /** By the card's id. */
  courses: optional(record(string(), courseProgress), () => ({})),
  latestCourse: optional(number()),
  /** The newest last. */
  levelTests: optional(array(levelTest), () => []),
  /** Where the last test, or the last placement, has seen the child. */
  testedLevel: optional(testedLevel),
  /** Picture books and audio stories, by id. */
  books: optional(record(string(), reading), () => ({})),
  /** Of each picture book that was read aloud, the score of every recording by its key. */
  bookVoices: optional(record(string(), record(string(), number())), () => ({})),
  stories: optional(record(string(), reading), () => ({})),
  videos: optional(record(string(), reading), () => ({})),
  /** Of the children's show, by its number: how often it was watched, and whether the child said thanks. */
  shows: optional(record(string(), object({ plays: number(), enjoyed: boolean() })), () => ({})),
  /** By the word's id. */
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
  /** What the child has shared, by the code that leads to it. */
  shared: optional(record(string(), object({ type: picklist(['pack', 'album']), id: number() })), () => ({})),
  /** The unit of its textbook that the child is at. */
  bookUnit: optional(number()),
  /** The steps of textbook units, by unit and module: the stars on its card, and the best of all tries. */
  bookModules: optional(record(string(), object({ star: optional(number()), best: number() })), () => ({})),
  clazz: optional(clazz),
  /** What leads a parent's phone to the official account, and whether it follows. */
  follow: optional(contact),
  /** The same for the family's teacher. */
  teacher: optional(contact),
  /** In place of the usual campaigns, as the app is to get them. */
  campaigns: optional(array(unknown())),
  /** A broadcast for this child is on. */
  isOnAir: optional(boolean(), false),
  plan: optional(plan),
  /** The weekdays of all its plans, each from its first day on. */
  plannedSince: optional(array(object({ day: number(), weekDays: number() })), () => []),
  /** What was finished on each day. Days are counted as in `days.ts`. */
  log: optional(record(string(), dayLog), () => ({})),
  studySeconds: optional(number(), 0),
  /** How often it has read something aloud. */
  readings: optional(number(), 0),
  /** To try out what comes later: so many days the child is ahead of everybody else. */
  daysAhead: optional(number(), 0),
  /** To the latest changes, by question. */
  answers: optional(record(string(), object({ at: number(), result: optional(unknown()) })), () => ({})),
  /** The marks of all changes that were asked for, by day. */
  told: optional(record(string(), string()), () => ({})),
  /** Guests who turned out to be this child. */
  guests: optional(array(number()), () => []),
})

export type Account = InferOutput<typeof accountSchema>

export const readAccount = (stored: unknown): Account => parse(accountSchema, stored)

export function newAccount(id: number, now: number, known: { phone?: string; guestId?: string }): Account {
  return readAccount({ id, createdAt: now, seenAt: now, ...known })
}

/** Longer than any sign-in lasts: a tablet that lay in a drawer tells again what it never heard an answer to. */
const rememberedDays = 120

const markOf = (question: string) => question.slice(0, 9)

/**
 * A change may be asked for again: at once, where its answer got lost, and then the same answer is given; or at the next
 * start of the app, which only has to hear that it was done.
 */
export function keepAnswer(child: Account, question: string, result: unknown, now: number): void {
  const recent = Object.entries(child.answers).filter(([, { at }]) => now - at < repeatedWithin)
  child.answers = Object.fromEntries([...recent, [question, { at: now, result }]].slice(-mostAnswers))
  const today = dayOf(now)
  const told = Object.entries(child.told).filter(([day]) => Number(day) > today - rememberedDays)
  child.told = Object.fromEntries(told)
  child.told[today] = `${child.told[today] ?? ''} ${markOf(question)}`
}

/** What was answered before, where that is known; nothing where the question is new. */
export function answerBefore({ answers, told }: Account, question: string): { result?: unknown } | undefined {
  const isKnown = Object.values(told).some(marks => marks.includes(markOf(question)))
  return answers[question] ?? (isKnown ? {} : undefined)
}

export const isGuest = (account: Account): boolean => !account.phone
