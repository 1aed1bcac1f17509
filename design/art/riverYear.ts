import { jetty, lilyPad, reeds, scatter } from './scenery'
import { block, disc, oval, place, type Svg, shape, stroke } from './svg'
import { canvasHeight } from './tokens'

/** The season of the river, one for each band of levels. Trees change with it, and all that is on and beside the water. */
export type Season = 'spring' | 'summer' | 'autumn' | 'winter'

const petal = (index: number): Svg =>
  shape('M0 -13 Q20 -17 23 0 Q11 14 -6 11 Q-20 3 0 -13 Z', index % 3 ? '#F9D2CB' : '#F3B0AF')

const leafColors = { face: ['#D9722F', '#E8B24A', '#C4553A'], rib: ['#B4562A', '#C08A2E', '#9A3D28'] }

const leaf = (index: number): Svg =>
  shape('M-22 6 Q-16 -14 6 -13 Q20 -12 25 -3 Q12 13 -6 12 Q-16 12 -22 6 Z', leafColors.face[index % 3] ?? '') +
  stroke('M-27 9 L16 -3', leafColors.rib[index % 3] ?? '', 3)

/** An ice floe; its middle is the middle of its upper side. */
const floe = (width: number): Svg =>
  place(
    0,
    0,
    oval(4, 22, 112, 30, '#2F7F9B', 0.24) +
      shape('M-106 2 L-60 -24 L34 -29 L92 -14 L108 6 V18 L74 38 L-26 43 L-88 30 L-106 14 Z', '#A9D3E4') +
      shape('M-106 2 L-60 -24 L34 -29 L92 -14 L108 6 L74 25 L-26 30 L-88 17 Z', '#F2FAFC') +
      stroke('M-58 -8 L-8 -16 M30 12 L58 6', '#CDE7F0', 6),
    { scale: width / 216 },
  )

/** What the season has left on the water. It keeps away from the shore, where the jetty throws its shadow. */
export function onWater(season: Season, width: number, from: number): Svg {
  if (season === 'summer') return ''
  const next = scatter(23)
  const things = Math.round(width / (season === 'winter' ? 260 : 110))
  return Array.from({ length: things }, (_, index) => {
    const near = next()
    const x = next() * width
    const y = from + near * (canvasHeight - 20 - from)
    const scale = 0.7 + near * 0.5
    if (season === 'winter') return place(x, y, floe(70 + next() * 70), { scale })
    return place(x, y, season === 'spring' ? petal(index) : leaf(index), { scale, turn: next() * 50 - 25 })
  }).join('')
}

/** Something to stand on that floats: x, y is the middle of its upper side. */
export function floating(season: Season, x: number, y: number, width: number): Svg {
  if (season === 'winter') return place(x, y, floe(width))
  if (season === 'autumn') return lilyPad(x, y, width, ['#8A6A24', '#C79A3C', '#E0BC63'])
  if (season === 'summer') return lilyPad(x, y, width)
  const petals = [-52, -26, 0, 26, 52].map(turn => place(0, 0, oval(0, -15, 8, 16, '#FBD3D6'), { turn })).join('')
  return (
    lilyPad(x, y, width, ['#4C9436', '#83C255', '#A9D97C']) +
    place(x + width * 0.37, y + 4, petals + disc(0, -4, 7, '#F7C04A'), { scale: width / 216 })
  )
}

export function reedsIn(season: Season, x: number, y: number, height: number): Svg {
  if (season === 'autumn') return reeds(x, y, height, { stalk: '#A9812F', blade: '#CBA04A' })
  if (season === 'winter') return reeds(x, y, height, { stalk: '#A08A5E', blade: '#E3EEF0' })
  return season === 'spring' ? reeds(x, y, height, { stalk: '#69A338', blade: '#8CC65A' }) : reeds(x, y, height)
}

/** The jetty with what has fallen on it. */
export function jettyIn(season: Season, width: number, y: number): Svg {
  const next = scatter(5)
  if (season === 'winter') return jetty(width, y) + snow(width, y, next)
  const fallen = season === 'summer' ? 0 : Math.round(width / 150)
  return (
    jetty(width, y) +
    Array.from({ length: fallen }, (_, index) =>
      place(next() * width, y + 16 + next() * 58, season === 'spring' ? petal(index) : leaf(index), {
        scale: 0.8,
        turn: next() * 60 - 30,
      }),
    ).join('')
  )
}

/** Snow on the jetty: thick at the far edge and on the beam, while the planks in between are swept. */
function snow(width: number, y: number, next: () => number): Svg {
  const heap = (top: number, deep: number, length: number, fill: string) => {
    let path = `M0 ${top} H${width} V${top + deep}`
    for (let x = width; x > 0; ) {
      const step = length * (0.6 + next() * 0.8)
      path += ` Q${x - step / 2} ${top + deep * (1.2 + next() * 0.9)} ${x - step} ${top + deep * (0.7 + next() * 0.4)}`
      x -= step
    }
    return shape(`${path} Z`, fill)
  }
  return (
    heap(y - 4, 19, 190, '#D3E6EE') +
    heap(y - 8, 16, 190, '#FBFEFE') +
    heap(y + 80, 13, 130, '#F4FAFB') +
    block({ x: 0, y: y + 78, width, height: 6 }, '#FBFEFE')
  )
}
