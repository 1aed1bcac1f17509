import { actor } from './actors'
import { boat } from './boats'
import { picture } from './pictures'
import { cloud, ridge, ripples, sky, sun } from './scenery'
import { block, oval, place, type Svg, shape, stroke } from './svg'
import { canvasHeight, colors } from './tokens'

/** Sand with a meadow on it, 560 wide; what stands on it has its feet around 0, -10. */
export function islandGround(): Svg {
  return (
    oval(0, 34, 350, 66, '#FFFFFF', 0.25) +
    oval(0, 28, 314, 56, '#FFFFFF', 0.45) +
    shape(
      'M-286 4 Q-286 -40 -200 -48 Q-110 -76 0 -72 Q120 -78 206 -48 Q288 -38 286 4 Q230 64 0 70 Q-230 64 -286 4 Z',
      '#DDB06C',
    ) +
    shape(
      'M-286 -6 Q-286 -48 -200 -56 Q-110 -84 0 -80 Q120 -86 206 -56 Q288 -46 286 -6 Q230 46 0 52 Q-230 46 -286 -6 Z',
      '#F7DFA8',
    ) +
    shape('M-232 -30 Q-226 -66 -124 -76 Q0 -94 126 -76 Q228 -66 234 -30 Q160 14 0 18 Q-160 14 -232 -30 Z', '#7DBB4C') +
    shape('M-232 -38 Q-226 -74 -124 -84 Q0 -102 126 -84 Q228 -74 234 -38 Q160 2 0 6 Q-160 2 -232 -38 Z', '#97CF68')
  )
}

/** A word card that hangs from a branch. */
export const hangingCard = (x: number, y: number, rope: number, name: string, turn: number): Svg =>
  stroke(`M${x} ${y - rope} V${y}`, '#A9773F', 7) +
  place(
    x,
    y,
    block({ x: -48, y: 6, width: 96, height: 104 }, colors.tanLip, 22) +
      block({ x: -48, y: -2, width: 96, height: 102 }, colors.paper, 22) +
      picture(name, 0, 49, 70),
    { turn },
  )

/** The sea around the islands; clouds wait at both sides to close over it. */
export function sea(width: number): Svg {
  const shore = 400
  const far = ridge(width, shore - 20, { rise: 34, length: 900, shift: 260, fill: '#BCDFD8', bottom: shore + 10 })
  return (
    sky(width, '#A6DCEE', '#FFF4DC', 'sea') +
    sun(width * 0.74, 220, 74) +
    far.svg +
    block({ x: 0, y: shore, width, height: canvasHeight - shore }, '#62BED2') +
    block({ x: 0, y: shore, width, height: 60 }, '#7CCBDB') +
    ripples(width, shore + 80, 1236, '#93DAE4', 19) +
    cloud(width * 0.07, 330, 520) +
    cloud(width * 0.91, 300, 480) +
    cloud(width * 0.3, 190, 240, '#FFFFFF', 0.75)
  )
}

/** Moq in his boat, ready to sail wherever the child points. */
export const moqsBoat = (x: number, y: number): Svg =>
  boat(x, y, 0.67, actor('moq', 0, -15, 522, { motion: 'cheer', moment: 0.5 }))
