import type { Services } from '../services'
import type { Account } from './account'

/** Removes a child with its recordings. */
export function removeChild(child: Account, { accounts, recordings }: Services): void {
  recordings.forget(child.id)
  accounts.remove(child)
}
