import { popCurrentPage } from '@/core/routes/mainRouter'
import { LayoutScreen } from '@/layout'

/** The poster as a page of its own. Without words it has no code, and can't be sent. */
export default function PosterScreen() {
  return (
    <LayoutScreen
      layout="posterShare"
      fit="fitHeight"
      shown={{ ways: false }}
      nodes={{ frame_1171275673: () => <LayoutScreen layout="wordPackShare" shown={{ code: false }} /> }}
      taps={{ 'posterShare~noAction': () => popCurrentPage(), 'frame_1171275673~noAction': () => {} }}
    />
  )
}
