import { optional, record, string, unknown } from 'valibot'
import { type Endpoints, forAnyone, forChild } from '../http/endpoint'
import { text, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'

const nothing = () => undefined

/** Endpoints about the service itself, and for what the app reports. */
export const service: Endpoints = {
  'GET /v1/source/config': forAnyone({ channel: optional(text) }, (_fields, { tablet }, request) => {
    const here = hostOf(request)
    return {
      jw_sourceUrl: `${here}/resources/`,
      baseUri: `${here}/resources/`,
      sourceUrl: `${here}/resources/,${here}/resources-2/`,
      backupUrl: `${here}/resources-2/`,
      webUrl: `${here}/`,
      tvUrl: '',
      pkHuiBen: '',
      isCancelAccount: true,
      isAppReview: false,
      isChannelReview: false,
      isXueXiJi: tablet.isLearningDevice,
      channelOffer: tablet.hasOffer ? 'posters/talk.svg' : undefined,
      isForceUpdate: false,
    }
  }),

  // Long, where a long reply is what was wrong.
  'POST /v1/source/error': forAnyone({ text: string() }, ({ text: report }, { log }) => {
    log(`the app reports: ${report.slice(0, 500)}`)
  }),

  'POST /v1/ads/douyinActivity': forAnyone({}, nothing),

  'POST /appEvent/save': forAnyone(
    { eventId: text, sourcePage: optional(text), attributes: optional(record(string(), unknown())) },
    nothing,
  ),

  'POST /v1/eventLog/saveEvent': forChild({ event: text, spendTime: whole }, (child, { spendTime }) => {
    // One report counts for an hour at most: a tablet that was left open over night hasn't been learning.
    child.studySeconds += Math.min(Math.max(spendTime, 0), 3600)
  }),
}
