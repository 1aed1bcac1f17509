import { clock } from '@/platform/clock'
import { buildSettings } from '../buildSettings'
import { environment } from '../startup/environment'
import { buildRequestSignature, type Fields, type RequestBody, sortMapKeysDeep } from './signing'

export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT'
  path: string
  /** The fields of the request; a GET sends them in the address. */
  body: RequestBody
  /** True where the body is sent as JSON in place of a form. */
  json?: boolean
  /** The idempotency key, the same for every try: a server that did hear the first one must not do it twice. */
  id: string
  /** The number of the child that asks. */
  child: number
  /** True for a GET whose reply is cached, for when the service is out of reach. */
  isCached?: boolean
}

const pathsWithoutLogin = ['/v1/login/app', '/v1/ads/douyinActivity']
const pathsWithJson = ['/v1/stuLesson2/completeAndQuiz']

/** The address, headers and body of a request; they are made anew for every try. */
export function signRequest(request: ApiRequest, serviceHeaders: Record<string, string>, authorization: string) {
  const { method, path, id } = request
  const json = request.json || Array.isArray(request.body) || pathsWithJson.some(asJson => path.includes(asJson))
  const body = completed(request.body, json)

  const stamp = { appVersion: environment.appVersionFull, nn: Math.floor(clock.random() * 65535), tt: clock.now() }
  const headers = new Headers({ ...serviceHeaders, ...buildRequestSignature(body, stamp, buildSettings.signingKey) })
  if (authorization && !pathsWithoutLogin.some(open => path.includes(open))) headers.set('Authorization', authorization)

  if (method === 'GET') return { target: isFields(body) ? `${path}?${formEncoded(body)}` : path, headers }
  headers.set('Idempotency-Key', id)
  if (body instanceof FormData) return { target: path, headers, body }
  headers.set('Content-Type', json ? 'application/json' : 'application/x-www-form-urlencoded')
  return { target: path, headers, body: json ? JSON.stringify(body) : formEncoded(body as Fields) }
}

function completed(body: RequestBody, json: boolean): RequestBody {
  if (!isFields(body)) return body
  const fields = sortMapKeysDeep({ ...body, appVersion: environment.appVersionFull })
  if (json) return fields
  // A form has no room for maps and lists: they go as text.
  const texts = Object.entries(fields).map(([name, value]) => [name, isInside(value) ? JSON.stringify(value) : value])
  return Object.fromEntries(texts)
}

const isInside = (value: unknown) => typeof value === 'object' && value !== null

function isFields(body: RequestBody): body is Fields {
  return body !== undefined && !Array.isArray(body) && !(body instanceof FormData)
}

function formEncoded(fields: Fields): string {
  return new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, `${value ?? ''}`])).toString()
}
