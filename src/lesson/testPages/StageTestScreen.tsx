import { screen } from '@/core/screens/screen'
import { StageView } from '@/media/animation/stage'
import { FrameRate } from './FrameRate'
import { StageTest } from './StageTest'
import './testPages.css'

export default screen(StageTest, ({ state }) => (
  <main className="stage-test" onClick={state.next}>
    <StageView stage={state.stage} />
    <FrameRate />
  </main>
))
