import { settings } from '@/platform/settings'
import { runGuardedTap } from '../events/guardedTap'
import { ScreenState } from '../screens/ScreenState'
import { runThenGoToOneKeyLogin } from './startAfterConsent'

const acceptedAs = 'privacy2'

export function keepConsent(): void {
  settings.set(acceptedAs, true)
}

/** The first page. A guardian has to agree once; until then nothing is sent anywhere. */
export class PrivacyGate extends ScreenState {
  showAgreement = false

  override async start(): Promise<void> {
    if (settings.getFlag(acceptedAs)) await runThenGoToOneKeyLogin()
    else this.showAgreement = true
  }

  agreeAsGuardian(): void {
    const agree = () => {
      keepConsent()
      return runThenGoToOneKeyLogin()
    }
    void runGuardedTap(agree, 'bt_监护人同意')
  }
}
