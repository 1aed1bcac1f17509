import { actor, block, colors, disc, gem, place, type Svg, shape, star, stroke } from '../art'
import { button, drawn, frame, middle, screen, text } from '../kit'

const x = 1104
const floor = 930
const rays = Array.from({ length: 12 }, (_, index) =>
  place(x, 560, shape('M0 0 L-110 -1500 H110 Z', '#FFE39A', 0.13), { turn: index * 30 }),
).join('')
const heap = (thing: typeof gem): Svg =>
  Array.from({ length: 9 }, (_, index) =>
    thing(-190 + (index % 5) * 95 + (index > 4 ? 48 : 0), index > 4 ? -300 : -236, 118),
  ).join('')
const chest =
  block({ x: -300, y: -196, width: 600, height: 200 }, '#7E4A25', 40) +
  block({ x: -300, y: -196, width: 600, height: 184 }, colors.wood, 40) +
  stroke('M-250 -178 H250', colors.woodLight, 10) +
  [-210, 210].map(at => block({ x: at - 22, y: -196, width: 44, height: 184 }, colors.yellow)).join('') +
  block({ x: -52, y: -216, width: 104, height: 108 }, colors.amber, 26) +
  disc(0, -170, 17, colors.text) +
  stroke('M0 -166 V-138', colors.text, 13)

const stars = [
  [-620, 250, 96],
  [-470, 480, 60],
  [-400, 150, 56],
  [430, 190, 70],
  [620, 330, 100],
  [480, 560, 54],
] as const

const pile = <const Name extends string>(name: Name, thing: typeof gem) =>
  frame({ name, x: 790, y: 550, width: 628, height: 240 }, [
    drawn(`img_${name}`, { x: 0, y: 0, width: 628, height: 240 }, place(x - 790, floor - 550, heap(thing))),
  ])

/** What the parts of an adventure have brought: gems, experience, or both. */
export default screen('adventureReward', { fill: 'mask' }, [
  middle(
    drawn('img_reward_light', { x: 0, y: 0, width: 2208, height: 1242 }, rays + disc(x, 560, 470, '#FFE39A', 0.16)),
    drawn(
      'img_reward_stars',
      { x: 424, y: 90, width: 1360, height: 540 },
      stars.map(([from, y, size]) => star(x + from, y, size, 'full', from / 30)).join(''),
    ),
    drawn(
      'img_moq_at_chest',
      { x: 700, y: 80, width: 808, height: 700 },
      actor('moq', x, 770, 640, { motion: 'cheer', moment: 0.5 }),
    ),
    pile('gem_pile', gem),
    pile('star_pile', star),
    frame({ name: 'burst', x: x - 500, y: 130, width: 1000, height: 1000 }),
    drawn('img_treasure_chest', { x: 790, y: 550, width: 628, height: 400 }, place(x, floor, chest)),
    frame({ name: 'gems', x: 400, y: 780, width: 380, height: 140 }, [
      drawn('img_won_gem', { x: 0, y: 0, width: 140, height: 140 }, gem(70, 70, 130)),
      text('+10', { name: 'gem_count', x: 156, y: 70, width: 220, style: '大标题_粗', scale: 1.5, color: 'label' }),
    ]),
    frame({ name: 'experience', x: 1440, y: 780, width: 380, height: 140 }, [
      drawn('img_won_star', { x: 0, y: 0, width: 140, height: 140 }, star(70, 70, 130)),
      text('+30', {
        name: 'experience_count',
        x: 156,
        y: 70,
        width: 220,
        style: '大标题_粗',
        scale: 1.5,
        color: 'label',
      }),
    ]),
    button('太棒了', { name: 'done', x: 864, y: 1056, width: 480 }),
  ),
])
