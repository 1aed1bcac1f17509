import type { Accounts } from './model/Accounts'
import type { SmsCodes } from './model/SmsCodes'

/** What endpoints may use beside the child's own account. */
export interface Services {
  accounts: Accounts
  smsCodes: SmsCodes
  now(): number
  log(line: string): void
}
