import { optional, picklist } from 'valibot'
import { type Endpoints, forChild } from '../http/endpoint'
import { text, whole } from '../http/fields'
import { dayOf } from '../model/days'
import { earnPoints } from '../model/progress'

/** What else than learning earns points: name and number. */
const events = {
  COURSE_STORY_SHARE: ['分享绘本故事', 5],
  COURSE_REPORT_SHARE: ['分享学习报告', 5],
  COURSE_STUDY_INTIME: ['按时完成学习', 5],
} as const
const eventNames = ['COURSE_STORY_SHARE', 'COURSE_REPORT_SHARE', 'COURSE_STUDY_INTIME'] as const

export const rewards: Endpoints = {
  'GET /v1/integralGoods/getIntegralLog': forChild(
    { page: optional(whole, 0), size: optional(whole, 20) },
    ({ pointsLog }, { page, size }) => ({
      content: pointsLog.slice(page * size, (page + 1) * size),
      totalPages: Math.ceil(pointsLog.length / size),
    }),
  ),

  'GET /v1/integralGoods/getIntegralExplain': forChild(
    {},
    () =>
      '完成课程、复习和测试可以获得团獭币，每完成一项得 10 个。\n按时学习、分享学习报告和绘本故事，每次得 5 个，每天每种一次。\n团獭币可以在积分商城兑换礼物。',
  ),

  /** Each event counts once a day, however often it is reported. */
  'POST /v1/integralLog/record': forChild(
    { event: picklist(eventNames), lessonId: optional(text) },
    (child, { event }, { now }) => {
      const today = dayOf(now())
      if (child.rewardedOn[event] === today) return
      child.rewardedOn[event] = today
      const [description, score] = events[event]
      earnPoints(child, score, description, now())
    },
  ),
}
