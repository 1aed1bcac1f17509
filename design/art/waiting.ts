import { actor } from './actors'
import { block, disc, oval, place, type Svg, stroke } from './svg'

/** Moq runs, and the log turns under him: 700 wide and 810 high. `moment` goes from 0 to 1 and round again. */
export function logRunner(moment: number): Svg {
  // The grain comes up at the lower edge of the log and goes down behind it.
  const grain = (at: number, line: string, color: string) => {
    const turn = (at + moment) % 1
    const y = 52 - 100 * turn
    return place(0, y, stroke(line, color, 11 * Math.sin(Math.PI * Math.min(1, Math.max(0.05, turn)))))
  }
  const log =
    oval(0, 96, 340, 40, '#FFFFFF', 0.14) +
    oval(0, 92, 296, 30, '#FFFFFF', 0.2) +
    block({ x: -270, y: -50, width: 540, height: 140 }, '#7E4A25', 62) +
    block({ x: -270, y: -50, width: 540, height: 116 }, '#A9662F', 58) +
    grain(0, 'M-190 0 H-60 M0 0 H150', '#8A4F26') +
    grain(0.25, 'M-130 0 H40 M110 0 H176', '#C98748') +
    grain(0.5, 'M-176 0 H-90 M-20 0 H130', '#8A4F26') +
    grain(0.75, 'M-200 0 H-110 M-50 0 H90', '#8A4F26') +
    oval(236, 12, 46, 66, '#E8BD85') +
    oval(236, 12, 30, 44, '#D89B5C') +
    place(236, 12, oval(0, -18, 11, 11, '#E8BD85'), { turn: 360 * moment })
  return place(350, 670, log) + actor('moq', 340, 634, 580, { motion: 'run', moment })
}

/** Three drops that hop one after the other, while something is loading: 300 wide and 120 high. */
export function loadingDots(moment: number): Svg {
  return [0, 1, 2]
    .map(dot => {
      const hop = Math.max(0, Math.sin(2 * Math.PI * (moment - dot / 6))) * 44
      return disc(70 + dot * 80, 82 - hop, 28, '#C9560A') + disc(70 + dot * 80, 78 - hop, 28, '#FD7F01')
    })
    .join('')
}
