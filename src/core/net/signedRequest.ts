import { clock } from '@/platform/clock'
import { buildSettings } from '../buildSettings'
import { environment } from '../startup/environment'
import { type Body, type Fields, signatureHeaders, sortMapKeysDeep } from './signing'

export interface Question {
  method: 'GET' | 'POST' | 'PUT'
  path: string
  /** A GET sends its fields in the address. */
  body: Body
  /** Sends the body as JSON in place of a form. */
  json?: boolean
  /** The same for every try: a server that did hear the first one must not do it twice. */
  id: string
}

const pathsWithoutLogin = ['/v1/login/app', '/v1/ads/douyinActivity']
const pathsWithJson = ['/v1/stuLesson2/completeAndQuiz']

/** A question as it goes over the wire; made anew for every try. */
export function signedRequest(question: Question, serviceHeaders: Record<string, string>, authorization: string) {
  const { method, path, id } = question
  const appVersion = environment.appVersionFull
  const body = isFields(question.body) ? sortMapKeysDeep({ ...question.body, appVersion }) : question.body

  const stamp = { appVersion, nn: Math.floor(clock.random() * 65535), tt: clock.now() }
  const headers = new Headers({ ...serviceHeaders, ...signatureHeaders(body, stamp, buildSettings.signingKey) })
  if (authorization && !pathsWithoutLogin.some(open => path.includes(open))) headers.set('Authorization', authorization)

  if (method === 'GET') return { path: isFields(body) ? `${path}?${formEncoded(body)}` : path, headers }
  headers.set('Idempotency-Key', id)
  if (body instanceof FormData) return { path, headers, body }
  const json = question.json || Array.isArray(body) || pathsWithJson.some(asJson => path.includes(asJson))
  headers.set('Content-Type', json ? 'application/json' : 'application/x-www-form-urlencoded')
  return { path, headers, body: json ? JSON.stringify(body) : formEncoded(body ?? {}).toString() }
}

function isFields(body: Body): body is Fields {
  return body !== undefined && !Array.isArray(body) && !(body instanceof FormData)
}

/** What lies inside a field gets a name such as "words[0][id]". */
function formEncoded(fields: Fields): URLSearchParams {
  const form = new URLSearchParams()
  const add = (name: string, value: unknown) => {
    if (typeof value !== 'object' || value === null) form.append(name, `${value ?? ''}`)
    else for (const [key, inside] of Object.entries(value)) add(`${name}[${key}]`, inside)
  }
  for (const [name, value] of Object.entries(fields)) add(name, value)
  return form
}
