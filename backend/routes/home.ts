import { optional } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { monthText, text, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import { tokenOf } from '../http/token'
import type { Account } from '../model/account'
import { cards } from '../model/catalogue'
import { challengeRecord } from '../model/challenge'
import { dayOf, monthText as monthOf } from '../model/days'
import { greetingOn } from '../model/greetings'
import { balanceOf } from '../model/ledger'
import { isDone } from '../model/progress'
import { notesOf } from '../model/studyNotes'

/**
 * The campaigns of a day. They begin when the first lesson is done; each comes once a week at most, and only one on a
 * day.
 */
function usualCampaigns(child: Account, now: number, host: string) {
  const { courses, createdAt } = child
  if (!Object.keys(courses).length) return []
  const { continueDays, targetDays } = challengeRecord(child, monthOf(now), now)
  const page = (name: string) => `${host}/qyv-web/tvq/index.html#/pages/${name}/index?`
  const weekly = { position: 7, showType: 1 }
  const all = [
    {
      ...weekly,
      event: 'SEVEN_DAYS',
      topUpImg: 'posters/seven-days.svg',
      linkUrl: page('sevenDays'),
      btnText: '立即参加',
    },
    { ...weekly, event: 'WEEK_POSTER', topUpImg: 'posters/week.svg', linkUrl: page('poster'), btnText: '去看看' },
  ]
  const days = dayOf(now) - dayOf(createdAt)
  // A child that has just learnt for seven days isn't asked to do so.
  const isThrough = continueDays >= targetDays
  return all.filter(({ event }, index) => index === days % all.length && !(isThrough && event === 'SEVEN_DAYS'))
}

/** What the home pages show besides learning: campaigns, pop-ups, the calendar, and the way into the web game. */
export const home: Endpoints = {
  'GET /v1/userStudent/getSignStatus': forChild({}, child => ({ signDays: Object.keys(child.log).length })),
  'GET /v1/activity/isAbleActivityV2': forChild({}, () => ({ isAbleActivity: false, isShare: true, weekAward: 0 })),
  'GET /v1/activity/onlineQyvMax': forChild({ channel: optional(text) }, (child, _fields, { now }, request) => ({
    activityList: child.campaigns ?? usualCampaigns(child, now(), hostOf(request)),
  })),
  'GET /v1/userStudent/activityPopup': forChild({}, (_child, _fields, { now }) => {
    const greeting = greetingOn(now())
    return greeting ? [{ imgUri: `posters/${greeting}.svg`, linkUri: '/pages/poster/index?' }] : []
  }),
  /** The status 2 means that a broadcast is on. */
  'GET /v1/live/status': forChild({}, child =>
    child.isOnAir ? [{ liveStatus: 2, coverUrl: '/resources/posters/on-air.svg' }] : [],
  ),

  'GET /v1/home/challengeCalendar': forChild({ month: monthText }, (child, { month }, { now }) =>
    challengeRecord(child, month, now()),
  ),

  /** The days on which the child has done something, the newest first. */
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

  'POST /v1/game/login': forChild({}, (child, _fields, _services, request) => ({
    accessToken: tokenOf(request),
    id: child.id,
    gameCoin: balanceOf(child, 'coins'),
    likeNum: 0,
    cardNum: cards.filter(card => isDone(child, card)).length,
  })),
}
