/*
 * Turns the endpoint tables into an Express router and wraps each call in the same steps. A
 * request passes the check for forms with files, has its body read and its signature checked, and
 * is then answered under the name of its child or address. Repeated changes are caught twice: in
 * memory while the first try runs and shortly after, and in the child's account, where the answer
 * is saved with the change. Refusals and ended logins become ordinary answers, while other errors
 * are thrown on.
 */
import { createHash } from 'node:crypto'
import { type NextFunction, type Request, type Response, Router } from 'express'
import { type Account, answerBefore, keepAnswer } from '../model/account'
import { countsAt } from '../model/dayLog'
import { day } from '../model/days'
import { signedInChild } from '../model/sessions'
import type { Services } from '../services'
import { parametersOf, readBody } from './body'
import { callerOf, doneFor } from './callerOf'
import { type Endpoint, type Endpoints, LoginEnded, lateBy, Refusal } from './endpoint'
import { RepeatedRequests } from './RepeatedRequests'
import { sameSignature, signatureOf } from './signature'
import { tokenOf } from './token'

/** HTTP status codes that only this service has. */
const loginEnded = 802
const refused = 806
const unknownService = 808

/**
 * What `answerTo` and `no` produce and `send` writes out: `http` and `body` go to the app, `note`
 * and `child` only into `response.locals`, where the request log finds them.
 */
interface Answer {
  http: number
  body: { status: number; msg?: string; errCode?: string; serverTime?: number; result?: unknown }
  /** For the log: why the request failed. */
  note?: string
  child?: number
}

export function api(areas: Endpoints[], services: Services, signingKey: string): Router {
  const router = Router({ caseSensitive: true })
  // Remembered only so that the last handler can tell a wrong method from an unknown path.
  const paths = new Set<string>()
  const repeats = new RepeatedRequests<Answer>(services.now)
  /** Lets a form with files through only for a signed-in child. */
  const onlyOurFiles = (request: Request, response: Response, next: NextFunction) => {
    // This runs before `readBody`, so a form of up to 20 MB isn't read for nobody. It can, because
    // the token comes from a header and not from the body.
    if (!request.is('multipart/form-data') || childOf(request, services)) next()
    else send(response, no(loginEnded, '请重新登录！', 'nobody is signed in'))
  }
  for (const [address, endpoint] of areas.flatMap(area => Object.entries(area))) {
    // 'GET|POST /v1/x' splits into the methods "GET|POST" and the path "/v1/x".
    const [methods = '', path = ''] = address.split(' ')
    paths.add(path)
    router.all(path, onlyOurFiles, readBody, async (request: Request, response: Response, next: NextFunction) => {
      // Another endpoint may have the same path with other methods; if none takes the request, it
      // ends at the handler below, which answers 808.
      if (!methods.split('|').includes(request.method)) return next()
      // The signature covers the fields, so it can be checked only once the body is read.
      if (!isSigned(request, signingKey)) return send(response, no(refused, '签名错误', 'the signature is wrong'))
      const question = questionOf(request)
      const ask = () => answerTo(endpoint, request, services, question)
      const child = childOf(request, services)?.id
      // The child is part of the key, so two children who send the same key and fields don't get
      // each other's answer. Without a key there is nothing to recognise, and the work is done
      // each time.
      const answer = () => (question ? repeats.once(`${child} ${question}`, ask) : ask())
      send(response, await doneFor.run(`${child ?? callerOf(request)}`, answer))
    })
  }
  router.use(['/v1', '/appEvent'], (request, response) => {
    // Inside `use`, `path` lacks the prefix that matched, so `baseUrl` is put before it again.
    const note = paths.has(request.baseUrl + request.path) ? 'not with this method' : 'nobody answers this yet'
    send(response, no(unknownService, '未能找到该服务！', note))
  })
  return router
}

function send(response: Response, { http, body, note, child }: Answer): void {
  response.locals.note = note
  response.locals.child = child
  response.status(http).json(body)
}

const no = (http: number, msg: string, note: string): Answer => ({ http, body: { status: 1, msg }, note })

/**
 * The key of a change, to know it again when the app repeats it: the path, the idempotency key and the fields. Left out
 * is what may differ in a later try: the app's version, a photo that got lost, and empty fields.
 */
function questionOf(request: Request): string | undefined {
  // Reading is not a change, so a GET is never remembered, even with a key.
  const number = request.get('Idempotency-Key')
  if (!number || request.method === 'GET') return undefined
  const mayDiffer = ([name, value]: [string, unknown]) =>
    name === 'appVersion' || value instanceof File || value === null || value === ''
  const parameters = Object.entries(parametersOf(request) ?? {}).filter(parameter => !mayDiffer(parameter))
  const texts = parameters.map(([name, value]) => [name, asText(value)])
  // Sorting makes the order of the fields irrelevant: a=1, b=2 and b=2, a=1 give the same hash. A
  // changed value gives another hash, and so counts as a new change even under the same
  // idempotency key.
  return createHash('sha1')
    .update(JSON.stringify([request.path, number, texts.sort()]))
    .digest('base64url')
}

const asText = (value: unknown): string => (typeof value === 'object' ? JSON.stringify(value) : `${value}`)

/**
 * Does the endpoint's work for one request and turns its outcome into an `Answer`. Only unexpected
 * errors leave it as a rejection, which makes `RepeatedRequests` forget the question, so that a
 * later try runs again.
 */
async function answerTo(endpoint: Endpoint, request: Request, common: Services, question = ''): Promise<Answer> {
  const parameters = parametersOf(request)
  const child = childOf(request, common)
  // A child may live some days ahead: with `daysAhead` 2, the endpoint and `serverTime` are 48
  // hours later than the common clock.
  const services = { ...common, now: () => common.now() + (child?.daysAhead ?? 0) * day }
  const fields = typeof parameters === 'object' && parameters ? { ...parameters } : {}
  const serverTime = services.now()
  try {
    if (endpoint.needsChild && !child) throw new LoginEnded('nobody is signed in')
    // Unlike the memory of `RepeatedRequests`, this looks in the account, so a change is still
    // known after those ten minutes.
    const before = child && question ? answerBefore(child, question) : undefined
    if (before) return { http: 200, body: { status: 0, serverTime, result: before.result }, child: child?.id }
    const late = child && lateBy(request)
    // A change made offline and sent three hours later gives `countsAt` the time three hours ago;
    // what that returns is the endpoint's "now", while `serverTime` in the reply stays the
    // present.
    const doneAt = late ? countsAt(child, serverTime - late) : serverTime
    const answer = endpoint.answer({ child, fields, services: { ...services, now: () => doneAt }, request })
    // The change and its answer are saved together before the answer goes out: what the child was told is never lost,
    // nor done again. Slow endpoints (those with a promise) change nothing, as the child goes on meanwhile.
    if (child && !(answer instanceof Promise) && services.accounts.hasChanged(child)) {
      if (question) keepAnswer(child, question, answer, serverTime)
      services.accounts.save(child)
    }
    // The `await` has to stay inside the `try`, or a refusal from a slow endpoint would miss the
    // `catch`.
    return { http: 200, body: { status: 0, serverTime, result: await answer }, child: child?.id }
  } catch (error) {
    // The endpoint may have changed the account before it threw, so this comes before any answer
    // is chosen.
    if (child) services.accounts.undo(child)
    if (error instanceof LoginEnded) return no(loginEnded, '请重新登录！', error.message)
    if (!(error instanceof Refusal)) throw error
    const { message: msg, errCode } = error
    // A refusal goes out as HTTP 200 with `status` 1: the service works, but says no.
    return { http: 200, body: { status: 1, errCode, msg, serverTime }, note: msg, child: child?.id }
  }
}

function isSigned(request: Request, key: string): boolean {
  // A missing header counts as empty text; without "sg" the comparison fails, as the lengths
  // differ.
  const header = (name: string) => request.get(name) ?? ''
  const signed = { appVersion: header('appVersion'), nn: header('nn'), tt: header('tt') }
  return sameSignature(signatureOf(parametersOf(request), signed, key), header('sg'))
}

function childOf(request: Request, { accounts, now }: Services): Account | undefined {
  const token = tokenOf(request)
  return token ? signedInChild(accounts, token, now()) : undefined
}
