import { logFailure } from '@/platform/errors'
import { fingerprint } from '@/platform/FileCache'
import { debugLog } from '@/platform/log'
import { secrets } from '@/platform/secrets'
import { untilPagesAreThere } from '../screens/arrivals'
import type { ApiRequest } from './signRequest'

const folder = 'answers/'

/**
 * What the services have answered last, for when they are out of reach. It tells who a child is and how far it has come: it
 * lies with the secrets, and goes with the sign-in.
 */
export const replyCache = {
  async find(request: ApiRequest): Promise<string | undefined> {
    return secrets.get(await nameOf(request)).catch(logFailure)
  },

  /** Caches a reply, but only while the child of the request is signed in: nothing may come back after the sign-out. */
  async keep(request: ApiRequest, answer: string, isSignedIn: () => boolean): Promise<void> {
    await untilPagesAreThere()
    const name = await nameOf(request)
    if (isSignedIn()) await secrets.set(name, answer).catch(error => debugLog(`${request.path}: ${error}`))
  },

  forget: () => secrets.removeAll(folder),
}

async function nameOf({ child, path, body }: ApiRequest): Promise<string> {
  const question = new TextEncoder().encode(JSON.stringify([child, path, body]))
  return folder + (await fingerprint(question))
}
