/*
 * Offers three picture buttons: two tell the owner which way to turn through `onTurn`, while the
 * way back closes the current page by itself.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { TapScaleButton } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'

/**
 * `up` means the page before, not a place above: `CallSamples.turn` makes it -1 and `next` +1.
 */
export type NavDirection = 'up' | 'next'

/** The buttons that turn the pages of a lesson, and leave it. */
export const ClassicNavBar = ({ onTurn }: { onTurn: (direction: NavDirection) => void }) => (
  <>
    <TapScaleButton label="返回" onTap={() => popCurrentPage()}>
      <PathImage path="assets/x/images/figmas/btn_back.png" width={150} />
    </TapScaleButton>
    <TapScaleButton label="上一页" onTap={() => onTurn('up')}>
      <PathImage path="assets/kiv/images/baby_info/up_step.png" width={120} />
    </TapScaleButton>
    <TapScaleButton label="下一页" onTap={() => onTurn('next')}>
      <PathImage path="assets/kiv/images/baby_info/next_step.png" width={120} />
    </TapScaleButton>
  </>
)
