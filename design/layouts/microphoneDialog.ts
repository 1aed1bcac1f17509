import { colors, disc, picture as drawing, place, stroke } from '../art'
import { button, drawn, middle, overEdge, panel, row, screen, text, titlePlank } from '../kit'

const paper = { x: 544, y: 270, width: 1120, height: 800 }
const moq = overEdge('moq', 708, paper.y, 430, 'nod')

const rays = Array.from({ length: 20 }, (_, index) => {
  const length = 20 + 26 * Math.abs(Math.sin(index * 1.7))
  return place(0, 0, stroke(`M0 -146 V${-146 - length}`, colors.yellow, 14), { turn: index * 18 })
}).join('')
const microphone = place(560, 240, rays + disc(0, 0, 126, '#FCE5B8') + drawing('studio-microphone', 0, 0, 180), {
  scale: 0.74,
})

/** The plain question where it is about the microphone. */
export default screen('microphoneDialog', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(paper, [
      drawn('img_microphone', { x: 412, y: 92, width: 296, height: 296 }, microphone),
      text('请您授权我们的App使用麦克风', {
        name: 'description',
        x: 560,
        y: 492,
        width: 940,
        lines: 3,
        align: 'middle',
        style: '中号文字',
      }),
      row({ x: 60, y: 608, width: 1000, height: 120, gap: 48, along: 'middle' }, [
        button('取消', { name: 'frame_1171279215', labelName: '确定退出', width: 420, kind: 'second' }),
        button('确认', { name: 'frame_1171278700', labelName: '继续测试', width: 420 }),
      ]),
    ]),
    titlePlank('提示', { name: 'title', middle: 1104, y: paper.y }),
    moq.paws,
  ),
])
