import type { LoadFailedProps } from '@/core/screens/LoadFailedPage'
import { LayoutScreen } from '@/layout'

/** Planks are missing on the jetty: Moq thinks about it, and the child can try again or leave. */
export const LoadFailed = ({ retry, leave, refusal }: LoadFailedProps) => (
  <LayoutScreen layout="loadFailed" fit="fitHeight" texts={{ words: refusal }} taps={{ act: retry, btn_back: leave }} />
)
