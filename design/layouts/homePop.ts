import { picture } from '../art'
import { button, drawn, middle, overEdge, panel, screen, text, titlePlank } from '../kit'

const paper = { x: 544, y: 340, width: 1120, height: 690 }
const moq = overEdge('moq', 742, paper.y, 410)

/** The question where the courses should begin, which comes once, at the first visit. */
export default screen('homePop', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(paper, [
      drawn('img_level_test', { x: 440, y: 90, width: 240, height: 240 }, picture('graduation-cap', 560, 210, 230)),
      text('先测一测，看看从哪里开始学', { x: 560, y: 392, width: 960, align: 'middle', style: '大号文字' }),
      button('先不测', { name: 'frame_1171278701', x: 116, y: 484, width: 420, kind: 'second' }),
      button('去测一测', { name: 'frame_1171278700', x: 584, y: 484, width: 420 }),
    ]),
    titlePlank('水平测试', { middle: 1180, y: paper.y }),
    moq.paws,
  ),
])
