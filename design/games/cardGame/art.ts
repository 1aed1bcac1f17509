import { block, bunting, picture, place, room, roundButton, rug, star } from '../../art'
import type { Drawing } from '../build'
import { moq, paw } from '../cardBox/art'

const size = 2208

/** A rug on the floor of Moq's room, and what covers the cards. */
export const art: Record<string, Drawing> = {
  room: {
    width: size,
    height: 1242,
    svg:
      room(size, 560, { wall: '#F6E3C4', panel: '#EFD2A6', boards: '#DCA970' }) +
      bunting(-30, -10, size / 2 - 190, 50) +
      bunting(size / 2 + 220, -10, size / 2 - 190, 50) +
      rug(size / 2 + 160, 960, size * 0.82, '#7FB0A0'),
  },
  covered: {
    width: 300,
    height: 400,
    svg:
      block({ x: 0, y: 0, width: 300, height: 400 }, '#74AD09', 40) +
      block({ x: 18, y: 18, width: 264, height: 364 }, '#8CC427', 28) +
      place(
        150,
        200,
        block({ x: -84, y: -84, width: 168, height: 168 }, '#F3DDB2', 84) + place(0, 8, paw, { scale: 1.3 }),
      ),
  },
  moq: moq('stand', 0),
  glad: moq('cheer', 0.5),
  star: { width: 200, height: 200, svg: star(100, 96, 180, 'full') },
  pale: { width: 200, height: 200, svg: star(100, 96, 180, 'empty') },
  cards: { width: 160, height: 160, svg: picture('joker', 80, 80, 156) },
  back: { width: 132, height: 140, svg: roundButton('back', 66, 66) },
}
