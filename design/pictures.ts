import { covers, lock, picture, riverside, roundButton, type Season, type StarFill, type Svg, star } from './art'
import { type Picture, widest } from './kit'

const figma = (name: string, width: number, height: number, svg: Svg): Picture => ({
  path: `assets/x/images/figmas/${name}.png`,
  width,
  height,
  svg,
})

/** What stands behind a whole page. Its sides are only seen on long displays. */
const background = (name: string, draw: (width: number) => Svg): Picture => ({
  path: `assets/x/images/bg/${name}.webp`,
  width: widest,
  height: 1242,
  svg: draw(widest),
})

/** What a toast is about, for those who can't read yet. */
const toast = (name: string, thing: string): Picture => ({
  path: `assets/x/images/toasts/${name}.png`,
  width: 96,
  height: 96,
  svg: picture(thing, 48, 48, 96),
})

const river = (name: string, season: Season) => background(name, width => riverside(width, season))
const starPicture = (name: string, fill: StarFill) => figma(name, 72, 72, star(36, 35, 64, fill))

/** What the app asks for by path, whichever layout shows it. */
export const pictures: readonly Picture[] = [
  figma('btn_back', 150, 150, roundButton('back', 75, 75)),
  figma('btn_jbqh_l', 132, 132, roundButton('back', 66, 66)),
  figma('btn_jbqh_r', 132, 132, roundButton('forward', 66, 66)),

  toast('notice', 'bell'),
  toast('networkLost', 'broken-chain'),
  toast('networkBack', 'link'),

  // One season for each band of levels.
  river('jqqm', 'spring'),
  river('jqyj', 'summer'),
  river('jqrj', 'autumn'),
  river('jqsj', 'winter'),

  starPicture('img_star1', 'full'),
  starPicture('img_star2', 'empty'),
  starPicture('img_star3', 'empty'),
  starPicture('img_star4', 'half'),
  // Stands where a cover is still on its way.
  figma('img_boy', 432, 324, covers.kite(432, 324)),
  figma('img_lock', 150, 150, lock(75, 75, 150)),
]
