import { screen } from '@/core/screens/screen'
import { StageView } from '../stage/StageView'
import { StageTest } from './StageTest'

export default screen(StageTest, ({ state }) => (
  <div style={{ height: '100%' }} onClick={state.next}>
    <StageView stage={state.stage} />
  </div>
))
