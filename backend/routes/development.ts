import express, { Router } from 'express'
import {
  array,
  boolean,
  isoDate,
  number,
  optional,
  parse,
  picklist,
  pipe,
  strictObject,
  string,
  unknown,
} from 'valibot'
import { albums } from '../content'
import { type Faults, faultRequest } from '../http/Faults'
import { phoneNumber } from '../http/fields'
import { dateText, day, dayOf } from '../model/days'
import { currentCard, finishStage } from '../model/progress'
import { sampleChild, sampleStates } from '../model/sampleChild'
import { earn } from '../model/settlement'
import type { Services } from '../services'
import { packById } from '../words/packs'
import { give } from '../words/presents'
import { learnWords } from '../words/sampleWords'
import { welcome } from './signIn'

const sessionRequest = strictObject({
  phone: phoneNumber,
  /** Puts the child where the picture or the journey needs it; without it, the child goes on where it was. */
  state: optional(picklist(sampleStates)),
})

/** A guest has no phone, and is asked for by its id. */
const someChild = { phone: optional(phoneNumber), id: optional(number()) }
const wordsRequest = strictObject({
  ...someChild,
  pack: optional(number()),
  words: optional(number(), 10),
  wrong: optional(number(), 0),
})
const daysRequest = strictObject({
  ...someChild,
  days: optional(number(), 1),
  until: optional(pipe(string(), isoDate())),
})
const campaignsRequest = strictObject({ ...someChild, campaigns: optional(array(unknown())) })
const tabletRequest = strictObject({ isLearningDevice: optional(boolean()), hasOffer: optional(boolean()) })
const presentRequest = strictObject({ ...someChild, type: picklist(['pack', 'album']), present: number() })
const learnRequest = strictObject({ ...someChild, cards: optional(number(), 1) })

const thisMachine = ['localhost', '127.0.0.1', '::1', '[::1]', '::ffff:127.0.0.1']

/**
 * For pictures and journeys. Only this machine may ask, by its own name: it signs in anyone, and a web page could point
 * a name of its own here.
 */
export function development(services: Services, faults: Faults): Router {
  const router = Router()
  router.use((request, response, next) => {
    const names = [request.socket.remoteAddress ?? '', request.hostname]
    if (names.every(name => thisMachine.includes(name))) next()
    else response.status(403).end()
  })
  router.use(express.json())
  router.post('/session', (request, response) => {
    const { phone, state } = parse(sessionRequest, request.body)
    const known = services.accounts.byPhone(phone)
    const account = known ?? services.accounts.add({ phone })
    if (state || !known) sampleChild(account, state ?? 'mid', services.now())
    response.json({ status: 0, serverTime: services.now(), result: welcome(account, services) })
  })

  router.post('/faults', (request, response) => {
    faults.add(parse(faultRequest, request.body))
    response.json({ status: 0 })
  })
  router.delete('/faults', (_request, response) => {
    faults.clear()
    response.json({ status: 0 })
  })

  const findChild = ({ phone, id }: { phone?: string; id?: number }) => {
    const child = phone ? services.accounts.byPhone(phone) : services.accounts.byId(id ?? 0)
    if (!child) throw new Error('there is no such child')
    return child
  }

  /** The code that a parent would read in the SMS. */
  router.post('/code', (request, response) => {
    const { phone } = parse(strictObject({ phone: phoneNumber }), request.body)
    response.json({ status: 0, result: services.smsCodes.sentTo(phone) })
  })

  /** As if the child had signed out everywhere: the next request from any device finds its sign-in ended. */
  router.post('/signOut', (request, response) => {
    const child = findChild(parse(strictObject(someChild), request.body))
    child.sessions = []
    services.accounts.save(child)
    response.json({ status: 0 })
  })

  /** Finishes the child's current card, or as many as asked, as if it had been learnt now. */
  router.post('/learn', (request, response) => {
    const { cards, ...who } = parse(learnRequest, request.body)
    const child = findChild(who)
    const now = services.now() + child.daysAhead * day
    for (let done = 0; done < cards; done++) {
      const card = currentCard(child)
      if (!card) break
      for (let stage = 1; stage <= card.stages; stage++) finishStage(child, card, stage, 1, now)
      earn(child, card, 3, now)
      child.latestCourse = card.id
    }
    services.accounts.save(child)
    response.json({ status: 0, result: { level: child.level, next: currentCard(child)?.title } })
  })

  /** Learns the next words of a pack, as if the child had just played; the first ones go wrong. */
  router.post('/words', (request, response) => {
    const { pack, words, wrong, ...who } = parse(wordsRequest, request.body)
    const child = findChild(who)
    child.wordPack = pack ?? child.wordPack ?? albums[0]?.packs[0]?.id
    const now = services.now() + child.daysAhead * day
    const learnt = learnWords(child, packById(child.wordPack, child)?.pack ?? { wordIds: [] }, words, wrong, now)
    services.accounts.save(child)
    response.json({ status: 0, result: learnt })
  })

  /** This week's lessons went by too fast. */
  router.post('/tooFast', (request, response) => {
    const child = findChild(parse(strictObject(someChild), request.body))
    child.tooFast = true
    services.accounts.save(child)
    response.json({ status: 0 })
  })

  router.post('/present', (request, response) => {
    const { type, present, ...who } = parse(presentRequest, request.body)
    const child = findChild(who)
    give(child, { type, id: present })
    services.accounts.save(child)
    response.json({ status: 0 })
  })

  /** What comes by itself to this child's home pages; without a list, the usual campaigns. */
  router.post('/campaigns', (request, response) => {
    const { campaigns, ...who } = parse(campaignsRequest, request.body)
    const child = findChild(who)
    child.campaigns = campaigns
    services.accounts.save(child)
    response.json({ status: 0 })
  })

  router.post('/live', (request, response) => {
    const { isOnAir, ...who } = parse(strictObject({ ...someChild, isOnAir: boolean() }), request.body)
    const child = findChild(who)
    child.isOnAir = isOnAir
    services.accounts.save(child)
    response.json({ status: 0 })
  })

  router.post('/tablet', (request, response) => {
    Object.assign(services.tablet, parse(tabletRequest, request.body))
    response.json({ status: 0 })
  })

  /** From now on the child lives so many days later than everybody else. */
  router.post('/days', (request, response) => {
    const { days, until, ...who } = parse(daysRequest, request.body)
    const child = findChild(who)
    child.daysAhead = until ? dayOf(Date.parse(until)) - dayOf(services.now()) : child.daysAhead + days
    services.accounts.save(child)
    response.json({ status: 0, result: dateText(services.now() + child.daysAhead * day) })
  })
  return router
}
