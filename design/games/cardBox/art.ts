import { words } from '../../../backend/content'
import {
  actor,
  block,
  bunting,
  disc,
  oval,
  picture,
  place,
  room,
  roundButton,
  rug,
  type Svg,
  stroke,
  windowView,
} from '../../art'
import type { Drawing } from '../build'

const size = 2208

/** The texts that may be on the back of a card, for the game's fonts. */
export const cardLetters = words.map(({ zh, picture }) => (picture ? zh : '')).join('')

export const paw = place(
  0,
  0,
  oval(0, 16, 25, 21, '#B8753A') +
    [
      [-31, -2, -30],
      [-12, -22, -8],
      [12, -22, 8],
      [31, -2, 30],
    ]
      .map(([dx = 0, dy = 0, turn = 0]) => place(dx, dy, oval(0, 0, 10.5, 14, '#B8753A'), { turn }))
      .join(''),
)

const box: Svg =
  block({ x: 0, y: 16, width: 1700, height: 206 }, '#5B2B19', 34) +
  block({ x: 0, y: 2, width: 1700, height: 200 }, '#B8753A', 34) +
  stroke('M46 16 H1654', '#D2935A', 11) +
  stroke('M56 92 h220 M1420 70 h230 M440 140 h150', '#A9662F', 7) +
  disc(850, 106, 64, '#7E4A25') +
  disc(850, 100, 64, '#F3DDB2') +
  place(850, 102, paw, { scale: 0.9 })

export const moq = (motion: string, moment: number): Drawing => ({
  width: 640,
  height: 780,
  svg: actor('moq', 320, 760, 720, { motion, moment }),
})

/** A small room with a window; the cards stand in a box, and Moq listens. */
export const art: Record<string, Drawing> = {
  room: {
    width: size,
    height: 1242,
    svg:
      room(size, 930, { wall: '#CDE5DA', panel: '#B3D6C6', boards: '#DCA970' }) +
      windowView(size - 520, 250, 330, 380) +
      bunting(-30, -10, size / 2 - 190, 50) +
      bunting(size / 2 + 220, -10, size / 2 - 190, 50) +
      rug(size / 2, 1170, size * 0.9, '#7FB0A0') +
      picture('teddy-bear', size - 420, 930, 220),
  },
  box: { width: 1700, height: 224, svg: box },
  moq: moq('stand', 0),
  glad: moq('cheer', 0.5),
  back: { width: 132, height: 140, svg: roundButton('back', 66, 66) },
  speaker: { width: 210, height: 220, svg: roundButton('speaker', 105, 105, { size: 190, kind: 'main' }) },
  turn: { width: 140, height: 150, svg: roundButton('again', 70, 70) },
}
