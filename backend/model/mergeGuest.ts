import type { Account, DayLog, KnownWord } from './account'
import { type Card, cardById } from './catalogue'
import { takeLedger } from './ledger'
import { keepLevelTest } from './levelTests'
import { finishStage, recordOf } from './progress'
import { earn } from './settlement'

/**
 * A child who learnt as a guest and then signs in to an account of old: the better of both stays. A course that both
 * have done is paid once.
 */
export function mergeGuest(account: Account, guest: Account, now: number): void {
  takeLedger(account, guest)
  for (const [day, own] of Object.entries(guest.log)) account.log[day] = bothOf(account.log[day], own)
  for (const [id, learnt] of Object.entries(guest.courses)) {
    const card = cardById(Number(id))
    if (card) mergeCourse(account, card, learnt, now)
  }
  const known = account.weakPoints.map(({ text }) => text)
  account.weakPoints = [...guest.weakPoints.filter(({ text }) => !known.includes(text)), ...account.weakPoints]
  for (const [id, known] of Object.entries(guest.words))
    if (answersOf(known) > answersOf(account.words[id])) account.words[id] = known
  account.wordPack ??= guest.wordPack
  account.bookUnit ??= guest.bookUnit
  for (const [key, { star, best }] of Object.entries(guest.bookModules)) {
    const known = account.bookModules[key]
    const stars = [star, known?.star].filter(found => found !== undefined)
    account.bookModules[key] = {
      best: Math.max(best, known?.best ?? 0),
      star: stars.length ? Math.max(...stars) : undefined,
    }
  }
  account.begunPacks = [...new Set([...guest.begunPacks, ...account.begunPacks])]
  account.pickedWords = [...new Set([...account.pickedWords, ...guest.pickedWords])]
  account.shared = { ...guest.shared, ...account.shared }
  if (!account.presents.length) account.presents = guest.presents
  account.profile = { ...guest.profile, ...account.profile }
  account.books = further(account.books, guest.books)
  account.stories = further(account.stories, guest.stories)
  account.videos = further(account.videos, guest.videos)
  for (const test of guest.levelTests) keepLevelTest(account, test)
  account.games = betterOf(account.games, guest.games)
  account.level = Math.max(account.level, guest.level)
  account.plan ??= guest.plan
  if (!account.plannedSince.length) account.plannedSince = guest.plannedSince
  account.studySeconds += guest.studySeconds
  account.readings += guest.readings
  account.letters = [...guest.letters, ...account.letters]
}

const betterOf = (one: Account['games'], other: Account['games']): Account['games'] => ({
  ...one,
  bestPoint: Math.max(one.bestPoint, other.bestPoint),
  bestCombo: Math.max(one.bestCombo, other.bestCombo),
  warmedUp: [...new Set([...one.warmedUp, ...other.warmedUp])],
})

function bothOf(one: DayLog | undefined, other: DayLog): DayLog {
  if (!one) return other
  const all = <Item>(kind: (day: DayLog) => Item[]) => [...new Set([...kind(one), ...kind(other)])]
  return {
    courses: all(day => day.courses),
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

const answersOf = (word?: KnownWord): number => (word ? 1 + word.right + word.wrong : 0)

function mergeCourse(account: Account, card: Card, learnt: Account['courses'][string], now: number): void {
  const { stars, doneAt, bestStars = 0, bestTest = 0, speech, place, list } = learnt
  for (const [index, star] of stars.entries()) finishStage(account, card, index + 1, star, doneAt ?? now)
  earn(account, card, bestStars, doneAt ?? now)
  const record = recordOf(account, card)
  record.bestTest = Math.max(record.bestTest ?? 0, bestTest)
  record.speech ??= speech
  record.place ??= place
  record.list ??= list
}

function further(one: Account['books'], other: Account['books']): Account['books'] {
  const shelf = { ...one }
  for (const [id, read] of Object.entries(other)) {
    const known = shelf[id] ?? read
    shelf[id] = {
      progress: Math.max(known.progress, read.progress),
      score: Math.max(known.score, read.score),
      status: Math.max(known.status, read.status),
    }
  }
  return shelf
}
