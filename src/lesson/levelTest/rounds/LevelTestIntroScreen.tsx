import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { LevelTestIntro } from './LevelTestIntro'

const guide = {
  start: {
    description: '接下来，进入水平测试环节，完成后就可以生成定制课程了！',
    type: 5,
    say: 'music/guide/02-C.mp3',
  },
}

export default screen(LevelTestIntro, ({ state }) => (
  <LayoutScreen
    layout="lessonDescription"
    fit="fitHeight"
    guides={state.step ? undefined : guide}
    shown={{ btn_back: state.step > 1 }}
    taps={{ btn_back: () => popCurrentPage(), frame_1171276810: state.askToSkip, start: state.test }}
  />
))
