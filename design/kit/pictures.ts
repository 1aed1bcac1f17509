import { brokenJetty, canvasHeight, celebration, jetty, meadow, place, riverside, type Svg, themes } from '../art'
import type { Picture } from './nodes'
import { canvas, widest } from './tokens'

/** A picture that the code puts into a node in place of another, by this name. */
export const spare = (name: string, width: number, height: number, svg: Svg): Picture => ({
  path: `assets/x/images/figmas/${name}.png`,
  width,
  height,
  svg,
})

/** What stands behind a whole page. Its sides are only seen on long displays. */
export interface Backdrop {
  name: string
  /** How the engine knows it; by its name, unless told otherwise. */
  fill?: string
  picture: Picture
}

export const backdrop = (name: string, draw: (width: number) => Svg): Backdrop => ({
  name,
  picture: { path: `assets/x/images/bg/${name}.webp`, width: widest, height: canvasHeight, svg: draw(widest) },
})

/** Drawn so, no tablet has to blur it. Nobody misses the pixels: a quarter of them to each side do. */
export function outOfFocus({ name, picture }: Backdrop): Backdrop {
  const [width, height] = [picture.width / 4, Math.round(picture.height / 4)]
  const small = place(0, 0, picture.svg, { scale: 0.25 })
  const blur = '<filter id="blur" x="0" y="0" width="1" height="1"><feGaussianBlur stdDeviation="1.25"/></filter>'
  // Its edges would be see-through, were it not for the sharp one below.
  return { name, picture: { ...picture, width, height, svg: `${small}${blur}<g filter="url(#blur)">${small}</g>` } }
}

const overJetty = (season: 'summer' | 'autumn', planks: (width: number, y: number) => Svg) => (width: number) =>
  riverside(width, season, 918) + planks(width, 900)

/** Out of focus, half of its pixels do. */
const wallpaper = (name: string, draw: (width: number) => Svg): Picture => ({
  path: `assets/x/images/bg-${name}.webp`,
  width: canvas.width / 2,
  height: canvas.height / 2,
  svg: place(0, 0, draw(canvas.width), { scale: 0.5 }),
})

/** They stand in for the server's, which may be out of reach. */
export const wallpapers = Object.entries(themes).map(([name, { draw }]) => wallpaper(name, draw))

/** The wallpaper that the child has chosen, out of focus. */
export const childsTheme: Backdrop = {
  name: 'wallpaper',
  fill: 'bgcolor/brown',
  picture: wallpaper('brown', themes.Magic_Library.draw),
}

/** Those of many pages, for their `background`. A page of its own kind brings its own. */
export const backdrops = {
  meadow: backdrop('meadow', meadow),
  celebration: backdrop('celebration', celebration),
  jetty: backdrop('jetty', overJetty('summer', jetty)),
  jettyAutumn: backdrop('jettyAutumn', overJetty('autumn', jetty)),
  jettyBroken: backdrop('jettyBroken', overJetty('summer', brokenJetty)),
}
