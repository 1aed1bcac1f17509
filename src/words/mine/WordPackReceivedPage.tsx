import { popCurrentPage } from '@/core/routes/mainRouter'
import { LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'

/** The page that tells that a pack has arrived. */
export default function WordPackReceivedPage() {
  const leave = () => {
    debugLog('hide')
    popCurrentPage()
  }
  return (
    <LayoutScreen
      layout="wordPackGet"
      fit="fitHeight"
      shown={{ covers: false }}
      taps={{ 'wordPackGet~noAction': leave, 'frame_1171275673~noAction': () => {}, accept: leave }}
    />
  )
}
