import { field, middle, overEdge, panel, roundButton, screen, text, titlePlank, toggle } from '../kit'

const paper = { x: 564, y: 306, width: 1080, height: 720 }
const teacher = overEdge('teacher', 774, paper.y, 410)
const key = { width: 168, height: 130, gap: 20 }
const keys = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '0'] as const

/** A multiplication that only a parent can solve. The page has nothing that a child would want to tap. */
export default screen('parentsCheck', { fill: 'mask' }, [
  middle(
    teacher.behind,
    panel(paper, [
      text('7 × 8 =', { name: 'task', x: 500, y: 204, width: 440, align: 'end', style: '大标题_粗', scale: 1.9 }),
      field({ x: 560, y: 126, width: 250, height: 156 }, [
        text('56', { name: 'answer', x: 125, y: 82, width: 200, align: 'middle', style: '大标题_粗', scale: 1.9 }),
      ]),
      text('不对，请再算一次', {
        name: 'wrong',
        x: 685,
        y: 320,
        width: 400,
        align: 'middle',
        style: '超小号文字_细',
        color: 'redLip',
      }),
      ...keys.map((digit, index) =>
        toggle(digit, {
          name: `key_${digit}`,
          x: 80 + (index % 5) * (key.width + key.gap),
          y: 366 + Math.floor(index / 5) * (key.height + key.gap),
          width: key.width,
          height: key.height,
        }),
      ),
    ]),
    titlePlank('家长请算一算', { middle: 1194, y: paper.y, width: 540 }),
    roundButton('close', paper.x + paper.width - 34, paper.y + 30, { name: 'close' }),
  ),
])
