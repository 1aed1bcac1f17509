import { pushRouteByName } from '../routes/mainRouter'
import { profileSetup } from './profileSetup'
import { UserAccount } from './UserAccount'

/** A child without a name tells about itself first. Gives true once the name is known. */
export async function startProfileSetupIfUnnamed(): Promise<boolean> {
  if (UserAccount.instance.student.name) return true
  profileSetup.setupChainPending = true
  await pushRouteByName('/Sex_stage')
  profileSetup.setupChainPending = false
  return Boolean(UserAccount.instance.student.name)
}
