import type { Services } from '../services'
import type { Account } from './account'

/** With everything that is kept of the child. */
export function removeChild(child: Account, { accounts, recordings }: Services): void {
  recordings.forget(child.id)
  accounts.remove(child)
}
