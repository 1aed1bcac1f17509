import { optional } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { text } from '../http/fields'
import { tokenOf } from '../http/token'
import { cardById } from '../model/catalogue'
import { dayOf } from '../model/days'
import { isDone } from '../model/progress'

/** What hangs around the home pages: campaigns, pop-ups, the calendar, the way into the web game. */
export const home: Endpoints = {
  'GET /v1/activity/isAbleActivityV2': forChild({}, () => ({ isAbleActivity: false, isShare: true, weekAward: 0 })),
  'GET /v1/activity/onlineQyvMax': forChild({ channel: optional(text) }, () => ({ activityList: [] })),
  'GET /v1/userStudent/activityPopup': forChild({}, () => []),

  'GET /v1/userStudent/getSignStatus': forChild({}, child => ({ signDays: learningDays(child.courses).size })),

  'GET /v1/home/challengeCalendar': forChild({ month: text }, (child, { month }, { now }) => {
    const first = dayOf(Date.parse(`${month}-01T00:00:00+08:00`))
    const [year = 0, number = 0] = month.split('-').map(Number)
    const days = new Date(Date.UTC(year, number, 0)).getUTCDate()
    const learnt = learningDays(child.courses)
    const done = -1
    return {
      continueDays: daysInRow(learnt, dayOf(now())),
      targetDayIndex: null,
      gemAwards: Array.from({ length: days }, (_, index) => (learnt.has(first + index) ? done : null)),
    }
  }),

  'POST /v1/game/login': forChild({}, (child, _fields, _services, request) => {
    const cards = Object.keys(child.courses).flatMap(id => cardById(Number(id)) ?? [])
    return {
      accessToken: tokenOf(request),
      id: child.id,
      gameCoin: child.gems,
      likeNum: 0,
      cardNum: cards.filter(card => isDone(child, card)).length,
    }
  }),
}

function learningDays(courses: Record<string, { doneAt?: number }>): Set<number> {
  return new Set(Object.values(courses).flatMap(({ doneAt }) => (doneAt ? dayOf(doneAt) : [])))
}

/** Up to today, or to yesterday while today's lesson is still to come. */
function daysInRow(learnt: Set<number>, today: number): number {
  let last = learnt.has(today) ? today : today - 1
  const end = last
  while (learnt.has(last)) last--
  return end - last
}
