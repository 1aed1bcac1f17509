import {
  array,
  type GenericSchema,
  type InferOutput,
  nullish,
  number,
  object,
  parseJson,
  picklist,
  pipe,
  safeParse,
  string,
} from 'valibot'
import { numberOrZero, textOrEmpty, whole } from '@/core/net/fields'

const words = array(object({ word: textOrEmpty, scores: nullish(object({ overall: numberOrZero }), {}) }))
export type EngineWord = InferOutput<typeof words>[number]

/** The engine's answer while the child speaks: the words that were read so far. */
export const interimAnswer = object({ eof: picklist(['0', 0]), result: object({ words }) })

/** The scores of the whole reading, all from 0 to 100. */
const engineScore = object({
  overall: whole,
  pronunciation: numberOrZero,
  fluency: numberOrZero,
  integrity: numberOrZero,
  rhythm: numberOrZero,
  words: nullish(words, []),
})
export type EngineScore = InferOutput<typeof engineScore>
export const finalAnswer = object({ result: engineScore })

export const recordingNotice = object({ vad_status: number(), sound_intensity: number() })

const payload = object({ result: pipe(string(), parseJson()) })

/** Reads the answer in an engine's call; undefined where it has another shape. */
export function answerIn<Shape extends GenericSchema>(shape: Shape, args: unknown): InferOutput<Shape> | undefined {
  const given = safeParse(payload, args)
  const answer = given.success ? safeParse(shape, given.output.result) : given
  return answer.success ? answer.output : undefined
}
