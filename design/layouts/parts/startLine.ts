import { type Actor, actor, block, cropped, meadow, picture, place, stroke } from '../../art'
import { drawn, text } from '../../kit'

const width = 968
const low = 560

/** What is in place of the list on a Monday morning: nobody has a place yet, and everybody stands at the start. */
export function startLine(height: number) {
  const window = { x: 24, y: 24, width, height }
  const centre = { x: 508, align: 'middle' } as const
  return [
    drawn(
      `img_start_line_${height}`,
      window,
      place(window.x, window.y, cropped({ ...window, x: 0, y: 0 }, 48, place(0, height - low, track()))),
    ),
    text('新的一周开始啦！', { ...centre, y: height + 110, style: '大标题_粗' }),
    text('学完一节课，就能上榜', { ...centre, y: height + 192, style: '中号文字', color: 'textSoft' }),
  ] as const
}

function track() {
  const runner = (who: Actor, index: number) =>
    actor(who, 190 + index * 228, 490 + index * 14, 330, { motion: 'run', moment: 0.05 })
  return (
    place(width / 2 - 1104 * 0.62, low - 1160 * 0.62, meadow(2208), { scale: 0.62 }) +
    block({ x: 0, y: 380, width, height: 180 }, '#DDA268') +
    block({ x: 0, y: 380, width, height: 14 }, '#FFF6E2') +
    stroke(`M0 470 H${width}`, '#FFF6E2', 8, 0.7) +
    stroke(`M${width - 150} ${low} L${width - 118} 386`, '#FFFDF7', 22) +
    runner('jim', 0) +
    runner('rabbit', 1) +
    runner('girl', 2) +
    picture('chequered-flag', width - 84, 260, 170)
  )
}
