import { pushRouteByName } from '../routes/mainRouter'
import { profileSetup } from './profileSetup'
import { UserAccount } from './UserAccount'

/** A child without a name tells about itself first. Gives true once it has, and false where it went back instead. */
export async function startProfileSetupIfUnnamed(): Promise<boolean> {
  if (UserAccount.instance.student.name) return true
  profileSetup.setupChainPending = true
  const told = await pushRouteByName('/Sex_stage')
  profileSetup.setupChainPending = false
  return told === true
}
