import {
  type Box,
  cloud,
  farBank,
  floating,
  jettyIn,
  nearBank,
  place,
  reedsIn,
  type Season,
  type Svg,
  sun,
} from '../../art'
import { art, backdrop, canvas, image, living, outOfFocus, pictureOf, widest } from '../../kit'

/** The upper edge of the jetty. */
export const deck = 812

/** The width of the widest canvas, seen from the usual one. */
const whole = { x: (canvas.width - widest) / 2, width: widest }

/** The river's season for each band of levels. The far bank is out of focus, the near one sharp. */
const rivers = { jqqm: 'spring', jqyj: 'summer', jqrj: 'autumn', jqsj: 'winter' } as const
export const farSide = (name: keyof typeof rivers) =>
  outOfFocus(backdrop(name, width => farBank(width, rivers[name], 830, false)))
export const names = ['jqqm', 'jqyj', 'jqrj', 'jqsj'] as const

/** A part of the river that the code exchanges with the season. */
function dressed<const Name extends string>(name: Name, part: Box, draw: (season: Season) => Svg) {
  const pictures = names.map(code => ({
    path: `assets/x/images/figmas/img_${name}_${code}.png`,
    ...pictureOf(part, draw(rivers[code])),
  }))
  return { pictures, node: image(`img_${name}_jqqm`, part) }
}

export const bank = dressed('bank', { ...whole, y: 420, height: 822 }, season =>
  place(whole.x, 0, nearBank(widest, season)),
)
export const planks = dressed('jetty', { ...whole, y: deck - 12, height: 192 }, season =>
  place(whole.x, 0, jettyIn(season, widest, deck)),
)
export const reedsLeft = dressed('reeds_left', { x: 0, y: 980, width: 110, height: 262 }, season =>
  reedsIn(season, 30, 1250, 250),
)
export const reedsRight = dressed('reeds_right', { x: 2118, y: 1020, width: 90, height: 222 }, season =>
  reedsIn(season, 2178, 1250, 210),
)
/** The lily pad, or what floats in its place in other seasons. */
export const padPart = { x: 0, y: 80, width: 220, height: 92 }
export const drawnPad = (season: Season) => floating(season, 110, 120, 200)
export const pad = dressed('pad', padPart, drawnPad)

/** Sun and clouds, which are sharp before the hills that are out of focus. The clouds drift. */
export function sky() {
  const one = (name: 'far' | 'near' | 'low', x: number, y: number, size: number) =>
    living(
      'drifts',
      art(
        `img_cloud_${name}` as const,
        { x: x - size * 0.52, y: y - size * 0.48, width: size * 1.04, height: size * 0.5 },
        cloud(x, y, size),
      ),
    )
  return [
    art('img_sun', { x: 1400, y: 0, width: 380, height: 380 }, sun(1590, 190, 70)),
    one('far', 600, 190, 230),
    one('near', 1640, 190, 260),
    one('low', 2330, 300, 300),
  ]
}
