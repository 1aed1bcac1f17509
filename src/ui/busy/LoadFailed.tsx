import { useEffect } from 'react'
import type { LoadFailedProps } from '@/core/screens/LoadFailedPage'
import { LayoutScreen } from '@/layout'
import { closeToast } from '../toasts/toasts'

/** Planks are missing on the jetty: Moq thinks about it, and the child can try again or leave. */
export function LoadFailed({ retry, leave, refusal }: LoadFailedProps) {
  // A toast may have said the same already: the page replaces it.
  useEffect(() => closeToast(refusal ?? '网络断开，等待网络恢复'), [refusal])
  return (
    <LayoutScreen
      layout="loadFailed"
      fit="fitHeight"
      texts={{ words: refusal }}
      taps={{ act: retry, btn_back: leave }}
    />
  )
}
