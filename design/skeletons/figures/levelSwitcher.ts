import { block, colors, disc, type Svg, shape, star } from '../../art'
import { type EffectPart, effect, type Move } from '../kit/effect'
import { lettering } from '../kit/letters'
import { slowing, soft, springy, through, wave } from '../kit/tween'

const levels = [1, 2, 3, 4, 5]
/** Each level has its island's colour. */
const tones = ['#74AD09', '#45B5D6', '#9B6FC9', '#FD7F01', '#DE391C']
const [width, rowHeight, top] = [360, 106, 150]
const rowAt = (level: number) => top + (level - 0.5) * rowHeight

const plank = (y: number, height: number, face: string, lip: string): Svg =>
  block({ x: 15, y: y + 10, width: width - 30, height }, lip, 34) +
  block({ x: 15, y, width: width - 30, height }, face, 34)
const badge = (level: number, x: number, y: number, size: number): Svg =>
  disc(x, y + 5, size, '#F3E1C0') +
  disc(x, y, size, colors.label) +
  lettering(`${level}`, x, y, size * 0.95, tones[level - 1]!, colors.label)

const row = (level: number): Svg =>
  plank(rowAt(level) - 42, 76, '#FCE5B8', colors.tanLip) + badge(level, 70, rowAt(level) - 4, 30)
const stars = (level: number): Svg =>
  levels.map(each => star(125 + each * 36, rowAt(level) - 4, 32, each <= level ? 'full' : 'empty')).join('')

const parts: Record<string, EffectPart> = {
  ...Object.fromEntries(
    levels.flatMap(level => [
      [`row${level}`, { at: [width / 2, rowAt(level)], drawn: row(level) + stars(level) }],
      [
        `lv${level}_xuan`,
        {
          ...{ parent: `row${level}`, at: [width / 2, rowAt(level)] },
          drawn: `<rect x="15" y="${rowAt(level) - 42}" width="${width - 30}" height="76" rx="34" fill="none" stroke="${colors.lime}" stroke-width="9"/>`,
        },
      ],
      [
        `zhishijiantou${level}`,
        {
          ...{ parent: `row${level}`, at: [width - 4, rowAt(level)] },
          drawn: shape(
            `M${width + 8} ${rowAt(level) - 26} L${width - 26} ${rowAt(level) - 4} L${width + 8} ${rowAt(level) + 18} Z`,
            colors.orange,
          ),
        },
      ],
    ]),
  ),
  sign: { at: [width / 2, 20] },
  ...Object.fromEntries(
    levels.flatMap(level => [
      [`lv${level}_di`, { parent: 'sign', at: [width / 2, 70], drawn: plank(20, 100, colors.wood, colors.brown) }],
      [
        `lv${level}_toubu`,
        {
          ...{ parent: 'sign', at: [width / 2, 70] },
          drawn: badge(level, 284, 70, 40) + lettering('LEVEL', 138, 70, 38, colors.label, colors.brown),
        },
      ],
    ]),
  ),
}

/** The rows slide out from under the sign one after the other: 0 folded, 1 open. */
function opened(amount: number, sway = 0): Record<string, Move> {
  return Object.fromEntries(
    levels.map(level => {
      const start = (level - 1) * 0.1
      const way = through(amount, [start, 0], [start + 0.6, 1, springy])
      return [
        `row${level}`,
        {
          y: (1 - way) * (70 - rowAt(level)),
          scale: 0.8 + 0.2 * Math.min(way, 1),
          x: 3 * wave(sway, 1, level * 0.2),
          alpha: Math.min(way * 3, 1),
        },
      ]
    }),
  )
}

const withMarks = (moves: Record<string, Move>): Record<string, Move> => ({
  ...moves,
  ...Object.fromEntries(
    levels.flatMap(level => {
      const { alpha } = moves[`row${level}`] ?? {}
      return [`lv${level}_xuan`, `zhishijiantou${level}`].map(name => [name, { alpha }])
    }),
  ),
})

/** The sign of the island home that folds out into all five levels; the app hides what belongs to the other levels. */
export const levelSwitcher = effect({
  path: 'assets/kiv/spine/switch_level/lv_qiehuan',
  width,
  height: top + levels.length * rowHeight,
  parts,
  skins: Object.fromEntries(levels.map(level => [`lv${level}`, {}])),
  animations: {
    idle: { seconds: 3, moves: t => ({ ...withMarks(opened(0)), sign: { angle: 1.2 * wave(t) } }) },
    in: { seconds: 0.8, moves: t => withMarks(opened(through(t, [0, 0], [1, 1, slowing]))) },
    in_idle: { seconds: 3, moves: t => withMarks(opened(1, t)) },
    out: { seconds: 0.5, moves: t => withMarks(opened(through(t, [0, 1], [1, 0, soft]))) },
  },
})
