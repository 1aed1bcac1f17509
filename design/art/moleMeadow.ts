import { cloud, flower, grass, ridge, roundTree, scatter, sky, sun } from './scenery'
import { block, type Svg } from './svg'
import { canvasHeight } from './tokens'

/** A field seen from above the fence: holes have room from 400 down. */
export function moleMeadow(width: number): Svg {
  const far = ridge(width, 300, { rise: 34, length: 1300, shift: 400, fill: '#A9D594' })
  const next = scatter(29)
  const tufts = Array.from({ length: Math.round(width / 70) }, () => {
    const side = next() > 0.5 ? 1 - next() * 0.16 : next() * 0.16
    const y = 440 + next() * 780
    const isFlower = next() > 0.5
    const petal = next() > 0.5 ? '#FFFDF2' : '#FBD0B5'
    return { y, svg: isFlower ? flower(side * width, y, 66, petal) : grass(side * width, y, 56, '#6FAE3D') }
  }).sort((one, other) => one.y - other.y)
  return (
    sky(width, '#A9DDEC', '#EAF6E4', 'field') +
    sun(width * 0.68, 150, 56) +
    cloud(width * 0.2, 190, 240) +
    far.svg +
    [0.04, 0.13, 0.31, 0.7, 0.9, 0.97]
      .map((part, index) => roundTree(part * width, far.ground(part * width) + 60, 190 + (index % 3) * 40))
      .join('') +
    block({ x: 0, y: 350, width, height: canvasHeight }, '#93CB60') +
    [0, 1, 2].map(row => block({ x: 0, y: 470 + row * 290, width, height: 145 }, '#89C356')).join('') +
    tufts.map(({ svg }) => svg).join('')
  )
}
