import { useEffect } from 'react'
import type { LoadFailedProps } from '@/core/screens/LoadFailedPage'
import { LayoutScreen } from '@/layout'
import { closeToast } from '../toasts/toasts'

/** The page for loading errors: planks of a jetty are missing, and the child can try again or leave. */
export function LoadFailed({ retry, leave, refusal }: LoadFailedProps) {
  // A toast may have said the same already: this page replaces it.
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
