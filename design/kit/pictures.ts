import { brokenJetty, canvasHeight, celebration, jetty, meadow, place, riverside, type Svg, themes } from '../art'
import type { Picture } from './nodes'
import { canvas, widest } from './tokens'

/** A picture with this name, which the code can put into a node in place of another. */
export const spare = (name: string, width: number, height: number, svg: Svg): Picture => ({
  path: `assets/x/images/figmas/${name}.png`,
  width,
  height,
  svg,
})

/** The picture behind a whole page. Its sides are only seen on long displays. */
export interface Backdrop {
  name: string
  /** The name by which the layout engine knows the picture, where that isn't its own. */
  fill?: string
  picture: Picture
}

export const backdrop = (name: string, draw: (width: number) => Svg): Backdrop => ({
  name,
  picture: { path: `assets/x/images/bg/${name}.webp`, width: widest, height: canvasHeight, svg: draw(widest) },
})

/** A blurred backdrop, so that no tablet has to blur it. A quarter of the pixels to each side is enough for that. */
export function outOfFocus({ name, picture }: Backdrop): Backdrop {
  const width = picture.width / 4
  const height = Math.round(picture.height / 4)
  const small = place(0, 0, picture.svg, { scale: 0.25 })
  const blur = '<filter id="blur" x="0" y="0" width="1" height="1"><feGaussianBlur stdDeviation="1.25"/></filter>'
  // The sharp picture below keeps the blurred one's edges from being see-through.
  return { name, picture: { ...picture, width, height, svg: `${small}${blur}<g filter="url(#blur)">${small}</g>` } }
}

const overJetty = (season: 'summer' | 'autumn', planks: (width: number, y: number) => Svg) => (width: number) =>
  riverside(width, season, 918) + planks(width, 900)

/** A wallpaper, which is always out of focus, and so needs only half of the pixels to each side. */
const wallpaper = (name: string, draw: (width: number) => Svg): Picture => ({
  path: `assets/x/images/bg-${name}.webp`,
  width: canvas.width / 2,
  height: canvas.height / 2,
  svg: place(0, 0, draw(canvas.width), { scale: 0.5 }),
})

/** The wallpapers that come with the app, for when the server's can't be loaded. */
export const wallpapers = Object.entries(themes).map(([name, { draw }]) => wallpaper(name, draw))

/** The wallpaper that the child has chosen, out of focus. */
export const childsTheme: Backdrop = {
  name: 'wallpaper',
  fill: 'bgcolor/brown',
  picture: wallpaper('brown', themes.Magic_Library.draw),
}

/** The backdrops that several pages use, for their `background`. */
export const backdrops = {
  meadow: backdrop('meadow', meadow),
  celebration: backdrop('celebration', celebration),
  jetty: backdrop('jetty', overJetty('summer', jetty)),
  jettyAutumn: backdrop('jettyAutumn', overJetty('autumn', jetty)),
  jettyBroken: backdrop('jettyBroken', overJetty('summer', brokenJetty)),
}
