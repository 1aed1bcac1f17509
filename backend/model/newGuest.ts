import type { Services } from '../services'
import { type Account, isGuest } from './account'
import { removeChild } from './removeChild'

const mostGuests = 2000

/**
 * Adds a guest. Where there are too many, the one who hasn't come back for longest is removed, first of all those who
 * have learnt nothing.
 */
export function newGuest(guestId: string, services: Services): Account {
  const guests = services.accounts.filter(isGuest)
  const idle = guests.filter(({ log }) => !Object.keys(log).length)
  const [oldest] = (idle.length ? idle : guests).toSorted((one, other) => one.seenAt - other.seenAt)
  if (oldest && guests.length >= mostGuests) removeChild(oldest, services)
  return services.accounts.add({ guestId })
}
