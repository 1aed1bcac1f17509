import { type NextFunction, type Request, type Response, Router } from 'express'
import type { Account } from '../model/account'
import { signedInChild } from '../model/sessions'
import type { Services } from '../services'
import { parametersOf, readBody } from './body'
import { type Endpoint, type Endpoints, Refusal } from './endpoint'
import { sameSignature, signatureOf } from './signature'

/** HTTP codes of the service's own. */
const loginEnded = 802
const refused = 806
const unknownService = 808

export function api(areas: Endpoints[], services: Services, signingKey: string): Router {
  const router = Router({ caseSensitive: true })
  const paths = new Set<string>()
  for (const [address, endpoint] of areas.flatMap(Object.entries<Endpoint>)) {
    const [methods = '', path = ''] = address.split(' ')
    paths.add(path)
    router.all(path, readBody, (request: Request, response: Response, next: NextFunction) =>
      methods.split('|').includes(request.method) ? answer(endpoint, request, response, services, signingKey) : next(),
    )
  }
  router.use(['/v1', '/appEvent'], (request, response) => {
    response.locals.note = paths.has(request.baseUrl + request.path)
      ? 'not with this method'
      : 'nobody answers this yet'
    response.status(unknownService).json({ status: 1, msg: '未能找到该服务！' })
  })
  return router
}

async function answer(
  endpoint: Endpoint,
  request: Request,
  response: Response,
  services: Services,
  signingKey: string,
): Promise<void> {
  const parameters = parametersOf(request)
  if (!isSigned(request, parameters, signingKey)) {
    response.locals.note = 'the signature is wrong'
    response.status(refused).json({ status: 1, msg: '签名错误' })
    return
  }
  const child = childOf(request, services)
  if (child) response.locals.who = child.id
  if (endpoint.needsChild && !child) {
    response.locals.note = 'nobody is signed in'
    response.status(loginEnded).json({ status: 1, msg: '请重新登录！' })
    return
  }
  const fields = typeof parameters === 'object' && parameters ? { ...parameters } : {}
  try {
    const result = await endpoint.answer({ child, fields, services, request })
    if (child) services.accounts.save(child)
    response.json({ status: 0, serverTime: services.now(), result })
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    if (child) services.accounts.save(child)
    response.locals.note = error.message
    response.json({ status: 1, errCode: error.errCode, msg: error.message, serverTime: services.now() })
  }
}

function isSigned(request: Request, parameters: unknown, key: string): boolean {
  const header = (name: string) => request.get(name) ?? ''
  const signed = { appVersion: header('appVersion'), nn: header('nn'), tt: header('tt') }
  return sameSignature(signatureOf(parameters, signed, key), header('sg'))
}

function childOf(request: Request, { accounts, now }: Services): Account | undefined {
  const [, token] = /^bearer (.+)$/i.exec(request.get('Authorization') ?? '') ?? []
  return token ? signedInChild(accounts, token, now()) : undefined
}
