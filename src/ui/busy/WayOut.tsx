import { TapScaleButton } from '@/layout'

/** The button with which the child leaves a long wait. */
export const WayOut = ({ leave }: { leave: () => void }) => (
  <TapScaleButton className="way-out" label="返回" onTap={leave}>
    <img src="/assets/x/images/figmas/btn_back.png" alt="" />
  </TapScaleButton>
)
