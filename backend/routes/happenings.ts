import {
  array,
  boolean,
  type InferOutput,
  isoDate,
  number,
  type ObjectEntries,
  object,
  optional,
  parse,
  picklist,
  pipe,
  type StrictObjectSchema,
  strictObject,
  string,
  unknown,
} from 'valibot'
import { albums } from '../content'
import { phoneNumber } from '../http/fields'
import type { Account } from '../model/account'
import { dateText, day, dayOf } from '../model/days'
import { currentCard, finishStage } from '../model/progress'
import { earn } from '../model/settlement'
import type { Services } from '../services'
import { packById } from '../words/packs'
import { give } from '../words/presents'
import { learnWords } from '../words/sampleWords'

/** The child for whom something happens. A guest has no phone, and is found by its id. */
const someChild = { phone: optional(phoneNumber), id: optional(number()) }
type Given<Fields extends ObjectEntries> = InferOutput<StrictObjectSchema<typeof someChild & Fields, undefined>>

/** An endpoint that does something to a child. `now` is the child's own time. */
function toChild<Fields extends ObjectEntries>(
  fields: Fields,
  happen: (child: Account, given: Given<Fields>, now: number) => unknown,
) {
  return (body: unknown, { accounts, now }: Services): unknown => {
    const { phone, id } = parse(object(someChild), body)
    const child = phone ? accounts.byPhone(phone) : accounts.byId(id ?? 0)
    if (!child) throw new Error('there is no such child')
    const result = happen(child, parse(strictObject({ ...someChild, ...fields }), body), now() + child.daysAhead * day)
    accounts.save(child)
    return result
  }
}

/** What a picture or a journey can let happen to a child. */
export const happenings = {
  /** Ends all sign-ins of the child, as if it had signed out everywhere: the next request from any device is refused. */
  signOut: toChild({}, child => {
    child.sessions = []
  }),

  /** Finishes the child's current card, or as many as asked, as if it had been learnt now. */
  learn: toChild({ cards: optional(number(), 1) }, (child, { cards }, now) => {
    for (let done = 0; done < cards; done++) {
      const card = currentCard(child)
      if (!card) break
      for (let stage = 1; stage <= card.stages; stage++) finishStage(child, card, stage, 1, now)
      earn(child, card, 3, now)
      child.latestCourse = card.id
    }
    return { level: child.level, next: currentCard(child)?.title }
  }),

  /** Learns the next words of a pack, as if the child had just played; the first ones go wrong. */
  words: toChild(
    { pack: optional(number()), words: optional(number(), 10), wrong: optional(number(), 0) },
    (child, { pack, words, wrong }, now) => {
      child.wordPack = pack ?? child.wordPack ?? albums[0]?.packs[0]?.id
      return learnWords(child, packById(child.wordPack, child)?.pack ?? { wordIds: [] }, words, wrong, now)
    },
  ),

  /** Marks this week's lessons as gone by too fast. */
  tooFast: toChild({}, child => {
    child.tooFast = true
  }),

  present: toChild({ type: picklist(['pack', 'album']), present: number() }, (child, { type, present }) => {
    give(child, { type, id: present })
  }),

  /** Sets the campaigns on this child's home pages; without a list, the usual ones come back. */
  campaigns: toChild({ campaigns: optional(array(unknown())) }, (child, { campaigns }) => {
    child.campaigns = campaigns
  }),

  live: toChild({ isOnAir: boolean() }, (child, { isOnAir }) => {
    child.isOnAir = isOnAir
  }),

  /** Moves the child's time by some days, so that it lives later than everybody else. */
  days: toChild(
    { days: optional(number(), 1), until: optional(pipe(string(), isoDate())) },
    (child, { days, until }, now) => {
      const later = until ? dayOf(Date.parse(until)) - dayOf(now) : days
      child.daysAhead += later
      return dateText(now + later * day)
    },
  ),
}
