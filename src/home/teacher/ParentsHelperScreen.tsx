import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ParentsHelper } from './ParentsHelper'

export default screen(ParentsHelper, ({ state }) => (
  <LayoutScreen
    layout="parentsHelper"
    fit="fitHeight"
    taps={{ btn_back: useWayBack(), 'Frame 2090052742': state.addTeacher }}
  />
))
