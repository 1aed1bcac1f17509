import { type NextFunction, type Request, type Response, Router } from 'express'
import type { Account } from '../model/account'
import { signedInChild } from '../model/sessions'
import type { Services } from '../services'
import { answerOnce } from './answerOnce'
import { parametersOf, readBody } from './body'
import { type Endpoint, type Endpoints, LoginEnded, Refusal } from './endpoint'
import { sameSignature, signatureOf } from './signature'
import { tokenOf } from './token'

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
  const refuse = (status: number, msg: string, note: string) => {
    response.locals.note = note
    response.status(status).json({ status: 1, msg })
  }
  const parameters = parametersOf(request)
  if (!isSigned(request, parameters, signingKey)) return refuse(refused, '签名错误', 'the signature is wrong')
  const child = childOf(request, services)
  response.locals.child = child?.id
  const fields = typeof parameters === 'object' && parameters ? { ...parameters } : {}
  try {
    if (endpoint.needsChild && !child) throw new LoginEnded('nobody is signed in')
    const result = await answerOnce(request, () => endpoint.answer({ child, fields, services, request }))
    // Kept first: what the child was told is never lost again.
    if (child) services.accounts.save(child)
    response.json({ status: 0, serverTime: services.now(), result })
  } catch (error) {
    if (error instanceof LoginEnded) return refuse(loginEnded, '请重新登录！', error.message)
    if (!(error instanceof Refusal)) throw error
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
  const token = tokenOf(request)
  return token ? signedInChild(accounts, token, now()) : undefined
}
