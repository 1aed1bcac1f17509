import type { GenericSchema, InferOutput, UnknownSchema } from 'valibot'
import { clock, wait } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { buildSettings } from '../buildSettings'
import { notices } from '../notices'
import { ApiError } from './ApiError'
import { type ApiReply, readReply } from './ApiReply'
import { endingWith, exchange } from './exchange'
import { parseJson } from './parseJson'
import { redact } from './redact'
import { replyCache } from './replyCache'
import type { Fields, RequestBody } from './signing'
import { type ApiRequest, signRequest } from './signRequest'
import { waitForNetwork } from './waitForNetwork'

/** One of the two services that the app talks to. */
interface ApiService {
  address(): string
  headers: Record<string, string>
  /** The value of "Authorization"; none is sent where it is empty. */
  authorization(): string
  /** How long the service may take to answer. */
  timeoutMs: number
  /** The number of the child that is signed in. */
  child(): number
  /** Called where the access token has expired. Resolves with true once there is a new one. */
  renewLogin(path: string, authorization: string): Promise<boolean>
  /** While the access token is being renewed: resolves when the new one is there, or late. */
  pendingRenewal(path: string): Promise<unknown> | undefined
  /** Called where the server no longer knows the sign-in. */
  onLoginEnded(): void
  /** Called where a request was given up. */
  onFailure(error: ApiError): void
}

export interface RequestOptions<Shape extends GenericSchema = UnknownSchema> {
  /** The shape of the reply's "result". A success that doesn't fit it is a failure. */
  result?: Shape
  /** False where the request shows no busy sign. */
  loading?: boolean
  /** 'giveUp': while the network is gone there is no reply, and whoever asked does something else. */
  offline?: 'wait' | 'giveUp'
  /** True where the body is sent as JSON in place of a form. */
  json?: boolean
  /**
   * When the last reply serves in place of a new one: where the service is slow or out of reach, as for every GET, or only
   * once the request has failed. With 'refresh' it doesn't serve, but the new one is cached; with 'never' neither.
   */
  cache?: 'whenSlow' | 'whenFailed' | 'refresh' | 'never'
  /**
   * The paths of GETs that have another answer after this change: what they answered before no longer serves where the
   * service is slow.
   */
  changes?: readonly string[]
  /** The idempotency key of a request that may be sent again after a restart, so that the server does it once. */
  id?: string
  /** The number of the child whose request it is, where another one may have signed in since. */
  child?: number
  /** What the child hears where the server says no to a change and gives no reason; without it, the page tells of it. */
  refusal?: string
  /** Runs before the child is told of a failure; true where that is settled: then there is no reply and no retry. */
  onError?: (error: ApiError) => boolean
  /** Aborts the request with the screen that asked. */
  signal?: AbortSignal
}

/** For requests that the child hasn't asked for: it isn't told when they fail. */
export const inBackground = { loading: false, onError: () => true } satisfies RequestOptions
/** For requests by which a page brings itself up to date: without a new answer it stays as it is. */
export const freshOrNothing = { loading: false, offline: 'giveUp', cache: 'refresh' } satisfies RequestOptions

/** The paths whose answers have changed, each with the questions that were answered since. */
const changed = new Map<string, Set<string>>()
function outdate(paths: readonly string[]): void {
  for (const path of paths) changed.set(path, new Set())
}
const questionOf = ({ body }: ApiRequest) => JSON.stringify(body)
const isOutdated = (request: ApiRequest) => changed.get(request.path)?.has(questionOf(request)) === false

type Method = ApiRequest['method']
type Reply<Shape extends GenericSchema> = ApiReply<InferOutput<Shape>>

interface Effort<T> {
  /** True where the child sees that something is loading. */
  isAwaited: boolean
  onError: RequestOptions['onError']
  offline: RequestOptions['offline']
  untilOnline: () => Promise<void>
  cachedReply: () => Promise<T | undefined>
  /** True where the caller has its reply, or has left, so that no further try is needed. */
  isOver: () => boolean
}

const maxTries = 3
/**
 * How often a request tries to reach the service. The pauses between tries grow, as a device often notices late that
 * its network is gone.
 */
const maxTriesToReach = 6
/** How long a GET waits before the cached reply serves. The new one is cached for the next time. */
const slowAfterMs = { usual: 4000, afterFailure: 500 }
/** How much longer a photo may take: on a slow line the upload itself needs time, and nobody sees when it has ended. */
const mostSendingMs = 60_000

/**
 * Asks a service, and makes the best of a bad connection.
 *
 * `get`, `post` and `put` show the busy sign, wait for the network, try again, and tell the child what went wrong. A
 * reply may say no (`ok` is false). It is missing where the sign-in has ended meanwhile; an `ApiError` is thrown where none is to
 * be had. A `FormData` body uploads files.
 *
 * `postQuiet` and `putQuiet` try once, show nothing, and throw an `ApiError` for anything but a success.
 */
export class ApiClient {
  /** How far the server's clock is ahead of the device's, as the last GET told it. */
  private serverAhead = 0
  retryDelay = 1000
  /** True where the service couldn't be reached lately: the next request soon falls back on its cached reply. */
  isLost = false
  /** True while the app starts with a child that was signed in: cached replies serve at once, and new answers come later. */
  isStarting = false

  constructor(private readonly service: ApiService) {}

  /** True where replies may come from the cache, and be older than what the device knows. */
  get mayBeLate(): boolean {
    return this.isLost || this.isStarting
  }

  /** What the server's clock shows now, whatever a parent has done to the device's. */
  get serverTime(): number {
    return clock.now() + this.serverAhead
  }

  get<Shape extends GenericSchema = UnknownSchema>(path: string, params?: Fields, options?: RequestOptions<Shape>) {
    return this.ask('GET', path, params, options)
  }

  post<Shape extends GenericSchema = UnknownSchema>(path: string, body: RequestBody, options?: RequestOptions<Shape>) {
    return this.ask('POST', path, body, options)
  }

  put<Shape extends GenericSchema = UnknownSchema>(path: string, body: RequestBody, options?: RequestOptions<Shape>) {
    return this.ask('PUT', path, body, options)
  }

  /** What the service has answered last to a GET, as far as this device knows. The service isn't asked. */
  knownReply<Shape extends GenericSchema>(path: string, params: Fields, shape: Shape) {
    return this.cachedReply(this.requestFor('GET', path, params, {}), shape)
  }

  postQuiet<Shape extends GenericSchema = UnknownSchema>(
    path: string,
    body: RequestBody,
    options?: RequestOptions<Shape>,
  ) {
    return this.askQuietly('POST', path, body, options)
  }

  putQuiet<Shape extends GenericSchema = UnknownSchema>(
    path: string,
    body: RequestBody,
    options?: RequestOptions<Shape>,
  ) {
    return this.askQuietly('PUT', path, body, options)
  }

  private async ask<Shape extends GenericSchema>(
    method: Method,
    path: string,
    body: RequestBody,
    { loading: isAwaited = true, offline = 'wait', ...options }: RequestOptions<Shape> = {},
  ): Promise<Reply<Shape> | undefined> {
    const request = this.requestFor(method, path, body, options)
    // The request ends with the screen that asked, or when the child goes on without an answer.
    const ending = endingWith(options.signal)
    const { signal } = ending
    const show = () => (isAwaited && !signal.aborted ? notices.showLoadingMask(() => ending.abort()) : () => {})
    let hide = show()
    const untilOnline = async () => {
      // The busy sign goes while the request waits for the network: the child can leave the page.
      hide()
      await waitForNetwork({ isAwaited })
      hide = show()
    }
    let isOver = false
    const cachedReply = async () =>
      options.cache === 'refresh' ? undefined : this.cachedReply(request, options.result)
    const cancelled = new Promise<never>((_, reject) => {
      signal.addEventListener('abort', () => reject(new ApiError('cancel', { path, body })))
    })
    try {
      const attempt = () => this.send(request, { ...options, signal })
      const newReply = this.runWithRetry(attempt, {
        isAwaited,
        onError: options.onError,
        offline,
        untilOnline,
        cachedReply,
        isOver: () => isOver,
      })
      if (isAwaited) newReply.catch(error => debugLog(`showLoading error: ${error}`))
      const replies: Promise<Reply<Shape> | undefined>[] = [newReply, cancelled]
      if (request.isCached && options.cache !== 'whenFailed') {
        const earlier = async () => {
          const reply = isOver || isOutdated(request) ? undefined : await cachedReply()
          // At a start all pages are brought up to date anyway.
          return reply && { ...reply, isBehind: !this.isStarting }
        }
        replies.push(this.whenSlow(earlier, newReply))
      }
      const reply = await Promise.race(replies)
      const isTold = options.refusal || method === 'GET' || reply?.errCode === 'COMM_ERR'
      if (reply?.ok === false && isTold) notices.toast(reply.msg ?? options.refusal ?? '操作失败，请稍后重试')
      return reply
    } finally {
      isOver = true
      hide()
    }
  }

  /** The cached reply once the service is slow; without one, the new reply, however long that takes. */
  private async whenSlow<T>(cachedReply: () => Promise<T | undefined>, newReply: Promise<T>): Promise<T> {
    const slowAfter = this.isLost ? slowAfterMs.afterFailure : slowAfterMs.usual
    await wait(this.isStarting ? 0 : slowAfter)
    return (await cachedReply()) ?? newReply
  }

  private async cachedReply<Shape extends GenericSchema>(
    request: ApiRequest,
    shape?: Shape,
  ): Promise<Reply<Shape> | undefined> {
    const answer = request.isCached ? await replyCache.find(request) : undefined
    const reply = answer && readReply(parseJson(answer), shape)
    return typeof reply === 'object' ? { ...reply, isFromCache: true } : undefined
  }

  private async askQuietly<Shape extends GenericSchema>(
    method: Method,
    path: string,
    body: RequestBody,
    options: RequestOptions<Shape> = {},
  ): Promise<Reply<Shape>> {
    const reply = await this.send(this.requestFor(method, path, body, options), options)
    if (reply.ok) return reply
    throw new ApiError('refused', { path, body }, reply.msg, undefined, `${reply.errCode ?? reply.status}`)
  }

  private async runWithRetry<T>(
    attempt: () => Promise<T>,
    { isAwaited, onError, offline, untilOnline, cachedReply, isOver }: Effort<T>,
  ): Promise<T | undefined> {
    for (let tries = 1; ; ) {
      try {
        return await attempt()
      } catch (error) {
        if (!(error instanceof ApiError) || error.kind === 'cancel' || isOver()) throw error
        // After one broken connection the request is tried again first, before the cached reply serves.
        const isEnough = tries > 1 || this.isLost || !network.online || onError !== undefined
        const reply = error.isOutOfReach && isEnough ? await cachedReply() : undefined
        if (reply) {
          this.isLost = true
          return reply
        }
        if (error.loginEnded || onError?.(error)) return undefined
        const unreached = error.kind === 'connectionError'
        const isOffline = unreached && !network.online
        if (isOffline && offline === 'wait') {
          await untilOnline()
          continue
        }
        // A request that the child doesn't wait for fails in silence while the service is out of reach.
        if (isAwaited || !error.isOutOfReach) error.handle()
        if (isOffline) return undefined
        const mostTries = unreached ? maxTriesToReach : maxTries
        if (error.kind === 'wrongReply' || tries === mostTries) {
          this.service.onFailure(error)
          throw error
        }
        await wait(unreached ? this.retryDelay * 2 ** (tries - 1) : this.retryDelay)
        tries++
      }
    }
  }

  private requestFor(
    method: Method,
    path: string,
    body: RequestBody,
    {
      json,
      id = newId(),
      child = this.service.child(),
      cache = method === 'GET' ? 'whenSlow' : 'never',
    }: RequestOptions<GenericSchema>,
  ): ApiRequest {
    return { method, path, body, json, id, child, isCached: cache !== 'never' && child !== 0 }
  }

  private async send<Shape extends GenericSchema>(
    request: ApiRequest,
    { result, signal, changes = [] }: RequestOptions<Shape>,
    isRenewed = false,
  ): Promise<Reply<Shape>> {
    const started = clock.elapsed()
    const { method, path, body, child } = request
    const { address, headers } = this.service
    const timeoutMs = this.service.timeoutMs + (body instanceof FormData ? mostSendingMs : 0)
    const sentRequest = { path: address() + path, body }
    /** What one child has asked or done must never come to the next one on the same tablet. */
    const checkChild = () => {
      if (this.service.child() !== child) throw new ApiError('otherChild', sentRequest)
    }
    await this.service.pendingRenewal(path)
    checkChild()
    const authorization = this.service.authorization()
    const signed = signRequest(request, headers, authorization)
    if (method === 'POST') logInDevelopment('post send ::: ', body)

    // On a slow line the child may look at what has changed before the server has answered.
    outdate(changes)
    const answeredSinceChange = changed.get(path)
    const answer = await exchange(sentRequest, {
      ...signed,
      address: address() + signed.target,
      method,
      signal,
      timeoutMs,
    }).finally(() => outdate(changes))
    debugLog(`接口调用时间：：：${path} ${(clock.elapsed() - started) / 1000}`)
    checkChild()
    if (answer.status === 802) {
      const renewed = !isRenewed && (await this.service.renewLogin(path, authorization))
      if (renewed) return this.send(request, { result, signal, changes }, true)
      this.service.onLoginEnded()
    }
    if (answer.status < 200 || answer.status > 299) throw new ApiError('badResponse', sentRequest, '', answer)

    const json = parseJson(answer.text)
    if (json === undefined) throw new ApiError('unreadable', sentRequest, '数据不完整', answer)
    if (method === 'POST') logInDevelopment('post response ::: ', json)
    const reply = readReply(json, result)
    if (typeof reply === 'string') throw new ApiError('wrongReply', sentRequest, reply, answer)
    this.isLost = false
    if (method === 'GET' && reply.serverTime) this.serverAhead = reply.serverTime - clock.now()
    // An answer that was on its way during a change may be from before.
    const hasChangedMeanwhile = changed.get(path) !== answeredSinceChange
    if (request.isCached && reply.ok && !hasChangedMeanwhile) {
      answeredSinceChange?.add(questionOf(request))
      void replyCache.keep(request, answer.text, () => this.service.child() === child)
    }
    return reply
  }
}

/**
 * The idempotency key of a request. It begins with the time, so that a deed which arrives late counts for the day on
 * which it was done.
 */
export const newId = () => `${clock.now().toString(36)}-${clock.random().toString(36).slice(2)}`

/** Logs a request or reply, but only in development, since it takes time to redact a long reply. */
function logInDevelopment(about: string, value: unknown): void {
  if (buildSettings.development) debugLog(about + JSON.stringify(redact(value)))
}
