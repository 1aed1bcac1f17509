import { button, frame, middle, overEdge, panel, screen, titlePlank } from '../kit'

const paper = { x: 404, y: 300, width: 1400, height: 690 }
const moq = overEdge('moq', 590, paper.y, 430, 'nod')

/** The question after a break in the middle of a quiz: go on from the flag, or begin again. */
export default screen('adventureContinue', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(paper, [
      frame({ name: 'quiz_track', x: 55, y: 276, width: 1290, height: 82 }),
      button('重新开始', { name: 'left_btn', x: 196, y: 476, width: 480, kind: 'second' }),
      button('继续', { name: 'right_btn', x: 724, y: 476, width: 480 }),
    ]),
    titlePlank('要继续大冒险吗？', { middle: 1104, y: paper.y, width: 700 }),
    moq.paws,
  ),
])
