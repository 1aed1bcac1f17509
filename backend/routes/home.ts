import { optional } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { monthText, text, whole } from '../http/fields'
import { tokenOf } from '../http/token'
import { cardById } from '../model/catalogue'
import { challengeRecord } from '../model/challenge'
import { dayOf } from '../model/days'
import { balanceOf } from '../model/ledger'
import { isDone } from '../model/progress'
import { notesOf } from '../model/studyNotes'

/** What hangs around the home pages: campaigns, pop-ups, the calendar, the way into the web game. */
export const home: Endpoints = {
  'GET /v1/activity/isAbleActivityV2': forChild({}, () => ({ isAbleActivity: false, isShare: true, weekAward: 0 })),
  'GET /v1/activity/onlineQyvMax': forChild({ channel: optional(text) }, () => ({ activityList: [] })),
  'GET /v1/userStudent/activityPopup': forChild({}, () => []),

  'GET /v1/userStudent/getSignStatus': forChild({}, child => ({ signDays: Object.keys(child.log).length })),

  'GET /v1/home/challengeCalendar': forChild({ month: monthText }, (child, { month }, { now }) =>
    challengeRecord(child, month, now()),
  ),

  /** Days on which the child has done something, the newest first. */
  'GET /v1/userLearningLog/getLastDaysLogs': forChild(
    { pageNum: optional(whole, 1), pageSize: optional(whole, 5) },
    (child, { pageNum, pageSize }, { now }) => {
      const days = Object.keys(child.log)
        .map(Number)
        .sort((one, other) => other - one)
      const from = (Math.max(1, pageNum) - 1) * pageSize
      const notes = notesOf(child, dayOf(now()))
      return {
        pageNum,
        pages: Math.ceil(days.length / pageSize),
        content: days.slice(from, from + pageSize).map(notes),
      }
    },
  ),

  'POST /v1/game/login': forChild({}, (child, _fields, _services, request) => {
    const cards = Object.keys(child.courses).flatMap(id => cardById(Number(id)) ?? [])
    return {
      accessToken: tokenOf(request),
      id: child.id,
      gameCoin: balanceOf(child, 'gems'),
      likeNum: 0,
      cardNum: cards.filter(card => isDone(child, card)).length,
    }
  }),
}
