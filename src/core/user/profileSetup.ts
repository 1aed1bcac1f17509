import { childState } from './childState'

/** Why the child is asked about itself: whether the questions can be left, and which comes next, depends on it. */
class ProfileSetup {
  inNewUserSetup = true
  /** The name page returns to the profile instead of going on to the age. */
  nameEditFromProfile = false
  /** After the name comes the birthday. */
  setupChainPending = false
}
export const profileSetup = childState(ProfileSetup)
