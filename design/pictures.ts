import { roundButton } from './art'
import type { Picture } from './kit'

const figma = (name: string, width: number, height: number, svg: string): Picture => ({
  path: `assets/x/images/figmas/${name}.png`,
  width,
  height,
  svg,
})

/** What the app asks for by path, whichever layout shows it. */
export const pictures: readonly Picture[] = [figma('btn_back', 150, 150, roundButton('back', 75, 75))]
