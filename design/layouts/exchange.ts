/*
 * Lays both stages of the exchange over each other in one panel: "won" covers the area of the
 * picture, the description and the buttons. Nothing is hidden here, so whoever shows the screen
 * must choose. The "behind" parts of Moq and the fox come before the panel and their paws after
 * it, which lets them hold its edge.
 */
import { picture, place, radius, star } from '../art'
import { button, drawn, frame, living, middle, overEdge, panel, screen, text, titlePlank, widest } from '../kit'

const paper = { x: 544, y: 300, width: 1120, height: 800 }
const moq = overEdge('moq', 742, paper.y, 410)
const fox = overEdge('fox', 1480, paper.y, 380, 'speakHappy', 'fox')

/**
 * Centred on the page of 2208; x becomes negative when widest is larger.
 */
const page = { x: (2208 - widest) / 2, y: 0, width: widest, height: 1242 }
const sheet = { x: 22, y: 30, width: paper.width - 44, height: paper.height - 66 }
/**
 * Distance from the middle, size and turn of each star.
 */
const things = [
  [-470, -170, 84, -14],
  [474, -210, 104, 16],
  [-452, 140, 64, 10],
  [462, 120, 76, -12],
] as const
/**
 * 538 and 367 are half of the sheet's 1076 by 734 and don't follow a change of paper. The first
 * star lands at 68, 197. The poppers mirror each other, as 1076 - 90 = 986.
 */
const company =
  things.map(([dx, dy, size, turn]) => star(538 + dx, 367 + dy, size, 'full', turn)).join('') +
  picture('party-popper', 90, 640, 130) +
  place(986, 640, picture('party-popper', 0, 0, 130), { mirrored: true })

/**
 * The dialog where gems, or a friend's puzzle, are exchanged: first with the price, then with the thing itself, larger
 * and without buttons.
 */
export default screen('exchange', { fill: 'mask' }, [
  middle(
    frame({ name: 'light', ...page }),
    moq.behind,
    fox.behind,
    panel(paper, [
      frame({ name: 'won', ...sheet }, [
        frame({ name: 'rays', ...sheet, x: 0, y: 0, radius: radius.panel - 12, clip: true }),
        living('floats', drawn('img_exchange_stars', { ...sheet, x: 0, y: 0 }, company)),
        frame({ name: 'card', x: 203, y: 76, width: 670, height: 590 }),
      ]),
      frame({ name: 'picture', x: 302, y: 90, width: 516, height: 340, radius: radius.picture, clip: true }),
      text('兑换该商品需要消耗300宝石', {
        name: 'description',
        x: 560,
        y: 500,
        width: 980,
        align: 'middle',
        style: '中号文字',
      }),
      button('再想想', { name: 'leftbutton', x: 116, y: 590, width: 420, kind: 'second' }),
      button('立即兑换', { name: 'rightbutton', x: 584, y: 590, width: 420 }),
      button('知道了', { name: 'understood', x: 320, y: 590, width: 480 }),
    ]),
    titlePlank('商品兑换', { name: 'title', middle: 1104, y: paper.y }),
    moq.paws,
    fox.paws,
  ),
])
