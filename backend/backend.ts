import { join } from 'node:path'
import express, { type Express, type NextFunction, type Request, type Response } from 'express'
import { isValiError } from 'valibot'
import { api } from './http/api'
import { Faults } from './http/Faults'
import { logRequests } from './http/log'
import { Accounts } from './model/Accounts'
import { PhonelessLogins } from './model/PhonelessLogins'
import { Recordings } from './model/Recordings'
import { SmsCodes } from './model/SmsCodes'
import { Resources } from './resources/Resources'
import { areas } from './routes'
import { contactPages } from './routes/contactPages'
import { development } from './routes/development'
import { giftPages } from './routes/giftPages'
import { broadcast } from './routes/reading'
import { storage } from './routes/recordings'
import { resourceHosts } from './routes/resourceHosts'
import { scanPages } from './routes/scanPages'
import { webPages } from './routes/webPages'
import type { Services } from './services'

export interface BackendOptions {
  /** The folder that keeps accounts and progress over restarts. */
  stateFolder: string
  signingKey?: string
  /** Lets this machine do what journeys and pictures need: sign in as anybody, for one. */
  backstage?: boolean
  /** Other slow work on this machine: nothing is made ahead before it is done. */
  busy?: Promise<void>
  now?(): number
  log?(line: string): void
}

/** The stand-in for the real service: answers what the app asks, from a small model of its own. */
export function createBackend({
  stateFolder,
  signingKey = process.env.VITE_SIGNING_KEY ?? 'stand-in',
  backstage = false,
  busy,
  now = Date.now,
  log = line => console.info(`${new Date().toTimeString().slice(0, 8)} ${line}`),
}: BackendOptions): Express {
  const services: Services = {
    accounts: new Accounts(join(stateFolder, 'accounts'), now, log),
    smsCodes: new SmsCodes(now),
    phonelessLogins: new PhonelessLogins(now),
    recordings: new Recordings(join(stateFolder, 'recordings'), now),
    resources: new Resources(join(import.meta.dirname, '../.cache/resources'), busy),
    tablet: { isLearningDevice: false, hasOffer: false },
    now,
    log,
  }
  const faults = new Faults()

  const app = express()
  app.disable('x-powered-by')
  // A web server in front, on this machine, tells the address of who asks, and the host name that was asked for.
  app.set('trust proxy', 'loopback')
  app.use(['/v1', '/appEvent', '/dev', '/qyv-web/week'], (_request, response, next) => {
    response.set('Cache-Control', 'no-store')
    next()
  })
  if (backstage) app.use('/dev', development(services, faults))
  app.use(['/v1', '/appEvent'], logRequests(log), faults.spoil)
  app.use('/v1', scanPages(services))
  app.use(api(areas, services, signingKey))
  app.use('/gift', giftPages(services))
  app.use('/qyv-web', webPages(services))
  app.use('/follow', contactPages('follow', services))
  app.use(['/teacher', '/resources/teacher'], contactPages('teacher', services))
  app.get('/loopVideo', broadcast(services))
  // Links to a shared class or book open the app itself.
  app.get(['/share/index.html', '/listenbook/index.html'], (_request, response) => response.redirect('/'))
  app.use('/storage', logRequests(log), faults.spoil, storage(services.recordings))
  // Two hosts with the same files, so that one can be dead.
  app.use(['/resources', '/resources-2'], faults.spoil, resourceHosts(services.resources, log))
  app.use((error: Error, request: Request, response: Response, _next: NextFunction) => {
    const status = statusOf(error)
    const isTheirs = status >= 400 && status < 500
    log(`${request.method} ${request.path} failed: ${isTheirs ? error.message : (error.stack ?? error)}`)
    response.status(isTheirs ? status : 500).json({ status: 1, msg: isTheirs ? error.message : '服务器错误' })
  })
  return app
}

/** The HTTP status for an error; those of the web server bring their own. */
function statusOf(error: Error): number {
  if (isValiError(error)) return 400
  return 'status' in error ? Number(error.status) : 500
}
