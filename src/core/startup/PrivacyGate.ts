import { within } from '@/platform/clock'
import { logFailure } from '@/platform/errors'
import { secrets } from '@/platform/secrets'
import { appSettings } from '@/platform/settings'
import { runGuardedTap } from '../events/guardedTap'
import { ScreenState } from '../screens/ScreenState'
import { runThenGoToOneKeyLogin } from './startAfterConsent'

const acceptedAs = 'privacy2'
/** How long to wait for the stored answer: a damaged store never gives one. */
const longestMs = 1000

/**
 * Stores the consent with the secrets as well. Settings reach the disk only after some seconds: an app that is closed
 * before would ask again.
 */
export function keepConsent(): void {
  appSettings.set(acceptedAs, true)
  secrets.set(acceptedAs, 'yes').catch(logFailure)
}

async function hasConsent(): Promise<boolean> {
  const kept = async () => (await secrets.get(acceptedAs).catch(logFailure)) !== undefined
  return appSettings.getFlag(acceptedAs) ?? (await within(longestMs, kept())) ?? false
}

/** The first page. A guardian has to agree once; until then nothing is sent anywhere. */
export class PrivacyGate extends ScreenState {
  /** Undefined until the stored answer is read. */
  showAgreement?: boolean

  override async start(): Promise<void> {
    this.showAgreement = !(await hasConsent())
    if (!this.showAgreement) await runThenGoToOneKeyLogin()
  }

  agreeAsGuardian(): void {
    const agree = () => {
      keepConsent()
      return runThenGoToOneKeyLogin()
    }
    void runGuardedTap(agree, 'bt_监护人同意')
  }
}
