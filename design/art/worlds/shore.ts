import { picture } from '../pictures'
import { cloud, ridge, ripples, sky, sun } from '../scenery'
import { block, disc, place, type Svg, shape, stroke } from '../svg'
import { along, walk, worldWidth } from './ground'

const palm = (x: number, y: number, size: number, mirrored = false): Svg =>
  place(
    x,
    y,
    stroke('M0 4 Q14 -150 -26 -300', '#B07A45', 30) +
      [-100, -51, 5, 54, 105]
        .map((turn, index) =>
          place(-26, -300, shape('M0 6 Q-46 -70 0 -190 Q46 -70 0 6 Z', index % 2 ? '#78B85A' : '#4E9A4A'), { turn }),
        )
        .join('') +
      disc(-36, -290, 17, '#8A5226') +
      disc(-8, -284, 17, '#9C6231'),
    { scale: size / 480, mirrored },
  )

const sandCastle = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    block({ x: -100, y: -70, width: 200, height: 76 }, '#E6BD78', 8) +
      [-92, 0, 92]
        .map(
          (dx, index) =>
            block(
              { x: dx - 32, y: index === 1 ? -140 : -110, width: 64, height: index === 1 ? 146 : 116 },
              '#F0CD8C',
              8,
            ) +
            [-24, 0, 24]
              .map(notch =>
                block({ x: dx + notch - 8, y: index === 1 ? -156 : -126, width: 16, height: 24 }, '#F0CD8C', 4),
              )
              .join(''),
        )
        .join('') +
      shape('M-18 6 V-26 Q-18 -48 0 -48 Q18 -48 18 -26 V6 Z', '#B98A4A') +
      stroke('M0 -150 V-214', '#8A5226', 7) +
      shape('M4 -216 L58 -198 L4 -180 Z', '#E2694A'),
    { scale: size / 220 },
  )

export function shore(): Svg {
  return (
    sky(worldWidth, '#98DAF0', '#FFF4DA', 'shore') +
    sun(1580, 220, 84) +
    along([560, 1180, 1960, 2700, 3300], (x, index) => cloud(x, 250 + (index % 2) * 76, 280 - (index % 3) * 30)) +
    ridge(worldWidth, 536, { rise: 26, length: 1400, shift: 900, fill: '#B7DFD5', bottom: 560 }).svg +
    block({ x: 0, y: 540, width: worldWidth, height: 300 }, '#55BBD0') +
    block({ x: 0, y: 540, width: worldWidth, height: 70 }, '#48A8C3') +
    ripples(worldWidth, 620, 780, '#93DBE4') +
    along([930, 2350, 3010], (x, index) =>
      picture(index === 1 ? 'spouting-whale' : 'sailboat', x, index === 1 ? 618 : 556, 130),
    ) +
    ridge(worldWidth, 800, { rise: 14, length: 420, shift: 60, fill: '#E9FAF6' }).svg +
    ridge(worldWidth, 826, { rise: 16, length: 460, shift: 30, fill: '#FBE3B0' }).svg +
    along([130, 2060, 3560], (x, index) => palm(x, 900, 700, index === 1)) +
    along([1420, 2790], (x, index) => palm(x, 880, 560, index === 0)) +
    along([1740, 3260], x => picture('beach-with-umbrella', x, 816, 230)) +
    along([1240, 2480], x => sandCastle(x, 884, 170)) +
    walk({ near: '#8CC65A', path: '#F5DDA2', front: '#82BD50' }) +
    along([330, 1130, 1900, 2530, 3400], (x, index) => picture(index % 2 ? 'crab' : 'spiral-shell', x, 900, 62))
  )
}
