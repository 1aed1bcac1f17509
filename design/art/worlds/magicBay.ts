import { picture } from '../pictures'
import { cloud, ridge, ripples, scatter, sky } from '../scenery'
import { block, disc, oval, place, type Svg, shape, stroke } from '../svg'
import type { Color } from '../tokens'
import { along, walk, worldWidth } from './ground'

/** A witch's tower, its windows lit. */
const tower = (x: number, y: number, size: number): Svg =>
  place(
    x,
    y,
    shape('M-200 10 Q-170 -70 -90 -60 Q0 -110 100 -60 Q180 -60 200 10 Z', '#6C6098') +
      shape('M-62 -50 L-48 -300 H48 L62 -50 Z', '#A08FC0') +
      shape('M14 -50 L20 -300 H48 L62 -50 Z', '#8B7AB0') +
      shape(
        'M-84 -290 Q-40 -330 -20 -440 Q-14 -486 34 -476 Q14 -450 30 -410 Q44 -330 84 -290 Q0 -264 -84 -290 Z',
        '#6A4A9C',
      ) +
      stroke('M-74 -296 Q0 -274 74 -296', '#F7CF5E', 15) +
      block({ x: -18, y: -240, width: 36, height: 56 }, '#FFE39A', 18) +
      block({ x: -40, y: -140, width: 32, height: 46 }, '#FFE39A', 16) +
      disc(110, -100, 16, '#FFE39A', 0.8),
    { scale: size / 480 },
  )

/** A mushroom that glows in the dusk. */
const glowing = (x: number, y: number, size: number, cap: Color): Svg =>
  place(
    x,
    y,
    disc(0, -70, 120, '#FFF0C2', 0.16) +
      disc(0, -70, 84, '#FFF0C2', 0.18) +
      shape('M-22 4 Q-14 -50 -20 -76 H20 Q14 -50 22 4 Z', '#FBEBDC') +
      shape('M-92 -66 Q-84 -150 0 -156 Q84 -150 92 -66 Q0 -42 -92 -66 Z', cap) +
      disc(-40, -98, 15, '#FFF6DC') +
      disc(14, -124, 12, '#FFF6DC') +
      disc(48, -88, 16, '#FFF6DC'),
    { scale: size / 160 },
  )

const crystal = (x: number, y: number, size: number, color: Color, light: Color): Svg =>
  place(
    x,
    y,
    shape('M-20 4 L-52 -60 L-34 -92 L-8 -30 Z', color) +
      shape('M-26 4 L-28 -110 L0 -150 L28 -110 L26 4 Z', color) +
      shape('M-26 4 L-28 -110 L0 -150 L0 4 Z', light) +
      shape('M20 4 L44 -74 L64 -50 L40 4 Z', light),
    { scale: size / 150 },
  )

const twinkle = (x: number, y: number, size: number): Svg =>
  place(x, y, shape('M0 -50 Q6 -6 50 0 Q6 6 0 50 Q-6 6 -50 0 Q-6 -6 0 -50 Z', '#FFF3C4'), { scale: size / 100 })

export function magicBay(): Svg {
  const next = scatter(31)
  const hills = ridge(worldWidth, 520, { rise: 60, length: 1300, shift: 250, fill: '#8F86C2' })
  return (
    sky(worldWidth, '#6A68B4', '#F9C2B0', 'magic-bay') +
    Array.from({ length: 90 }, () =>
      disc(next() * worldWidth, next() * 420, 3 + next() * 4, '#FFF3C4', 0.4 + next() * 0.6),
    ).join('') +
    disc(1500, 250, 170, '#FFF0C8', 0.14) +
    disc(1500, 250, 104, '#FFF0C8') +
    disc(1468, 226, 18, '#F1DCA6') +
    disc(1532, 286, 26, '#F1DCA6') +
    along([500, 2240, 3100], (x, index) => cloud(x, 250 + index * 40, 300, '#F6D3DA', 0.55)) +
    hills.svg +
    block({ x: 0, y: 600, width: worldWidth, height: 300 }, '#6E8CC4') +
    block({ x: 0, y: 600, width: worldWidth, height: 50 }, '#6480B8') +
    ripples(worldWidth, 660, 830, '#A9C2E8', 5) +
    oval(1500, 690, 130, 16, '#FFF0C8', 0.5) +
    oval(1500, 740, 90, 12, '#FFF0C8', 0.4) +
    along([330, 1040, 2020, 2960, 3560], (x, index) => tower(x, 640 + (index % 2) * 20, 440 - (index % 2) * 90)) +
    along([760, 2380], x => picture('sailboat', x, 690, 130)) +
    along([160, 840, 1280, 1860, 2560, 3240], (x, index) => twinkle(x, 330 + (index % 3) * 90, 46 + (index % 2) * 24)) +
    walk({ near: '#5FA593', path: '#EBD3CF', front: '#559886' }) +
    along(
      [60, 690, 1370, 2050, 2730, 3430],
      (x, index) =>
        glowing(x, 898, 210 - (index % 2) * 50, index % 2 ? '#E07BA4' : '#8F6CC8') +
        glowing(x + 108, 912, 96, index % 2 ? '#8F6CC8' : '#E9A13B'),
    ) +
    along([400, 1120, 1800, 2470, 3160], (x, index) =>
      crystal(x, 906, 130, index % 2 ? '#6CBFD8' : '#B08BE0', index % 2 ? '#A9E4EE' : '#D3BCF3'),
    )
  )
}
