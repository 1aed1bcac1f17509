import { TapScaleButton } from '@/layout'

/** Nobody has to wait for a network that is gone. */
export const WayOut = ({ leave }: { leave: () => void }) => (
  <TapScaleButton className="way-out" label="返回" onTap={leave}>
    <img src="/assets/x/images/figmas/btn_back.png" alt="" />
  </TapScaleButton>
)
