import { randomUUID } from 'node:crypto'
import type { Request } from 'express'
import { type InferOutput, type ObjectEntries, type ObjectSchema, object, safeParse } from 'valibot'
import type { Account } from '../model/account'
import { day } from '../model/days'
import type { Services } from '../services'

/** One or more methods and a path: 'GET /v1/…' or 'GET|POST /v1/…'. */
type Address = `${string} /${string}`
export type Endpoints = Record<Address, Endpoint>

export interface Endpoint {
  needsChild: boolean
  answer(call: { child?: Account; fields: Record<string, unknown>; services: Services; request: Request }): unknown
}

type Fields<E extends ObjectEntries> = InferOutput<ObjectSchema<E, undefined>>

/**
 * An endpoint for a signed-in child. What it returns becomes the reply's "result"; whatever it changes in the child's
 * account is kept before the reply goes out.
 */
export function forChild<E extends ObjectEntries>(
  entries: E,
  answer: (child: Account, fields: Fields<E>, services: Services, request: Request) => unknown,
): Endpoint {
  return {
    needsChild: true,
    answer: ({ child, fields, services, request }) => answer(child!, checked(entries, fields), services, request),
  }
}

/** An endpoint that nobody has to sign in for. */
export function forAnyone<E extends ObjectEntries>(
  entries: E,
  answer: (fields: Fields<E>, services: Services, request: Request) => unknown,
): Endpoint {
  return {
    needsChild: false,
    answer: ({ fields, services, request }) => answer(checked(entries, fields), services, request),
  }
}

/** The idempotency key of a change: the app sends the same one with all its tries. */
export const numberOf = (request: Request): string => request.get('Idempotency-Key')?.slice(0, 100) ?? randomUUID()

/** When the request was sent, by the tablet's own clock, whatever that shows. */
export const sentAt = (request: Request): number => Number(request.get('tt'))

const longestLateMs = 7 * day

/**
 * How long ago a change was made that is sent only now because there was no network: its idempotency key begins with
 * the tablet's time. Nothing where that makes no sense.
 */
export function lateBy(request: Request): number {
  const late = sentAt(request) - Number.parseInt(numberOf(request), 36)
  return late > 0 && late < longestLateMs ? late : 0
}

/** Tells the user why a request was not done. Refuse before changing anything. */
export class Refusal extends Error {
  constructor(
    message: string,
    /** The app shows the text of a "COMM_ERR" by itself; without it, the page that asked decides. */
    readonly errCode?: 'COMM_ERR',
  ) {
    super(message)
  }
}

/** The sign-in is over: the app forgets it and asks to sign in again. */
export class LoginEnded extends Error {}

function checked<E extends ObjectEntries>(entries: E, fields: Record<string, unknown>): Fields<E> {
  const given = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== '' && value !== null))
  const result = safeParse(object(entries), given)
  if (result.success) return result.output
  const [issue] = result.issues
  const name = issue.path?.map(item => item.key).join('.')
  throw new Refusal(/\p{Script=Han}/u.test(issue.message) ? issue.message : `参数错误：${name}`, 'COMM_ERR')
}
