import type { Account } from './account'
import { dateText, dayOf, everyDay, isPlanned, startOf } from './days'
import { enter, getItem } from './ledger'
import { products } from './products'

/** How many days a challenge has. Then the next one begins. */
export const challengeDays = 7
/** What the child earns on the third and the last day of a challenge. */
export const challengeEarnings: Record<number, { gems: number; coins: number }> = {
  3: { gems: 10, coins: 0 },
  [challengeDays]: { gems: 20, coins: 50 },
}
/** How many pieces a partner for the rhythm game has. Each finished challenge brings one. */
const piecesOfPartner = 6
const puzzlePartners = ['pirate', 'princess', 'witch']
const everybodysShields = 1

/** What the calendar shows of a day in place of gems. */
const done = -1
const saved = -2

interface Row {
  /** The gems of each day, or what the calendar shows in their place. */
  awards: Map<number, number>
  /** The days on which a challenge began. */
  begun: Set<number>
  /** How many days of the current challenge are done; it may have been finished today. */
  days: number
  /** The days in a row, counted on from one challenge to the next. */
  inRow: number
  finished: number
  shields: number
}

/**
 * Goes through all days since the child's first one. Each day on which it has learnt counts. One that the plan leaves
 * free breaks no row; a missed one uses up a shield, or else the row begins anew.
 */
function rowOf(child: Account, today: number): Row {
  const first = firstDay(child) ?? today
  const bought = child.ledger.filter(({ shields }) => shields)
  const row: Row = { awards: new Map(), begun: new Set(), days: 0, inRow: 0, finished: 0, shields: everybodysShields }
  for (let day = first; day <= today; day++) {
    for (const { at, shields } of bought) if (Math.max(dayOf(at), first) === day) row.shields += shields
    if (child.log[day]) goOn(row, day)
    else if (day < today && row.inRow && isStudyDay(child, day)) miss(row, day)
  }
  return row
}

function goOn(row: Row, day: number): void {
  if (row.days === challengeDays) row.days = 0
  row.days++
  row.inRow++
  if (row.days === 1) row.begun.add(day)
  if (row.days === challengeDays) row.finished++
  row.awards.set(day, challengeEarnings[row.days]?.gems ?? done)
}

function miss(row: Row, day: number): void {
  if (row.shields) {
    row.shields--
    row.awards.set(day, saved)
  } else {
    row.days = 0
    row.inRow = 0
  }
}

function firstDay({ log }: Account): number | undefined {
  const days = Object.keys(log).map(Number)
  return days.length ? Math.min(...days) : undefined
}

/** True where the plan that held on that day has it for learning; without a plan, every day is. */
function isStudyDay({ plannedSince }: Account, day: number): boolean {
  return isPlanned(plannedSince.findLast(plan => plan.day <= day)?.weekDays ?? everyDay, startOf(day))
}

export const daysInRow = (child: Account, now: number): number => rowOf(child, dayOf(now)).inRow
export const shieldsOf = (child: Account, now: number): number => rowOf(child, dayOf(now)).shields

/** Pays for the first thing that the child finishes on a day: gems and coins, or the last piece of a partner. */
export function payForDay(child: Account, now: number): void {
  const today = dayOf(now)
  const { days, awards, finished } = rowOf(child, today)
  const earned = awards.has(today) && challengeEarnings[days]
  if (earned) enter(child, { cause: `day ${today}`, about: `连续学习${days}天`, at: now, ...earned })
  const won = puzzlePartners.slice(0, Math.floor(finished / piecesOfPartner))
  for (const { name, nameEn = '', productId } of products)
    if (won.includes(nameEn)) getItem(child, productId, { about: `集齐“${name}”的拼图`, at: now })
}

/** The days on which a challenge began or brought gems, for the study notes. */
export function challengeNotes(child: Account, today: number) {
  const { begun, awards } = rowOf(child, today)
  return { begun, gems: (day: number) => Math.max(0, awards.get(day) ?? 0) }
}

/** A month of the challenge's calendar, with the figures beside it. */
export function challengeRecord(child: Account, month: string, now: number) {
  const today = dayOf(now)
  const { awards, days, inRow, finished } = rowOf(child, today)
  const first = dayOf(Date.parse(`${month}-01T00:00:00+08:00`))
  const [year = 0, number = 0] = month.split('-').map(Number)
  const length = new Date(Date.UTC(year, number, 0)).getUTCDate()
  const begun = firstDay(child)
  return {
    continueDays: days,
    targetDays: challengeDays,
    daysInRow: inRow,
    rolePieceCount: finished && (finished % piecesOfPartner || piecesOfPartner),
    roleNameEn: puzzlePartners[Math.floor(Math.max(0, finished - 1) / piecesOfPartner) % puzzlePartners.length],
    firstChallengeDate: begun === undefined ? null : dateText(startOf(begun)).slice(0, 10),
    targetDayIndex: today < first ? null : Math.min(today - first, length - 1),
    gemAwards: Array.from({ length }, (_, index) => awards.get(first + index) ?? null),
  }
}
