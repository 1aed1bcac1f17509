import { disc, oval, place, type Svg, shape, stroke } from './svg'
import { colors } from './tokens'

/** A drum to hit, 464 wide, its skin's middle at x, y. One that is `alone` has a mark where to hit it. */
export function drum(x: number, y: number, { alone = false, scale = 1 } = {}): Svg {
  const rim = (dx: number) => 6 + 74 * Math.sqrt(1 - (dx / 232) ** 2)
  const foot = (dx: number) => 150 + 46 * Math.sqrt(1 - (dx / 200) ** 2)
  const corners = Array.from({ length: 13 }, (_, index) => {
    const dx = (index - 6) * 36
    return index % 2 ? `${dx * 0.92} ${foot(dx * 0.88) - 16}` : `${dx} ${rim(dx) + 16}`
  })
  const body = 'M-224 0 Q-230 90 -196 150 Q-100 196 0 196 Q100 196 196 150 Q230 90 224 0 Z'
  return place(
    x,
    y,
    oval(0, 170, 290, 40, '#3B1F12', 0.35) +
      shape(body, '#D9502B') +
      shape('M-224 0 Q-230 90 -196 150 Q-160 170 -120 180 Q-150 90 -140 0 Z', '#B83E1E') +
      `<clipPath id="drum"><path d="${body}"/></clipPath><g clip-path="url(#drum)">${stroke(`M${corners.join(' L')}`, colors.label, 11)}</g>` +
      oval(0, 6, 232, 74, '#94562A') +
      oval(0, -4, 232, 74, colors.woodLight) +
      oval(0, -6, 204, 60, '#FFF3DC') +
      (alone ? oval(0, -6, 96, 28, colors.orange) : ''),
    { scale },
  )
}

/** The count before a game: a gong on its stand, with room for a number. 660 wide, around x, y. */
export function gong(x: number, y: number): Svg {
  return place(
    x,
    y,
    [-1, 1]
      .map(
        side =>
          stroke(`M${side * 120} 140 L${side * 250} 440`, colors.woodDark, 52) +
          stroke(`M${side * 120 - 8} 140 L${side * 250 - 8} 436`, '#B9743A', 18),
      )
      .join('') +
      disc(0, 16, 290, colors.brown) +
      disc(0, 0, 290, colors.wood) +
      disc(0, 0, 246, '#E9CFA2') +
      disc(0, 6, 240, '#FFF3DC'),
  )
}
