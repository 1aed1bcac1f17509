import { block, colors, disc, oval, place, type Svg, shape, stroke } from '../art'
import { box, component, drawn, frame, roundButton } from '../kit'

const size = { width: 400, height: 330 } as const
const foot = { x: 236, y: 316 }
const screen = { x: foot.x - 125, y: foot.y - 207, width: 250, height: 156 }

/** The small television on the home page during a broadcast, with its red lamp lit. The code sets the picture. */
export const liveEntry = component('liveEntry', size, [
  drawn(
    'img_live_shelf',
    { x: 60, y: foot.y - 6, width: 340, height: 20 },
    block({ x: 60, y: foot.y - 6, width: 340, height: 20 }, colors.woodDark, 10) +
      block({ x: 60, y: foot.y - 6, width: 340, height: 14 }, colors.wood, 7),
  ),
  frame({ name: 'watch', x: foot.x - 150, y: 0, width: 300, height: size.height }, [
    drawn(
      'img_small_television',
      { x: 0, y: 0, width: 300, height: size.height },
      place(150, foot.y, television(), { scale: 0.5 }),
    ),
    frame({ x: screen.x - foot.x + 150, y: screen.y, width: 250, height: 156 }, [
      box({ width: 250, height: 156, radius: 17, fill: 'cream' }),
      frame({ name: 'scene', x: 0, y: 0, width: 250, height: 156 }),
    ]),
    drawn('img_live_lamp', { x: 220, y: screen.y + 2, width: 50, height: 50 }, lamp(245, screen.y + 27)),
  ]),
  roundButton('close', 70, 70, { name: 'close' }),
])

/** A television 600 wide, with the middle of its feet at 0, 0. */
function television(): Svg {
  const top = -462
  return (
    oval(0, 0, 270, 18, '#3B1F12', 0.28) +
    stroke(`M-20 ${top + 10} L-120 ${top - 96} M20 ${top + 10} L120 ${top - 96}`, '#5B2B19', 14) +
    disc(-120, top - 96, 18, colors.yellow) +
    disc(120, top - 96, 18, colors.yellow) +
    shape('M-210 -60 H-150 L-172 0 H-200 Z M210 -60 H150 L172 0 H200 Z', colors.brown) +
    block({ x: -300, y: top + 14, width: 600, height: 402 }, colors.brown, 66) +
    block({ x: -300, y: top, width: 600, height: 400 }, colors.wood, 66) +
    stroke(`M-226 ${top + 14} H226`, colors.woodLight, 10) +
    block({ x: -268, y: top + 30, width: 536, height: 348 }, '#F3DDB2', 48)
  )
}

/** The red lamp of a live broadcast. */
function lamp(x: number, y: number): Svg {
  return disc(x, y, 25, colors.red, 0.3) + disc(x, y, 18, '#FFFFFF') + disc(x, y, 13, colors.red)
}
