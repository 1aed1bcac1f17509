import { type Album, albums } from '../content'
import type { Account, Present } from '../model/account'
import { cardsOf } from '../model/catalogue'
import { isDone } from '../model/progress'
import { levelPackId } from './packs'

const year = 365.25 * 24 * 60 * 60 * 1000
const schoolBegins = 6

/** An album at the first visit, and a pack of words with each finished level. */
export function bringPresents(child: Account, now: number): void {
  if (!child.presents.length) give(child, { type: 'album', id: albumFor(child, now).id })
  for (let level = 1; level <= child.level; level++) {
    const id = levelPackId(level)
    const isNew = !child.presents.some(present => present.type === 'pack' && present.id === id)
    if (isNew && cardsOf(level).every(card => isDone(child, card))) give(child, { type: 'pack', id })
  }
}

export function give(child: Account, present: Pick<Present, 'type' | 'id' | 'from'>): void {
  child.presents = [...child.presents, { ...present, logId: child.presents.length + 1, accepted: false }]
}

/** The first one for children of this age. */
function albumFor({ profile }: Account, now: number): Album {
  const born = Date.parse(`${profile.birthday ?? ''}`.slice(0, 10))
  const age = Number.isNaN(born) ? Number.parseInt(profile.ageRange ?? '', 10) || schoolBegins : (now - born) / year
  const grade = Math.max(0, Math.floor(age) - schoolBegins)
  return albums.find(({ grades }) => grades.from <= grade && grade <= grades.to) ?? albums[0]!
}
