import { type GenericSchema, getDotPath, type InferOutput, object, pipe, safeParse, transform } from 'valibot'
import { optionalNumber, optionalText } from './fields'
import { isObject } from './parseJson'

const envelope = object({
  /** 0 where the request has succeeded. */
  status: optionalNumber,
  errCode: optionalText,
  /** A message for the child or the parent; where it is empty, they are told nothing. */
  msg: pipe(
    optionalText,
    transform(msg => msg || undefined),
  ),
  serverTime: optionalNumber,
})

/** The reply of every endpoint. */
export interface ApiReply<Result = unknown> extends InferOutput<typeof envelope> {
  /** True where the server did what it was asked to. Otherwise `msg` says why not, and the child has seen it. */
  ok: boolean
  /** Missing where the server had nothing to give. */
  result?: Result
  /** True where the last reply served, as no new one could be had soon: the child may have changed something since. */
  isFromCache?: boolean
  /** True where the service was slow: a newer answer is still on its way, and is cached when it comes. */
  isBehind?: boolean | undefined
}

/** True for null, {} and the like, which servers send where they have nothing to give. */
const isNothing = (result: unknown) => result == null || (typeof result === 'object' && !Object.keys(result).length)

/** Reads a reply. Gives a text where it can't be used, which says what is wrong with it, without any of its contents. */
export function readReply<Result>(json: unknown, shape?: GenericSchema<unknown, Result>): ApiReply<Result> | string {
  const read = safeParse(envelope, json)
  if (!read.success) return `${getDotPath(read.issues[0]) ?? 'reply'} is no ${read.issues[0].expected}`
  const reply: ApiReply<Result> = {
    ...read.output,
    ok: read.output.status === 0 && read.output.errCode !== 'COMM_ERR',
  }
  const result = isObject(json) ? json.result : undefined
  if (!shape || (result == null && !reply.ok)) return { ...reply, result: (result ?? undefined) as Result }
  // The shape may say what a success without a result means, such as an empty list.
  const checked = safeParse(shape, result ?? undefined)
  if (checked.success) return { ...reply, result: checked.output }
  // With a refusal comes whatever the server had at hand: only a success has to fit.
  if (!reply.ok || isNothing(result)) return reply
  return `result.${getDotPath(checked.issues[0]) ?? ''} is no ${checked.issues[0].expected}`
}
