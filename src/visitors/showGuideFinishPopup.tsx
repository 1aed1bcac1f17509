import { isGuestUser } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import { guestFarewell, guestStep, passGuestStep } from './guestSteps'

/** Asks a guest that has seen everything whether it wants to register, once. False where the question isn't due. */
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
