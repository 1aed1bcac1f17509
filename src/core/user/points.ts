/*
 * Reports the deeds that earn points and reads back the log and the explanation of the points.
 * Reports go through the outbox, while the two queries ask the server directly.
 */
import { type InferOutput, nullish, number, object, string } from 'valibot'
import { api } from '../net/api'
import { numberOrZero, textOrEmpty } from '../net/fields'
import { listOf } from '../net/listOf'
import { outbox } from '../net/Outbox'

/** What a child earns points for beside the lessons themselves. */
type PointsEvent = 'COURSE_STORY_SHARE' | 'COURSE_REPORT_SHARE' | 'COURSE_STUDY_INTIME'

export function recordPointsEvent(event: PointsEvent, lessonId: number): void {
  // Nobody waits here: the caller goes on at once and learns nothing of the outcome.
  void outbox.keep({ path: '/v1/integralLog/record', body: { event, lessonId } })
}

/** One change of the points: above 0 earned, below 0 spent. */
const pointsLogEntry = object({ description: textOrEmpty, score: number(), recordDate: textOrEmpty })
export type PointsLogEntry = InferOutput<typeof pointsLogEntry>

const pointsLog = object({
  content: listOf(pointsLogEntry),
  totalPages: numberOrZero,
})

export type PointsLogPage = InferOutput<typeof pointsLog>

/**
 * A null or missing result is parsed as {}, so the field schemas decide what such a page holds.
 */
export const fetchPointsLog = (page: number) =>
  api.get('/v1/integralGoods/getIntegralLog', { page, size: 20 }, { result: nullish(pointsLog, {}), loading: false })

export const fetchPointsExplain = () => api.get('/v1/integralGoods/getIntegralExplain', {}, { result: string() })
