import type { Accounts } from './model/Accounts'
import type { PhonelessLogins } from './model/PhonelessLogins'
import type { Recordings } from './model/Recordings'
import type { SmsCodes } from './model/SmsCodes'
import type { Resources } from './resources/Resources'

/** What endpoints may use beside the child's own account. */
export interface Services {
  accounts: Accounts
  smsCodes: SmsCodes
  phonelessLogins: PhonelessLogins
  resources: Resources
  recordings: Recordings
  /** What it is and which shop it came from; `/dev/` changes it for everybody. */
  tablet: { isLearningDevice: boolean; hasOffer: boolean }
  now(): number
  log(line: string): void
}
