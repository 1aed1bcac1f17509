import type { Account } from './account'
import { cardById } from './catalogue'
import { studiedStages } from './progress'

/** A child who learnt as a guest and then signs in to an account of old: the better of both stays. */
export function mergeGuest(account: Account, guest: Account): void {
  for (const [id, learnt] of Object.entries(guest.courses)) {
    const card = cardById(Number(id))
    if (card && studiedStages(guest, card) > studiedStages(account, card)) account.courses[id] = learnt
  }
  account.profile = { ...guest.profile, ...account.profile }
  account.books = { ...guest.books, ...account.books }
  account.stories = { ...guest.stories, ...account.stories }
  account.level = Math.max(account.level, guest.level)
  account.plan ??= guest.plan
  account.studySeconds += guest.studySeconds
  account.gems += guest.gems
  account.points.total += guest.points.total
  account.points.used += guest.points.used
  account.pointsLog = [...guest.pointsLog, ...account.pointsLog]
}
