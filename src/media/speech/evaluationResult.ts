import { type InferOutput, nullish, object, safeParse } from 'valibot'
import { optionalFlag, optionalNumber, optionalText, optionalWhole } from '@/core/net/fields'
import { parseJson } from '@/core/net/parseJson'

const detailScore = object({
  fluency: optionalText,
  integrity: optionalText,
  overall: optionalText,
  segment: optionalText,
})
const token = object({
  accent_type: optionalText,
  enable_vad: optionalFlag,
  english_level: optionalText,
  feed_back_type: optionalText,
  for_child: optionalFlag,
  user_id: optionalText,
})
const utterance = object({
  api_version: optionalText,
  delta_receive_data_time: optionalNumber,
  delta_response_time: optionalNumber,
  ref_text: optionalText,
  response_time: optionalText,
  utterance_id: optionalText,
  wave_length_time: optionalNumber,
  intensity: nullish(object({ max: optionalNumber, mean: optionalNumber, min: optionalNumber })),
})
const fields = object({
  err_code: optionalWhole,
  err_info: optionalText,
  score: optionalText,
  detail_score: nullish(detailScore),
  tokenObject: nullish(token),
  utter_info: nullish(utterance),
  words: optionalText,
  voicePath: optionalText,
})
type Fields = InferOutput<typeof fields>

/** The reasons why a reading has no score. */
const reasons = ['refused', 'silent', 'failed', 'timeout', 'interrupted', 'dropped'] as const
export type Reason = (typeof reasons)[number]

export const reasonIn = ({ errInfo }: EvaluationResult): Reason | undefined => reasons.find(one => one === errInfo)

/** The result of a reading. Between the app, its engines and the games it travels as a JSON text. */
interface EvaluationResult {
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
