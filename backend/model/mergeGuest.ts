/*
 * Carries a guest's progress over into another account, which is changed in place; recordings and
 * their scores have an entry point of their own. Courses, textbook modules and games go through
 * the functions that also pay for ordinary play, so experience comes only from what exceeds the
 * account's best or fits under the daily limit. Elsewhere the higher value, a sum, a union or the
 * account's own value decides. The order matters where one step overwrites what another reads: the
 * last opened course and the tested levels are read before the merging that changes them.
 */
import { mostWordAnswers } from '../words/answers'
import { give } from '../words/presents'
import { type Account, type DayLog, type KnownWord, type TestedLevel, unknownWord } from './account'
import { type Card, cardById, levelFrom } from './catalogue'
import { startOf } from './days'
import { experienceFor } from './experience'
import { takeLedger } from './ledger'
import { isSameLevel, keepLevelTest } from './levelTests'
import { finishStage, recordOf } from './progress'
import type { Recordings } from './Recordings'
import { earn, gain, gainFromGames } from './settlement'

/**
 * Merges a guest into the account to which the child then signs in: the better of both stays. What both have done is
 * paid once, and a guest that is merged again changes nothing.
 */
export function mergeGuest(account: Account, guest: Account, now: number): void {
  // Without this guard a second merge would add plays, study seconds and readings again, and
  // append the letters and told marks twice.
  if (account.guests.includes(guest.id)) return
  account.guests = [...account.guests, guest.id]
  // Has to come before the courses are merged, as that fills in seenAt and doneAt on the account's
  // records from the guest's.
  const lastOpened = latestOf(account, guest)
  takeLedger(account, guest)
  for (const [day, own] of Object.entries(guest.log)) account.log[day] = bothOf(account.log[day], own)
  for (const [id, learnt] of Object.entries(guest.courses)) {
    const card = cardById(Number(id))
    // Progress on a card that the catalogue doesn't have is left out.
    if (card) mergeCourse(account, card, learnt, now)
  }
  mergeTextbooks(account, guest, now)
  mergeGames(account, guest)
  mergeWords(account, guest)
  account.latestCourse = lastOpened
  account.bookUnit ??= guest.bookUnit
  // The later spread wins, so the guest only fills in fields that the account lacks. The same
  // holds for the profile and the answers below.
  account.shared = { ...guest.shared, ...account.shared }
  account.profile = { ...guest.profile, ...account.profile }
  if (!account.address.receiverAddress) account.address = guest.address
  account.guideFinished ||= guest.guideFinished
  account.books = further(account.books, guest.books)
  account.stories = further(account.stories, guest.stories)
  account.videos = further(account.videos, guest.videos)
  for (const [id, { plays, enjoyed }] of Object.entries(guest.shows)) {
    const known = account.shows[id] ?? { plays: 0, enjoyed: false }
    account.shows[id] = { plays: known.plays + plays, enjoyed: known.enjoyed || enjoyed }
  }
  mergeTests(account, guest)
  // Comes after the courses, since finishing the last card of a level there may already have moved
  // the account up.
  account.level = Math.max(account.level, guest.level)
  account.plan ??= guest.plan
  if (!account.plannedSince.length) account.plannedSince = guest.plannedSince
  account.studySeconds += guest.studySeconds
  account.readings += guest.readings
  account.letters = [...guest.letters, ...account.letters]
  // A finished one of the account's stays. Otherwise the guest's replaces it, even if that is
  // unfinished too; the teacher below follows the same rule.
  if (!account.follow?.done) account.follow = guest.follow ?? account.follow
  if (!account.teacher?.done) account.teacher = guest.teacher ?? account.teacher
  // Requests that the tablet never got an answer to as a guest, it repeats as this child.
  account.answers = { ...guest.answers, ...account.answers }
  for (const [day, marks] of Object.entries(guest.told)) account.told[day] = `${account.told[day] ?? ''}${marks}`
}

/** The course that was opened last. No account has the time of that, so it is the one that was played or ended last. */
function latestOf(...children: Account[]): number | undefined {
  // A child without a latest course adds nothing, and a course without times counts as 0. If the
  // account's was seen at 100 and done at 400, and the guest's was seen at 300, the account's wins
  // with 400. On a tie the guest's wins, as the sort is stable and the guest comes second.
  const opened = children.flatMap(({ latestCourse: id, courses }) => {
    const { seenAt = 0, doneAt = 0 } = courses[id ?? 0] ?? {}
    return id ? { id, at: Math.max(seenAt, doneAt) } : []
  })
  return opened.sort((one, other) => one.at - other.at).at(-1)?.id
}

function mergeCourse(account: Account, card: Card, learnt: Account['courses'][string], now: number): void {
  const { stars, doneAt, bestStars = 0, bestTest = 0, speech, place, list, seenAt } = learnt
  // Replays the stages in order, because finishStage ignores a stage that is more than one beyond
  // those already there. With [0.5] in the account and [1, 0, 1] from the guest, a card of three
  // stages ends as [1, 0, 1] and is done at the guest's time.
  for (const [index, star] of stars.entries()) finishStage(account, card, index + 1, star, doneAt ?? now)
  earn(account, card, bestStars, doneAt ?? now)
  const record = recordOf(account, card)
  record.bestTest = Math.max(record.bestTest ?? 0, bestTest)
  record.speech ??= speech
  record.place ??= place
  record.list ??= list
  record.seenAt ??= seenAt
}

function mergeTextbooks(account: Account, guest: Account, now: number): void {
  for (const [key, { star, best }] of Object.entries(guest.bookModules)) {
    const own = account.bookModules[key]
    // Whole-number keys come in ascending order, so this is the guest's latest day with the
    // module. The experience is booked on that day, or on today if no day has it.
    const day = Object.keys(guest.log).findLast(day => guest.log[day]?.bookModules.includes(key))
    gain(account, experienceFor(best, own?.best ?? 0), day ? startOf(Number(day)) : now)
    // Neither may have a star, and Math.max of nothing would give -Infinity.
    const stars = [star, own?.star].filter(found => found !== undefined)
    account.bookModules[key] = {
      best: Math.max(best, own?.best ?? 0),
      star: stars.length ? Math.max(...stars) : undefined,
    }
  }
}

function mergeGames(account: Account, { games }: Account): void {
  // The daily limit of 30 holds for both together: if the account had 20 on a day and the guest
  // 25, only 10 are added.
  for (const [day, brought] of Object.entries(games.brought)) gainFromGames(account, brought, startOf(Number(day)))
  const { bestPoint, bestCombo, warmedUp } = account.games
  account.games.bestPoint = Math.max(bestPoint, games.bestPoint)
  account.games.bestCombo = Math.max(bestCombo, games.bestCombo)
  account.games.warmedUp = [...new Set([...warmedUp, ...games.warmedUp])]
}

function mergeWords(account: Account, guest: Account): void {
  for (const [id, known] of Object.entries(guest.words)) account.words[id] = betterKnown(account.words[id], known)
  // The account's answers stand last, so the guest's are the first to go when there are too many.
  account.wordAnswers = [...guest.wordAnswers, ...account.wordAnswers].slice(-mostWordAnswers)
  const weak = account.weakPoints.map(({ text }) => text)
  // A text that is weak in both keeps the account's entry.
  account.weakPoints = [...guest.weakPoints.filter(({ text }) => !weak.includes(text)), ...account.weakPoints]
  account.wordPack ??= guest.wordPack
  account.begunPacks = [...new Set([...guest.begunPacks, ...account.begunPacks])]
  account.pickedWords = [...new Set([...account.pickedWords, ...guest.pickedWords])]
  for (const { type, id, from, accepted } of guest.presents) {
    const known = account.presents.find(present => present.type === type && present.id === id)
    if (known) known.accepted ||= accepted
    // Every account begins with one album as a present, which needn't come twice.
    else if (from || accepted || !account.presents.length) give(account, { type, id }, { from, accepted })
  }
}

/** What is known of a word in both accounts. The number of right answers never falls, so that an open pack stays open. */
function betterKnown(one: KnownWord = unknownWord, other: KnownWord): KnownWord {
  // The higher status wins, then the larger number of answers; on a tie the account's entry stays.
  // With equal status, 4 right and 1 wrong in the account lose to the guest's 3 and 3, and the
  // result has 4 right and 3 wrong.
  const [best, rest] = isBetterKnown(other, one) ? [other, one] : [one, other]
  const { memory = rest.memory, taughtOn = rest.taughtOn } = best
  return { ...best, right: Math.max(best.right, rest.right), memory, taughtOn }
}

function isBetterKnown(one: KnownWord, other: KnownWord): boolean {
  if (one.status !== other.status) return one.status > other.status
  return one.right + one.wrong > other.right + other.wrong
}

/**
 * Merges the scores and recordings of books that the guest has read aloud. A recording's key has its child's number in
 * it.
 */
export function mergeVoices(account: Account, guest: Account, recordings: Recordings): void {
  for (const [book, voices] of Object.entries(guest.bookVoices)) {
    const own = account.bookVoices[book] ?? {}
    for (const [key, score] of Object.entries(voices)) {
      // For guest 12 and account 7, a key 12_4 becomes 7_4.
      const ownKey = key.replace(`${guest.id}_`, `${account.id}_`)
      // The default of -1 lets a score of 0 count where the account has none. The score is noted
      // only if the recording was copied, so the two stay together.
      if (score > (own[ownKey] ?? -1) && recordings.copy(guest.id, key, account.id, ownKey)) own[ownKey] = score
    }
    account.bookVoices[book] = own
  }
}

function mergeTests(account: Account, guest: Account): void {
  // Read before the loop, as keepLevelTest sets testedLevel to each test it stores. The higher of
  // these two levels is put back at the end.
  const tested = [account.testedLevel, guest.testedLevel].filter(level => level !== undefined)
  for (const test of guest.levelTests) {
    const known = account.levelTests.find(other => isSameLevel(other, test))
    if (!known || test.rightPercent > known.rightPercent) keepLevelTest(account, test)
  }
  const levelOf = ({ quizLevel, quizLevelType }: TestedLevel) => levelFrom(quizLevelType === 'advanced', quizLevel)
  account.testedLevel = tested.sort((one, other) => levelOf(other) - levelOf(one))[0]
}

function bothOf(one: DayLog | undefined, other: DayLog): DayLog {
  if (!one) return other
  // Union without duplicates, the account's entries first.
  const all = <Item>(kind: (day: DayLog) => Item[]) => [...new Set([...kind(one), ...kind(other)])]
  return {
    courses: all(day => day.courses),
    begun: all(day => day.begun),
    again: all(day => day.again),
    reviews: all(day => day.reviews),
    tests: all(day => day.tests),
    corrections: all(day => day.corrections),
    newWords: all(day => day.newWords),
    reviewedWords: all(day => day.reviewedWords),
    stillDue: one.stillDue ?? other.stillDue,
    packs: { ...other.packs, ...one.packs },
    climbed: all(day => day.climbed),
    bookModules: all(day => day.bookModules),
  }
}

/**
 * Takes the maximum of each field by itself, so progress 80 with score 60 and progress 40 with
 * score 90 give 80 and 90. Neither shelf passed in is changed.
 */
function further(one: Account['books'], other: Account['books']): Account['books'] {
  const shelf = { ...one }
  for (const [id, read] of Object.entries(other)) {
    const own = shelf[id] ?? read
    shelf[id] = {
      progress: Math.max(own.progress, read.progress),
      score: Math.max(own.score, read.score),
      status: Math.max(own.status, read.status),
    }
  }
  return shelf
}
