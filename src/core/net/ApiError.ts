import { debugLog } from '@/platform/log'
import { notices } from '../notices'
import { parseJson } from './parseJson'
import { redact } from './redact'
import type { RequestBody } from './signing'

/** Why a request gave no usable reply. */
export type ApiErrorKind =
  /** The server can't be reached. */
  | 'connectionError'
  | 'receiveTimeout'
  /** An HTTP status outside 200 to 299. */
  | 'badResponse'
  /** The reply was cut off, or is no JSON. */
  | 'unreadable'
  /** The reply doesn't have the shape that belongs to this request. */
  | 'wrongReply'
  /** The server said no to a quiet request. */
  | 'refused'
  /** The screen that asked has closed. */
  | 'cancel'
  /** The child that asked has signed out. */
  | 'otherChild'

/** The request that failed; its body may hold secrets. */
export interface SentRequest {
  path: string
  body: RequestBody
}

export interface Answer {
  status: number
  headers: Headers
  text: string
}

const texts: Record<number, string> = { 806: '服务被拒绝，请检查网络！', 808: '未能找到该服务！' }

export class ApiError extends Error {
  /** The child and the team have been told: a caller that has nothing to add need not catch it. */
  readonly handled = true

  constructor(
    readonly kind: ApiErrorKind,
    readonly request: SentRequest,
    /** Words for the child or parent, where there are any; with 'wrongReply', for the team. */
    readonly reason = '',
    readonly answer?: Answer,
    /** The server's own name for its refusal. */
    readonly code = '',
  ) {
    super(`${request.path}: ${kind} ${answer?.status ?? code} ${withoutSecrets(kind, reason)}`)
    this.name = 'ApiError'
  }

  /**
   * True where the sign-in has ended, with which the client has dealt already: the child is on the login page, or
   * another one is signed in.
   */
  get loginEnded(): boolean {
    return this.kind === 'otherChild' || this.answer?.status === 802
  }

  /** True where the connection has failed, and the service itself has said nothing. */
  get isOutOfReach(): boolean {
    const silent: readonly ApiErrorKind[] = ['connectionError', 'receiveTimeout', 'unreadable']
    return silent.includes(this.kind) || [502, 503, 504].includes(this.answer?.status ?? 0)
  }

  /** Tells the child what went wrong. */
  handle(): void {
    if (this.loginEnded) return
    if (this.kind === 'badResponse') {
      const status = this.answer?.status ?? 0
      debugLog(`errCode == ${status}`)
      notices.toast((texts[status] ?? '网络问题，请检查网络！:') + status)
    } else {
      notices.toast(`网络问题，请检查网络！${this.kind === 'wrongReply' ? '' : this.reason}`)
    }
  }
}

/** What is wrong with a reply's shape holds no secrets, and where that is may be as long as one. */
const withoutSecrets = (kind: ApiErrorKind, reason: string) => (kind === 'wrongReply' ? reason : redact(reason))

/** The value with its numbers only, which tell which lesson it was. A text may tell who a child is, and where it lives. */
const withoutTexts = (value: unknown) =>
  JSON.stringify(redact(value), (_, inside) => (typeof inside === 'string' ? '…' : inside))

/** Everything that is known of a failure, without secrets, for a report to the team. */
export function failureText({ kind, reason, request, answer }: ApiError): string {
  const headers = answer && JSON.stringify(redact(Object.fromEntries(answer.headers)))
  const reply = answer && withoutTexts(parseJson(answer.text) ?? answer.text)
  return `ApiError: ${withoutSecrets(kind, reason) || kind} full path:${request.path} reqData:${withoutTexts(request.body)}  res headers:${headers ?? null} resData:${reply ?? null}`
}
