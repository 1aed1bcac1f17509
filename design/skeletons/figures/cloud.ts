import { disc, place, type Svg } from '../../art'
import { motions } from '../../characters/motions'
import { drawPose } from '../../characters/pose'
import { characters } from '../../characters/rig'
import type { Drawing, Figure, FigurePose } from '../kit/figure'
import { slowing, soft, speeding, springy, through, wave } from '../kit/tween'

/** The size of the narrowest screen, for which the clouds are drawn; they reach far enough for the widest. */
const frame = { x: 0, y: 0, width: 1656, height: 1242 }
const middle = frame.width / 2
const furthest = 1500

/**
 * The layers of clouds, from back to front. The nearer a layer, the less far it comes in, so that the middle stays free
 * for words. Each puff has how far it reaches over the edge, its height, and its size.
 */
const layers = [
  {
    name: 'far',
    colour: '#9fd6e6',
    light: '#b4e0ec',
    edge: 80,
    puffs: [
      [-30, 40, 190],
      [40, 330, 150],
      [-20, 560, 210],
      [60, 840, 160],
      [-10, 1090, 230],
      [40, 1400, 170],
    ],
  },
  {
    name: 'middle',
    colour: '#c3e7f0',
    light: '#d8f0f6',
    edge: -250,
    puffs: [
      [-40, -290, 190],
      [30, -20, 230],
      [-60, 260, 170],
      [50, 480, 190],
      [-50, 720, 150],
      [70, 940, 240],
      [-20, 1230, 190],
    ],
  },
  {
    name: 'near',
    colour: '#e6f5f7',
    light: '#fdfefc',
    edge: -540,
    puffs: [
      [-20, 110, 210],
      [-90, 400, 160],
      [20, 600, 170],
      [-70, 860, 190],
      [50, 1130, 260],
      [-60, 1420, 180],
    ],
  },
] as const

/** The edge of a layer: a heap of shaded puffs with lighter ones on top. */
function puffs({ edge, colour, light, puffs: places }: (typeof layers)[number]): Svg {
  const heap = (fill: string, dx: number, dy: number, less: number) =>
    places.map(([x, y, size]) => disc(middle + edge + x - 60 + dx, y + dy, size - less, fill)).join('')
  return heap(colour, 0, 0, 0) + heap(light, -18, -20, 16)
}

function bank(layer: (typeof layers)[number]): Record<'body' | 'edge', Drawing> {
  const left = middle - furthest
  return {
    body: {
      plain: layer.light,
      box: { x: left, y: -300, width: middle + layer.edge - 70 - left, height: frame.height + 600 },
    },
    edge: puffs(layer),
  }
}

const sides = ['left', 'right'] as const
/** How much higher each layer lies on the right, so that the sides don't mirror each other. */
const unlike = [-130, 140, -150]
const traveller = place(middle, 850, place(-500, -1200, drawPose(characters.moqWitch, motions.fly!.pose(0.1))), {
  scale: 0.68,
})

/**
 * The pose of all clouds. `closed` tells for each layer how far it has come in, from 0 to 1; `drift` moves the closed
 * clouds a little.
 */
function clouds(
  closed: (layer: number) => number,
  drift: number,
  flight: { x: number; y: number; alpha: number },
): FigurePose {
  return {
    bones: {
      ...Object.fromEntries(
        layers.flatMap(({ name }, layer) =>
          sides.map(side => {
            const out = (1 - closed(layer)) * (furthest + 260)
            const sway = wave(drift, 1, layer * 0.3) * (10 + layer * 8)
            return [
              `${side} ${name}`,
              {
                x: (side === 'left' ? -1 : 1) * (out + 16 + sway),
                y: wave(drift, 1, layer * 0.2 + 0.25) * 9 + (side === 'left' ? 0 : unlike[layer]!),
                scaleX: side === 'left' ? 1 : -1,
              },
            ]
          }),
        ),
      ),
      traveller: { x: flight.x, y: flight.y + wave(drift, 2) * 14, angle: wave(drift, 2, 0.2) * 2.5 },
    },
    alpha: { traveller: flight.alpha },
  }
}

/** The clouds that cover the screen while the app goes from one place to another. */
export const cloud: Figure = {
  path: 'assets/kiv/spine/cloud/skeleton',
  origin: [middle, frame.height / 2],
  frame,
  detail: 0.6,
  bones: {
    root: { pivot: [middle, frame.height / 2] },
    ...Object.fromEntries(
      layers.flatMap(({ name }) =>
        sides.map(side => [`${side} ${name}`, { parent: 'root', pivot: [middle, frame.height / 2] as const }]),
      ),
    ),
    traveller: { parent: 'root', pivot: [middle, 560] },
  },
  slots: [
    ...layers.flatMap(({ name }) =>
      sides.flatMap(side => [
        { name: `${side} ${name} body`, bone: `${side} ${name}` },
        { name: `${side} ${name} edge`, bone: `${side} ${name}` },
      ]),
    ),
    { name: 'traveller', bone: 'traveller' },
  ],
  skins: {
    default: {
      ...Object.fromEntries(
        layers.flatMap(layer => {
          const { body, edge } = bank(layer)
          return sides.flatMap(side => [
            [`${side} ${layer.name} body`, body],
            [`${side} ${layer.name} edge`, edge],
          ])
        }),
      ),
      traveller,
    },
  },
  animations: {
    // Both animations are short, as the clouds are only in the way when the next page is ready: at the app's tempo they
    // take half a second.
    in: {
      seconds: 0.72,
      pose: t =>
        clouds(layer => through(t, [layer * 0.12, 0], [0.66 + layer * 0.14, 1, slowing]), 0, {
          x: through(t, [0.3, -420], [1, 0, springy]),
          y: 0,
          alpha: through(t, [0.3, 0], [0.5, 1]),
        }),
    },
    stand: { seconds: 2, pose: t => clouds(() => 1, t, { x: 0, y: 0, alpha: 1 }) },
    out: {
      seconds: 0.78,
      pose: t =>
        clouds(layer => through(t, [0.26 - layer * 0.12, 1], [1 - layer * 0.1, 0, speeding]), 0, {
          x: through(t, [0, 0], [0.5, 620, speeding]),
          y: through(t, [0, 0], [0.5, -160, soft]),
          alpha: through(t, [0.25, 1], [0.5, 0]),
        }),
    },
  },
}
