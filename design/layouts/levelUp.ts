import { box, button, frame, middle, screen, text, titlePlank } from '../kit'
import { largeMedals } from './parts/ranks'
import { starsAround } from './parts/starsAround'

/** The page for a new rank, with its animal. */
export default screen('levelUp', { background: 'celebration', pictures: largeMedals }, [
  middle(
    starsAround(),
    frame({ name: 'comp_box', x: 764, y: 70, width: 680, height: 680 }),
    box({ x: 774, y: 880, width: 660, height: 116, radius: 48, fill: 'paper', lip: { height: 12, color: 'tanLip' } }),
    text('晋升为Otter级别', {
      name: '晋升为Otter级别',
      x: 1104,
      y: 948,
      width: 600,
      align: 'middle',
      style: '中标题_粗',
    }),
    titlePlank('恭喜你晋级成功', { name: '领取成功', middle: 1104, y: 826, width: 860 }),
    button('太棒了', { name: 'frame_1171278700', x: 864, y: 1056, width: 480 }),
  ),
])
