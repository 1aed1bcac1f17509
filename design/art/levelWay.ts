import { picture } from './pictures'
import { bush, cloud, flower, grass, hillTree, pineTree, ridge, roundTree, scatter, sky, sun } from './scenery'
import { place, type Svg, stroke } from './svg'

/** What stands far off beside the way, from the beginners' meadow to the castle. */
const landmarks = [
  ['circus-tent', 300],
  ['sunflower', 190],
  ['house-with-garden', 280],
  ['school', 330],
  ['ferris-wheel', 360],
  ['fountain', 240],
  ['tent', 250],
  ['houses', 330],
  ['hut', 280],
  ['castle', 420],
] as const

/** One long summer land, cut into pictures that lie side by side. The way before it has the ground from 880 on. */
export function levelLand(width: number): Svg {
  const far = ridge(width, 560, { rise: 64, length: 1500, shift: 400, fill: '#BFE0C6' })
  const middle = ridge(width, 690, { rise: 50, length: 1150, shift: 90, fill: '#A4D28A' })
  const near = ridge(width, 850, { rise: 26, length: 1500, shift: 640, fill: '#8CC65A' })
  const next = scatter(11)
  const along = (count: number, draw: (x: number, index: number) => Svg) =>
    Array.from({ length: count }, (_, index) => draw(((index + 0.2 + 0.6 * next()) / count) * width, index)).join('')
  return (
    sky(width, '#A9DDEC', '#FDF4DA', 'levels') +
    sun(1500, 220, 78) +
    along(15, (x, index) => cloud(x, 190 + (index % 3) * 54, 210 + (index % 4) * 44, '#FFFFFF', 0.82)) +
    picture('balloon', width * 0.62, 300, 150) +
    far.svg +
    middle.svg +
    along(28, (x, index) => hillTree(middle, x, index, 130 + (index % 4) * 22)) +
    landmarks
      .map(([name, size], index) => {
        const x = ((index + 0.5) / landmarks.length) * width
        return picture(name, x, near.ground(x) + 24 - size / 2, size)
      })
      .join('') +
    near.svg +
    // Trees and bushes stand between the landmarks.
    Array.from({ length: landmarks.length + 1 }, (_, index) => {
      const x = (index / landmarks.length) * width
      return index % 3 === 1 ? bush(x, 912, 240) : (index % 3 ? pineTree : roundTree)(x, 902, 330 + (index % 4) * 36)
    }).join('') +
    along(110, (x, index) => {
      const y = 940 + next() * 270
      return index % 2
        ? flower(x, y, 44 + (index % 20), index % 4 === 1 ? '#FFFDF2' : '#FBD0B5')
        : grass(x, y, 40, '#6FAE3D')
    })
  )
}

export interface Stop {
  x: number
  y: number
}

/** The way from stop to stop, and on to both ends. */
export function levelPath(stops: readonly Stop[], width: number): Svg {
  const ends = [{ x: -200, y: 1060 }, ...stops, { x: width + 200, y: 930 }]
  const line = ends
    .slice(1)
    .map(({ x, y }, index) => {
      const before = ends[index] ?? { x, y }
      const half = (x - before.x) / 2
      return `C${before.x + half} ${before.y} ${x - half} ${y} ${x} ${y}`
    })
    .join(' ')
  const way = (color: string) => stroke(`M-200 1060 ${line}`, color, 92)
  return place(0, 12, way('#D9B06C')) + way('#F3D9A0')
}
