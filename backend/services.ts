import type { Accounts } from './model/Accounts'
import type { Newcomers } from './model/Newcomers'
import type { Recordings } from './model/Recordings'
import type { SmsCodes } from './model/SmsCodes'
import type { Resources } from './resources/Resources'

/** What endpoints may use beside the child's own account. */
export interface Services {
  accounts: Accounts
  smsCodes: SmsCodes
  newcomers: Newcomers
  resources: Resources
  recordings: Recordings
  now(): number
  log(line: string): void
}
