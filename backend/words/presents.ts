import { randomBytes } from 'node:crypto'
import { type Album, albums } from '../content'
import type { Accounts } from '../model/Accounts'
import type { Account, Present } from '../model/account'
import { day } from '../model/days'
import { isFinished } from '../model/progress'
import { pupilOf, shownToOthers } from '../ranking/Pupil'
import { levelPackId } from './packs'

const year = 365.25 * day
const schoolBegins = 6

type PresentId = Pick<Present, 'type' | 'id'>

/** Gives the child an album at its first visit, and a pack of words for each finished level. */
export function bringPresents(child: Account, now: number): void {
  const isFirstVisit = !child.presents.some(({ from }) => !from)
  if (isFirstVisit) give(child, { type: 'album', id: albumFor(child, now).id })
  const finished = Array.from({ length: child.level }, (_, index) => index + 1).filter(level =>
    isFinished(child, level),
  )
  for (const level of finished) {
    const present: PresentId = { type: 'pack', id: levelPackId(level) }
    // At the first visit only the pack of the latest level waits to be accepted; the others are already on the shelf,
    // so that the child isn't stopped by a present for every level.
    if (!has(child, present)) give(child, present, { accepted: isFirstVisit && level !== finished.at(-1) })
  }
}

export function give(
  child: Account,
  { type, id }: PresentId,
  more: Partial<Pick<Present, 'from' | 'accepted'>> = {},
): void {
  child.presents = [...child.presents, { type, id, logId: child.presents.length + 1, accepted: false, ...more }]
}

const has = (child: Account, { type, id }: PresentId) =>
  child.presents.some(present => present.type === type && present.id === id)

/** The code in the link to something that the child shares. It says nothing about the child, and nobody can guess it. */
export function shareCode(child: Account, { type, id }: PresentId): string {
  const known = Object.entries(child.shared).find(([, shared]) => shared.type === type && shared.id === id)
  if (known) return known[0]
  const code = randomBytes(9).toString('base64url')
  child.shared = { ...child.shared, [code]: { type, id } }
  return code
}

export interface Shared {
  giver: Account
  present: PresentId
}

export function findShared(code: string, accounts: Accounts): Shared | undefined {
  const giver = accounts.find(({ shared }) => Object.hasOwn(shared, code))
  const present = giver?.shared[code]
  return giver && present && { giver, present }
}

/**
 * Puts what a friend has shared among the presents that wait, unless the child has it already. False where the child
 * has already accepted it, or has shared it itself.
 */
export function receive(child: Account, { giver, present }: Shared): boolean {
  if (child.id === giver.id) return false
  const { nickname: name, headImg: headImageUrl } = shownToOthers(pupilOf(giver))
  if (!has(child, present)) give(child, present, { from: { name, headImageUrl } })
  return child.presents.some(({ type, id, accepted }) => type === present.type && id === present.id && !accepted)
}

/** The first album for children of this age. */
function albumFor({ profile }: Account, now: number): Album {
  const born = Date.parse(`${profile.birthday ?? ''}`.slice(0, 10))
  const age = Number.isNaN(born) ? Number.parseInt(profile.ageRange ?? '', 10) || schoolBegins : (now - born) / year
  const grade = Math.max(0, Math.floor(age) - schoolBegins)
  return albums.find(({ grades }) => grades.from <= grade && grade <= grades.to) ?? albums[0]!
}
