import type { Account } from './account'
import { dateText, dayOf, everyDay, startOf, weekdayOf } from './days'

/** Seven days of learning in a row. Then the next challenge begins. */
export const challengeDays = 7
/** On its third and its last day. */
const gemsOn: Record<number, number> = { 3: 10, 7: 20 }
/** Each challenge brings one; six make a partner for the rhythm game. */
const piecesOfPartner = 6
const puzzlePartners = ['pirate', 'princess', 'witch']

/** What the calendar shows of a day: gems, or one of these. */
const done = -1
const saved = -2

interface Row {
  /** By day. */
  awards: Map<number, number>
  /** Days on which a challenge began. */
  begun: Set<number>
  /** Of the challenge that runs, or was finished today. */
  days: number
  /** Without a gap, through all challenges. */
  inRow: number
  finished: number
  shields: number
}

/**
 * Goes through all days since the first one. A day that the plan leaves free neither counts nor breaks the row; a missed
 * one takes a shield, or else the row begins anew.
 */
function rowOf(child: Account, today: number): Row {
  const row: Row = { awards: new Map(), begun: new Set(), days: 0, inRow: 0, finished: 0, shields: 1 }
  for (let day = firstDay(child) ?? today + 1; day <= today; day++) {
    row.shields += child.shieldsSince.filter(since => since === day).length
    if (!isStudyDay(child, day)) continue
    if (child.log[day]) {
      if (row.days === challengeDays) row.days = 0
      row.days++
      row.inRow++
      if (row.days === 1) row.begun.add(day)
      if (row.days === challengeDays) row.finished++
      row.awards.set(day, gemsOn[row.days] ?? done)
    } else if (day < today && row.inRow) {
      if (row.shields) {
        row.shields--
        row.awards.set(day, saved)
      } else row.days = row.inRow = 0
    }
  }
  return row
}

function firstDay({ log }: Account): number | undefined {
  const days = Object.keys(log).map(Number)
  return days.length ? Math.min(...days) : undefined
}

/** By the plan that held on that day; without one, every day is for learning. */
function isStudyDay({ plannedSince }: Account, day: number): boolean {
  const weekDays = plannedSince.findLast(plan => plan.day <= day)?.weekDays ?? everyDay
  return Math.floor(weekDays / 10 ** (weekdayOf(startOf(day)) - 1)) % 10 === 1
}

export const awardOn = (child: Account, day: number): number | undefined => rowOf(child, day).awards.get(day)

/** The days on which a challenge began or brought gems, for the study notes. */
export function challengeNotes(child: Account, today: number) {
  const { begun, awards } = rowOf(child, today)
  return { begun, gems: (day: number) => Math.max(0, awards.get(day) ?? 0) }
}

/** A month of the calendar, with what stands beside it. */
export function challengeRecord(child: Account, month: string, now: number) {
  const today = dayOf(now)
  const { awards, days, inRow, finished, shields } = rowOf(child, today)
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
    streakShieldCount: shields,
    targetDayIndex: today < first ? null : Math.min(today - first, length - 1),
    gemAwards: Array.from({ length }, (_, index) => awards.get(first + index) ?? null),
  }
}

/** Partners for the rhythm game that are put together from all their pieces. */
export function partnersWon(child: Account, today: number): string[] {
  return puzzlePartners.slice(0, Math.floor(rowOf(child, today).finished / piecesOfPartner))
}
