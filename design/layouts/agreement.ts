import { button, frame, middle, panel, screen, titlePlank } from '../kit'

const paper = { x: 354, y: 130, width: 1500, height: 1040 }

/** A long text to read, which the code puts onto the paper, where it scrolls. */
export default screen('agreement', { fill: 'mask' }, [
  middle(
    panel(paper, [
      frame({ name: 'words', x: 90, y: 76, width: 1350, height: 760 }),
      button('我知道了', { name: 'close', labelName: 'close_label', x: 510, y: 868, width: 480 }),
    ]),
    titlePlank('用户协议', { name: 'title', middle: 1104, y: paper.y, width: 820 }),
  ),
])
