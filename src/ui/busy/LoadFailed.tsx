import { LayoutScreen } from '@/layout'

/** Planks are missing on the jetty: Moq thinks about it, and the child can try again or leave. */
export const LoadFailed = ({ retry, leave }: { retry: () => void; leave: () => void }) => (
  <LayoutScreen layout="loadFailed" fit="fitHeight" taps={{ act: retry, btn_back: leave }} />
)
