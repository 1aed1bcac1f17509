import { boolean, type InferOutput, integer, nullish, number, object, pipe, safeParse, string } from 'valibot'
import { parseJson } from '@/core/net/parseJson'

const text = nullish(string())
const real = nullish(number())

const detailScore = object({ fluency: text, integrity: text, overall: text, segment: text })
const token = object({
  accent_type: text,
  enable_vad: nullish(boolean()),
  english_level: text,
  feed_back_type: text,
  for_child: nullish(boolean()),
  user_id: text,
})
const utterance = object({
  api_version: text,
  delta_receive_data_time: real,
  delta_response_time: real,
  ref_text: text,
  response_time: text,
  utterance_id: text,
  wave_length_time: real,
  intensity: nullish(object({ max: real, mean: real, min: real })),
})
const fields = object({
  err_code: nullish(pipe(number(), integer())),
  err_info: text,
  score: text,
  detail_score: nullish(detailScore),
  tokenObject: nullish(token),
  utter_info: nullish(utterance),
  words: text,
  voicePath: text,
})
type Fields = InferOutput<typeof fields>

/** The reasons why a reading has no score. */
const reasons = ['refused', 'silent', 'failed', 'timeout', 'interrupted', 'dropped'] as const
export type Reason = (typeof reasons)[number]

export const reasonIn = ({ errInfo }: EvaluationResult): Reason | undefined => reasons.find(one => one === errInfo)

/** The result of a reading. Between the app, its engines and the games it travels as a JSON text. */
export interface EvaluationResult {
  errCode?: number | null
  errInfo?: string | null
  /** The score as a text, from "0.0" to "10.0". */
  score?: string | null
  detailScore?: Fields['detail_score']
  tokenObject?: Fields['tokenObject']
  utterInfo?: Fields['utter_info']
  words?: string | null
  voicePath?: string | null
}

/** Reads a result; empty for a text that isn't one. */
export function evaluationResultFromJson(json: string): EvaluationResult {
  const given = safeParse(fields, parseJson(json))
  if (!given.success) return {}
  const { err_code: errCode, err_info: errInfo, detail_score, utter_info: utterInfo, ...others } = given.output
  return { errCode, errInfo, detailScore: detail_score, utterInfo, ...others }
}
