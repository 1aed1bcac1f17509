import { block, colors, picture, portrait, type Svg } from '..'
import { table } from './parts'

const hat = (x: number, y: number, size: number) => picture('billed-cap', x, y, size)

/** Cards that only one story needs: where its hat is, for questions with pictures as answers, and a boot to stand in. */
export const hatCards: Record<string, () => Svg> = {
  'hat-on-moq': () => portrait('moq', 480) + hat(238, 100, 250),
  'hat-in-box': () =>
    block({ x: 76, y: 170, width: 328, height: 140 }, colors.woodDark, 12) +
    hat(240, 170, 250) +
    block({ x: 64, y: 240, width: 352, height: 200 }, colors.wood, 16) +
    block({ x: 64, y: 240, width: 352, height: 30 }, colors.woodLight, 12),
  'hat-on-chair': () => picture('chair', 240, 260, 420) + hat(236, 190, 190),
  // The boot is off the middle, so that whoever is in it looks out in the middle.
  'big-boot': () => picture('hiking-boot', 300, 250, 400),
  'hat-under-bed': () => table(20, 200, 440, 440) + picture('bed', 240, 130, 300) + hat(240, 350, 180),
}
