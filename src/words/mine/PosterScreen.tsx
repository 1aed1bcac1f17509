import { popCurrentPage } from '@/core/routes/mainRouter'
import { LayoutScreen } from '@/layout'

/** The poster as a page. It belongs to no words, and so has no code and nobody to send it to. */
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
