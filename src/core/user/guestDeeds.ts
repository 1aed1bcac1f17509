import { logFailure } from '@/platform/errors'
import { print } from '@/platform/log'
import { secrets } from '@/platform/secrets'
import { formOutbox, outbox } from '../net/Outbox'
import { AppState } from '../startup/AppState'
import { clearDeviceOf } from './removedChild'

const secretName = 'guest_child'

export async function noteGuest(): Promise<void> {
  await secrets.set(secretName, `${AppState.instance.userId}`).catch(logFailure)
}

/**
 * When a phone signs in, the server adds to its account what the guest of this device has learnt. The guest's deeds
 * that are still unsent go the same way.
 */
export async function takeGuestDeeds(): Promise<void> {
  const guest = Number(await secrets.get(secretName).catch(logFailure))
  if (!guest) return
  if (guest !== AppState.instance.userId) {
    const taken = await Promise.all([outbox, formOutbox].map(box => box.takeFrom(guest)))
    if (taken.includes(false)) return
    // Nobody can sign in as that guest any more: without this, its recordings would stay on the tablet.
    await clearDeviceOf(guest).catch(error => print(`something of the guest remains: ${error}`))
  }
  await secrets.remove(secretName).catch(logFailure)
}
