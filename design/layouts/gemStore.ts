import {
  actor,
  block,
  disc,
  roundButton as drawnButton,
  lanternStage,
  lip,
  picture,
  place,
  plank,
  radius,
  type Svg,
  shield,
  shopCounter,
  shop as shopOf,
  star,
  stroke,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  before,
  between,
  box,
  childsTheme,
  circle,
  column,
  component,
  drawn,
  frame,
  left,
  leftOf,
  middle,
  overEdge,
  paperCard,
  right,
  ring,
  row,
  screen,
  signPicture,
  spare,
  stiff,
  stretching,
  text,
  titleBoard,
  wide,
} from '../kit'
import { awningOver, counter, price, purse, randomMode, shopFront } from './parts/shop'

const top = (title: string, width = 420) =>
  [middle(titleBoard(title, { width })), left(backButton('comp_btn_back'))] as const

const front = { y: 300, height: counter - 300, gap: 32, margin: 56 }
const department = (2208 - 2 * front.margin - 3 * front.gap) / 4
const view = { width: department - 48, height: 360 }
/** The picture in a card's window, wide enough for any screen. */
const scene = { x: 0, y: 0, width: 600, height: view.height }
const moq = overEdge('moq', 306, front.y, 330)

/** A quarter of the counter for one kind of product: what the child uses of it, and what it is for. */
function forSale<const Name extends string, const Shown extends string>(
  name: Name,
  shown: Shown,
  title: string,
  description: string,
  behind: Svg,
) {
  return stretching(
    column(
      {
        name,
        width: department,
        height: front.height - lip,
        padding: 24,
        gap: 10,
        across: 'start',
        fill: 'paper',
        radius: radius.card,
        lip: { height: lip, color: 'tanLip' },
      },
      [
        stretching(
          frame(view, [
            row({ ...view, along: 'middle', radius: radius.picture, clip: true }, [
              stiff(drawn(`img_for_sale_${name}`, scene, place(scene.width / 2, 0, behind))),
            ]),
            frame({ name: shown, ...view, radius: radius.picture, clip: true }),
          ]),
        ),
        text(title, { width: view.width, style: '中标题_粗' }),
        text(description, { width: view.width, lines: 5, grows: true, style: '小号文字', color: 'textSoft' }),
      ],
    ),
  )
}

const ground = (fill: string) => block({ ...scene, x: -scene.width / 2 }, fill)

/** Moq's gem store. What the child uses of each kind leads to more of it. */
export const jewelrystorePack = screen('jewelrystorePack', { background: shopFront }, [
  between(
    { y: counter + 4, before: front.margin, after: front.margin },
    row(
      { width: 2208 - 2 * front.margin, height: 26, gap: front.gap },
      [0, 1, 2, 3].map(() =>
        stretching(box({ width: department, height: 26, radius: 13, fill: 'brown', opacity: 0.28 })),
      ),
    ),
  ),
  left(moq.behind),
  between(
    { y: front.y, before: front.margin, after: front.margin },
    row({ width: 2208 - 2 * front.margin, height: front.height, gap: front.gap, across: 'start' }, [
      forSale('themes', 'theme', '主题壁纸', '宝石可兑换壁纸，可以用它来装扮自己的APP页面哦！', ground('#E7F3F4')),
      forSale(
        'music',
        'track',
        '节奏音乐',
        '用宝石兑换音乐，可在dazi的节奏模式下使用！',
        ground('#F9D9A0') +
          disc(0, 186, 196, '#FCE9C0') +
          picture('musical-note', -136, 72, 60, -12) +
          picture('musical-note', 136, 72, 60, 14),
      ),
      forSale(
        'partners',
        'partner',
        '节奏伙伴',
        '用宝石兑换节奏伙伴，让dazi变得更有趣哦！',
        place(-596, -312, lanternStage(2208), { scale: 0.54 }),
      ),
      forSale(
        'shields',
        'shield',
        '连学护盾',
        '用宝石兑换连学护盾，连学中断时，系统会自动扣除，连学天数不受影响。',
        ground('#CFE8C2') + disc(0, 180, 164, '#E4F2D6') + shield(0, 184, 226),
      ),
    ]),
  ),
  left(moq.paws),
  ...top('宝石商店'),
  right(purse('gem', '101')),
])

const card = { width: 500, height: 420 } as const

/** The card of a product with its price; once it is the child's own, with a mark for whether it is in use. */
export const componentBgItem = component('ComponentBgItem', card, [
  paperCard(card, [
    frame({ name: 'chosen', ...card }, [ring(card, 'lime', 'greenLip')]),
    frame({ name: 'cover', x: 22, y: 22, width: 456, height: 276, radius: radius.picture, clip: true }),
    text('温暖客厅', { name: 'title', x: 36, y: 352, width: 270, style: '小标题_粗' }),
    ...ownMarks(444, 352),
    price('price', 'cost', 470, 352),
    frame({ name: 'puzzle', x: 396, y: 312, width: 80, height: 80 }, [
      drawn('img_puzzle_piece', { x: 0, y: 0, width: 80, height: 80 }, picture('puzzle-piece', 40, 40, 74)),
    ]),
  ]),
])

/** The two marks at the foot of a card: the child's own, and in use. */
function ownMarks(x: number, y: number) {
  return [
    frame({ name: 'own', x: x - 32, y: y - 32, width: 64, height: 64 }, [
      circle({ x: 32, y: 32, r: 32, fill: 'tan' }),
      circle({ x: 32, y: 32, r: 23, fill: 'paper' }),
    ]),
    frame({ name: 'check', x: x - 32, y: y - 32, width: 64, height: 64 }, [
      circle({ x: 32, y: 32, r: 32, fill: 'lime' }),
      signPicture('check', 32, 32, 54, 'label'),
    ]),
  ] as const
}

const track = { width: 498, height: 656 } as const
const stars = [1, 2, 3, 4, 5] as const

/** The card of a music track: its record, how hard its beat is, and its price, or whether it is played in the game. */
export const musicStoreItem = component(
  'musicStoreItem',
  { ...track, pictures: [spare('img_yyzt', 132, 132, drawnButton('pause', 66, 66))] },
  [
    paperCard(track, [
      frame({ name: 'chosen', ...track }, [ring(track, 'lime', 'greenLip')]),
      box({ x: 24, y: 24, width: 450, height: 372, radius: radius.picture, fill: '#FBE0A8' }),
      frame({ name: 'record', x: 99, y: 60, width: 300, height: 300 }),
      art('img_yybf', { x: 348, y: 306, width: 132, height: 132 }, drawnButton('play', 414, 372)),
      text('快乐小鼓', { name: 'title', x: 40, y: 470, width: 300, style: '小标题_粗' }),
      row(
        { x: 34, y: 540, height: 60 },
        stars.map(number =>
          frame({ width: 54, height: 60 }, [
            drawn('img_star_hollow', { x: 0, y: 0, width: 54, height: 60 }, star(27, 28, 48, 'empty')),
            frame({ name: `level_${number}`, width: 54, height: 60 }, [
              drawn('img_star_filled', { x: 0, y: 0, width: 54, height: 60 }, star(27, 28, 48)),
            ]),
          ]),
        ),
      ),
      ...ownMarks(434, 570),
      price('price', 'cost', 464, 570),
    ]),
  ],
)

/** The wallpapers of the store; behind them is the one that the child uses. */
export const topicbgPack = screen('topicbgPack', { background: childsTheme }, [
  wide(frame({ name: 'comp_info', y: 150, width: 2208, height: 1092 })),
  middle(awningOver()),
  ...top('主题壁纸'),
  right(purse('gem', '101')),
])

const grid = 3 * track.width + 4 * 38

export const musicStore = screen('musicStore', { background: shopFront }, [
  between({ y: counter - 690, before: 0, after: grid }, frame({ name: 'company', width: 2208 - grid, height: 700 })),
  wide(frame({ name: 'tracks', y: 150, width: 2208, height: 1092 })),
  middle(awningOver()),
  ...top('节奏音乐', 380),
  middle(randomMode()),
  right(purse('gem', '101')),
])

/** Moq as the shopkeeper, where there is room beside the products. */
export const shopkeeper = component('shopkeeper', { width: 540, height: 700 }, [
  drawn('img_shopkeeper', { x: 0, y: 0, width: 540, height: 700 }, actor('moq', 292, 680, 560, { motion: 'dance' })),
])

/** The board with the friends. It reaches below the screen, like the shelves on it. */
const board = { x: 1020, y: 186, width: 1140, height: 1140 }

/** The partners for the rhythm game: the chosen one is on the stage, the others are on a board. */
export const friendPack = screen('friendPack', { background: backdrop('partners', lanternStage) }, [
  leftOf(1190, 1090, frame({ name: 'partner', x: -420, y: 250, width: 840, height: 860 })),
  right(
    box({ ...board, radius: 72, fill: 'wood', lip: { height: 14, color: 'brown' } }),
    box({ x: board.x + 70, y: board.y + 9, width: board.width - 140, height: 8, radius: 4, fill: 'woodLight' }),
    frame({
      name: 'friends',
      x: board.x,
      y: board.y + 24,
      width: board.width,
      height: 1242 - board.y - 24,
      clip: true,
    }),
  ),
  ...top('节奏伙伴'),
  right(purse('gem', '101')),
])

const packs = { x: 1068, y: 206, step: { x: 560, y: 520 }, feet: 1160 }
const shieldWall = (width: number) => shopOf(width) + shopCounter(width, packs.feet - 14)
const rope = (x: number) => stroke(`M${x} -120 V20`, '#A9773F', 14) + stroke(`M${x - 3} -120 V20`, '#E0BD88', 6)

export const lxhdPack = screen('lxhdPack', { background: backdrop('shieldShop', shieldWall) }, [
  leftOf(
    1160,
    packs.feet,
    art(
      'img_shield_moq',
      { x: -420, y: packs.feet - 740, width: 840, height: 760 },
      actor('moq', 0, packs.feet, 690, { motion: 'cheer', moment: 0.5 }) + shield(0, packs.feet - 186, 210),
    ),
  ),
  before(
    1160,
    frame({ name: 'owned', x: -200, y: 210, width: 400, height: 116 }, [
      drawn(
        'img_owned_shields',
        { x: 0, y: -120, width: 400, height: 236 },
        rope(70) + rope(330) + plank({ x: 0, y: 0, width: 400, height: 110 }),
      ),
      text('拥有数量：3', {
        name: 'count',
        x: 200,
        y: 48,
        width: 330,
        align: 'middle',
        style: '小标题_粗',
        color: 'label',
        shadow: 'brown',
      }),
    ]),
  ),
  right(
    box({ x: packs.x - 40, y: 625, width: 2000, height: 66, fill: 'woodDark' }),
    box({ x: packs.x - 40, y: 625, width: 2000, height: 44, fill: '#C98B52' }),
    ...(['topleft', 'topright', 'bottomleft', 'bottomright'] as const).map((name, index) =>
      frame({
        name,
        x: packs.x + (index % 2) * packs.step.x,
        y: packs.y + Math.floor(index / 2) * packs.step.y,
        width: 516,
        height: 433,
      }),
    ),
  ),
  middle(awningOver()),
  ...top('连学护盾'),
  right(purse('gem', '101')),
])
