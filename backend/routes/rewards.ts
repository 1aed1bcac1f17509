/*
 * Shows a child's coins, pays them out for events and takes them for goods. The ledger is the
 * common ground: the log pages through its changes, an event enters a line in it, and an exchange
 * answers with the balance after the order.
 */
import { optional, picklist } from 'valibot'
import { type Endpoints, forChild, numberOf } from '../http/endpoint'
import { phoneNumber, text, whole } from '../http/fields'
import { paged, pageOf } from '../http/paging'
import { challengeDays, challengeEarnings } from '../model/challenge'
import { dateText, dayOf } from '../model/days'
import { goodsFor } from '../model/goods'
import { balanceOf, coinChanges, earnings, enter } from '../model/ledger'
import { order } from '../model/shop'

/** The events besides learning that bring coins. */
const events = {
  COURSE_STORY_SHARE: '分享绘本故事',
  COURSE_REPORT_SHARE: '分享学习报告',
  COURSE_STUDY_INTIME: '按时完成学习',
}
/**
 * The names are written out again because `picklist` needs them as literal types, which
 * `Object.keys(events)` would lose. A new event goes into both places.
 */
const eventNames = ['COURSE_STORY_SHARE', 'COURSE_REPORT_SHARE', 'COURSE_STUDY_INTIME'] as const

/**
 * The amount for sharing is read from `earnings.share`, which the event endpoint pays as well, so
 * the text follows when it changes.
 */
const explanation = [
  `完成课程、复习和测试可以获得团獭币，每完成一项得${earnings.card.coins}个。`,
  `连续学习${challengeDays}天，再得${challengeEarnings[challengeDays]?.coins}个。`,
  `按时学习、分享报告、分享故事，每天各得${earnings.share.coins}个。`,
  '团獭币可以在小团獭商城兑换礼物。',
].join('\n')

/** Endpoints for coins, and for the goods that they buy. */
export const rewards: Endpoints = {
  'GET /v1/integralGoods/getIntegralLog': forChild(paged(20), (child, parameters) =>
    pageOf(
      coinChanges(child).map(({ about, coins, at }) => ({
        description: about,
        score: coins,
        recordDate: dateText(at).slice(0, 16),
      })),
      parameters,
    ),
  ),

  'GET /v1/integralGoods/getIntegralExplain': forChild({}, () => explanation),

  'GET /v1/integralGoods/getGoodsList': forChild({}, goodsFor),

  /** Orders goods, and gives the coins that are left. */
  'POST /v1/integralGoods/exchange': forChild(
    { goodsId: whole, name: text, mobile: phoneNumber, address: text },
    (child, { goodsId, name, mobile, address }, { now }, request) => {
      const sentTo = { receiverName: name, receiverMobile: mobile, receiverAddress: address }
      // The request's number goes along so that an order sent twice can be told from two orders.
      // The balance has to be read after this, or it would still include the coins just spent.
      order(child, goodsId, sentTo, numberOf(request), now())
      return balanceOf(child, 'coins')
    },
  ),

  /** Pays coins for an event: once a day, however often it is reported. */
  'POST /v1/integralLog/record': forChild(
    { event: picklist(eventNames), lessonId: optional(text) },
    (child, { event }, { now }) => {
      // The day in the cause limits the pay: a second report on the same day has the same cause,
      // and the ledger counts a cause once. Sharing two lessons on one day thus pays once. The
      // report's `isShareReward` looks for this very text, so both must change together.
      enter(child, { cause: `${event} ${dayOf(now())}`, about: events[event], at: now(), ...earnings.share })
    },
  ),
}
