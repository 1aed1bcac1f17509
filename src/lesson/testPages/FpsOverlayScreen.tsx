import { screen } from '@/core/screens/screen'
import { StageView } from '@/media/animation/stage'
import { FpsOverlayPage } from './FpsOverlayPage'
import { FrameRate } from './FrameRate'
import './testPages.css'

export default screen(FpsOverlayPage, ({ state }) => (
  <main className="stage-test" onClick={state.next}>
    <StageView stage={state.stage} />
    <FrameRate />
  </main>
))
