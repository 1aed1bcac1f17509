import express, { Router } from 'express'
import { boolean, optional, parse, picklist, strictObject } from 'valibot'
import { type Faults, faultRequest } from '../http/Faults'
import { phoneNumber } from '../http/fields'
import { sampleChild, sampleStates } from '../model/sampleChild'
import type { Services } from '../services'
import { happenings } from './happenings'
import { welcome } from './signIn'

const sessionRequest = strictObject({
  phone: phoneNumber,
  /** The progress that the picture or the journey needs; without it, the child goes on where it was. */
  state: optional(picklist(sampleStates)),
})
const codeRequest = strictObject({ phone: phoneNumber })
const tabletRequest = strictObject({ isLearningDevice: optional(boolean()), hasOffer: optional(boolean()) })

const thisMachine = ['localhost', '127.0.0.1', '::1', '[::1]', '::ffff:127.0.0.1']
const forwarding = /^(forwarded|via|x-forwarded.*|x-real-ip|x-client-ip|cf-.*)$/

/**
 * Requests for pictures and journeys. They can sign in as anybody, and so only come from this machine, by its own name
 * and from a page of its own: a web page could point a host name of its own here, and behind a web server every request
 * seems to come from this machine.
 */
export function development(services: Services, faults: Faults): Router {
  const router = Router()
  router.use((request, response, next) => {
    const { origin = 'http://localhost' } = request.headers
    const names = [request.socket.remoteAddress ?? '', request.hostname, origin.replace(/^https?:\/\/|:\d+$/g, '')]
    const isForwarded = Object.keys(request.headers).some(name => forwarding.test(name))
    // Web servers that don't say that they forward a request use HTTP 1.0.
    if (!isForwarded && request.httpVersion !== '1.0' && names.every(name => thisMachine.includes(name))) next()
    else response.status(403).end()
  })
  router.use(express.json())

  const answers: Record<string, (body: unknown, services: Services) => unknown> = {
    ...happenings,
    session(body) {
      const { phone, state } = parse(sessionRequest, body)
      const known = services.accounts.byPhone(phone)
      const account = known ?? services.accounts.add({ phone })
      if (state || !known) sampleChild(account, state ?? 'mid', services.now())
      return welcome(account, services)
    },
    /** The code that the parent would read in the SMS. */
    code: body => services.smsCodes.sentTo(parse(codeRequest, body).phone),
    tablet: body => void Object.assign(services.tablet, parse(tabletRequest, body)),
    faults: body => faults.add(parse(faultRequest, body)),
  }
  for (const [name, answer] of Object.entries(answers)) {
    router.post(`/${name}`, ({ body }, response) => {
      response.json({ status: 0, serverTime: services.now(), result: answer(body, services) })
    })
  }
  router.delete('/faults', (_request, response) => {
    faults.clear()
    response.json({ status: 0 })
  })
  return router
}
