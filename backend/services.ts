import type { Accounts } from './model/Accounts'
import type { PhonelessLogins } from './model/PhonelessLogins'
import type { Recordings } from './model/Recordings'
import type { SmsCodes } from './model/SmsCodes'
import type { Resources } from './resources/Resources'

/** What endpoints may use besides the child's own account. */
export interface Services {
  accounts: Accounts
  smsCodes: SmsCodes
  phonelessLogins: PhonelessLogins
  resources: Resources
  recordings: Recordings
  /** Whether the tablet is a learning device, and whether the shop of its app has an offer; `/dev/` changes both. */
  tablet: { isLearningDevice: boolean; hasOffer: boolean }
  now(): number
  log(line: string): void
}
