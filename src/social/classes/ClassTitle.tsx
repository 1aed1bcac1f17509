import { observer } from 'mobx-react-lite'
import { textStyleForToken } from '@/layout'
import { MarqueeFitText } from '@/ui/motion/MarqueeFitText'
import { classMembership } from './classMembership'

/** The title on the plank of the class pages; a long name scrolls to its end and back. */
export const ClassTitle = observer(() => (
  <div style={{ display: 'grid', placeContent: 'center', height: '100%' }}>
    <MarqueeFitText text={classMembership.classTitle} style={textStyleForToken('小标题_粗', 'qswz&qipao')} room={700} />
  </div>
))
