import { childState } from './childState'

/** Why the child is asked about itself: whether the questions can be left, and which comes next, depends on it. */
class ProfileSetup {
  inNewUserSetup = true
  /** True where the name page returns to the profile instead of going on to the age. */
  nameEditFromProfile = false
  /** True where the birthday comes after the name. */
  setupChainPending = false
}
export const profileSetup = childState(ProfileSetup)
