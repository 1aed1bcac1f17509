import express, { Router } from 'express'
import { optional, parse, picklist, strictObject } from 'valibot'
import { phoneNumber } from '../http/fields'
import { sampleChild } from '../model/sampleChild'
import type { Services } from '../services'
import { welcome } from './signIn'

const sessionRequest = strictObject({
  phone: phoneNumber,
  /** Puts the child where the picture or the journey needs it; without it, the child goes on where it was. */
  state: optional(picklist(['new', 'mid', 'far'])),
})

/** For pictures and journeys. Only this machine may ask: it signs in anyone. */
export function development(services: Services): Router {
  const router = Router()
  router.use((request, response, next) => {
    const here = ['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(request.socket.remoteAddress ?? '')
    if (here) next()
    else response.status(403).end()
  })
  router.use(express.json())
  router.post('/session', (request, response) => {
    const { phone, state } = parse(sessionRequest, request.body)
    const known = services.accounts.byPhone(phone)
    const account = known ?? services.accounts.add({ phone })
    if (state || !known) sampleChild(account, state ?? 'mid')
    response.json({ status: 0, serverTime: services.now(), result: welcome(account, services) })
  })
  return router
}
