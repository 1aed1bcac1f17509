import { disc, gem, jetty, plank, riverside, shield, sign } from '../art'
import {
  backButton,
  backdrop,
  box,
  drawn,
  frame,
  left,
  leftOf,
  middle,
  type Picture,
  panel,
  right,
  roundButton,
  row,
  screen,
  text,
  titleBoard,
} from '../kit'

const mark = (path: string, svg: string): Picture => ({
  path: `assets/x/images/${path}.png`,
  width: 96,
  height: 96,
  svg,
})

/** What a day of the calendar has brought. */
const marks = [
  mark(
    'image_done_x80',
    disc(48, 48, 46, '#5A9E2B') + disc(48, 46, 44, '#7ABA3C') + sign('check', 48, 46, 74, '#FFFDF7'),
  ),
  mark('figmas/image_hudun_1', shield(48, 48, 88)),
  mark('cameo_image', gem(48, 48, 92)),
]

const sheet = { x: 1018, y: 196, width: 1130, height: 1000 }
const card = { x: -280, y: 404, width: 560, height: 660 }

/** A month of learning days, and the friend who comes together piece by piece. */
export const continuousLearningDetails = screen(
  'continuousLearningDetails',
  {
    background: backdrop('challenge', width => riverside(width, 'summer', 900) + jetty(width, 1010)),
    pictures: marks,
  },
  [
    leftOf(
      1206,
      1200,
      panel(card, [frame({ name: 'comp_card', x: 40, y: 40, width: 480, height: 580 })]),
      frame({ name: 'comp_progress', x: -210, y: 232, width: 420, height: 140 }, [
        drawn(
          'img_challenge_plank',
          { x: 0, y: 0, width: 420, height: 140 },
          plank({ x: 0, y: 0, width: 420, height: 140 }),
        ),
        row({ x: 0, y: 8, width: 420, height: 110, along: 'middle', gap: 8 }, [
          text('12', {
            name: 'continueDays',
            width: 180,
            hug: true,
            family: 'Lilita One',
            style: '大标题_粗',
            scale: 1.8,
            color: 'yellow',
            rim: 'brown',
          }),
          text('/', { hug: true, family: 'Lilita One', style: '大标题_粗', color: 'label' }),
          text('30', {
            name: 'targetDays',
            width: 120,
            hug: true,
            family: 'Lilita One',
            style: '大标题_粗',
            color: 'label',
          }),
        ]),
      ]),
      frame({ name: 'comp_hd', x: 150, y: 350, width: 170, height: 170 }, [
        drawn('img_challenge_shield', { x: 0, y: 0, width: 160, height: 170 }, shield(80, 82, 150)),
        frame({ name: 'shield_count', x: 84, y: 108, width: 86, height: 56 }, [
          box({ x: 0, y: 0, width: 86, height: 56, radius: 18, fill: 'brown' }),
          text('x2', {
            name: 'shields',
            x: 43,
            y: 27,
            width: 80,
            align: 'middle',
            style: '超小号文字_粗',
            color: 'label',
          }),
        ]),
      ]),
    ),
    right(
      panel(sheet, [
        roundButton('back', 110, 96, { name: 'previous' }),
        text('2026-6', { name: 'date', x: 565, y: 96, width: 500, align: 'middle', style: '大标题_粗' }),
        roundButton('forward', 1020, 96, { name: 'next' }),
        frame({ name: 'comp_date', x: 34, y: 172, width: 1062, height: 750 }),
      ]),
    ),
    middle(titleBoard('7天连学挑战', { name: 'title' })),
    left(backButton('btn_back')),
  ],
)
