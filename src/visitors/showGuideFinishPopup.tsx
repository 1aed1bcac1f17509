import { isGuestUser } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import { guestFarewell, guestStep, passGuestStep } from './guestSteps'

/** Asks a guest that has been led everywhere whether it wants to stay, once. False where there is nothing to ask. */
export function showGuideFinishPopup(comesAlong: () => unknown): boolean {
  if (!isGuestUser() || guestStep() !== guestFarewell) return false
  showOverlayPopup(dismiss => {
    const answered = () => {
      passGuestStep()
      dismiss()
    }
    const comeAlong = () => {
      answered()
      comesAlong()
    }
    return <LayoutScreen layout="guideFinish" fit="fitHeight" taps={{ comeAlong, lookAround: answered }} />
  })
  return true
}
