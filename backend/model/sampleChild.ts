import { type Account, newAccount } from './account'
import { cards, cardsOf } from './catalogue'
import { finishStage, moveToLevel, type Star } from './progress'
import { earn } from './settlement'

export const sampleStates = ['new', 'mid', 'far'] as const
export type SampleState = (typeof sampleStates)[number]

const day = 24 * 60 * 60 * 1000
const everyDay = 1111111

/** Where the sample children stand: a level, and how many of its cards are done. */
const places: Record<SampleState, { level: number; done: number }> = {
  new: { level: 1, done: 0 },
  mid: { level: 3, done: 3 },
  far: { level: 13, done: 6 },
}

/** Puts a child at the point of the road that a picture or a journey needs; who it is and its sign-ins stay. */
export function sampleChild(child: Account, state: SampleState, now: number): void {
  const { level, done } = places[state]
  const { id, phone, guestId, sessions } = child
  Object.assign(child, newAccount(id, now, { phone, guestId }), { sessions })
  child.profile = {
    name: 'Lily',
    sex: 'girl',
    birthday: '2017-05-04 00:00:00.000',
    ageRange: '6-8岁',
    engLevel: '零基础',
  }
  child.guideFinished = true
  child.plan = { courseNum: 2, weekDays: everyDay }
  const learnt = [...cards.filter(card => card.level.id < level), ...cardsOf(level).slice(0, done)]
  for (const [index, card] of learnt.entries()) {
    const then = now - day * Math.ceil((learnt.length - index) / 2)
    for (let stage = 1; stage <= card.stages; stage++) finishStage(child, card, stage, starOf(index + stage), then)
    earn(child, card, index % 4 ? 3 : 2)
  }
  moveToLevel(child, level)
  const next = cardsOf(level)[done]
  if (next && done) finishStage(child, next, 1, 1, now)
}

/** Mostly full stars, as with real children. */
const starOf = (turn: number): Star => (turn % 7 === 0 ? 0.5 : turn % 11 === 0 ? 0 : 1)
