import { actor, coin, picture, place } from '../art'
import {
  type AnyNode,
  backButton,
  box,
  button,
  column,
  component,
  type DrawnNode,
  drawn,
  field,
  frame,
  left,
  middle,
  type NamesIn,
  overEdge,
  panel,
  paperCard,
  right,
  roundButton,
  row,
  screen,
  signPicture,
  text,
  titleBoard,
  wide,
} from '../kit'
import { purse } from './parts/shop'

/** The width of these pages. They are made for a tablet that is held upright: as wide as other pages are high. */
const width = 1242
const side = 48
const inner = width - 2 * side

function top<const Inner extends readonly AnyNode[]>(
  title: string,
  more: Inner,
): DrawnNode<NamesIn<Inner> | 'comp_btn_back'> {
  return frame({ width, height: 160 }, [titleBoard(title, { middle: width / 2 }), backButton('comp_btn_back'), ...more])
}

const welcome = (x: number, y: number) =>
  text('小团獭商城全场商品支持团獭币抵扣哦~ ', { x, y, style: '小号文字_粗', color: 'caramelDark' })

const line = (y: number, lineWidth: number) =>
  box({ x: 36, y, width: lineWidth, height: 6, radius: 3, fill: '#EFDDBD' })

export const mallTop = component('mallTop', { width, height: 330 }, [
  top('小团獭商城', [frame({ name: 'coins', x: 930, width: 264, height: 150 }, [purse('coin', 'count', 264)])]),
  box({ x: side, y: 214, width: inner, height: 92, radius: 46, fill: '#FFF6E2' }),
  drawn('img_mall_horn', { x: side + 26, y: 226, width: 70, height: 70 }, picture('megaphone', side + 62, 260, 62, -8)),
  welcome(side + 116, 260),
])

/** The mall in landscape, where more goods fit side by side. */
export const mallLying = screen('mallLying', {}, [
  middle(
    titleBoard('小团獭商城'),
    box({ x: 709, y: 196, width: 790, height: 84, radius: 42, fill: '#FFF6E2' }),
    drawn('img_mall_horn_lying', { x: 745, y: 204, width: 70, height: 70 }, picture('megaphone', 781, 238, 62, -8)),
    welcome(830, 238),
  ),
  left(backButton('comp_btn_back')),
  right(frame({ name: 'coins', x: 1896, width: 264, height: 150 }, [purse('coin', 'count', 264)])),
  wide(frame({ name: 'goods', y: 280, width: 2208, height: 962 })),
])

const goods = { width: 556, height: 836 } as const

/** The card of goods: how many children have them, and what they cost. */
export const goodsItem = component('goodsItem', goods, [
  paperCard(goods, [
    frame({ name: 'cover', x: 22, y: 22, width: 512, height: 410 }),
    frame({ name: 'new', x: 38, y: 38, width: 108, height: 56 }, [
      box({ width: 108, height: 56, radius: 20, fill: 'green' }),
      text('新品', { x: 54, y: 28, align: 'middle', style: '超小号文字_粗', color: 'label' }),
    ]),
    text('小团獭玩偶', { name: 'title', x: 36, y: 486, width: 484, style: '小标题_粗' }),
    text('软软的，陪你一起读书', {
      name: 'description',
      x: 36,
      y: 566,
      width: 484,
      lines: 2,
      style: '超小号文字_细',
      color: 'textSoft',
    }),
    text('已兑换 326', {
      name: 'taken',
      x: 520,
      y: 646,
      width: 300,
      align: 'end',
      style: '超小号文字_细',
      color: 'textSoft',
    }),
    line(680, 484),
    row({ name: 'price', y: 700, width: goods.width, height: 108, gap: 14, along: 'middle' }, [
      drawn('img_mall_coin', { x: 0, y: 0, width: 72, height: 76 }, coin(36, 36, 66)),
      text('1200', { name: 'score', width: 240, hug: true, style: '中标题_粗', color: 'caramel' }),
    ]),
    text('已兑换', {
      name: 'done',
      x: 278,
      y: 754,
      width: 300,
      align: 'middle',
      style: '小标题_粗',
      color: 'textSoft',
    }),
  ]),
])

/** Everything about one of the goods, and the address to which it will be sent; `y` is the middle of its name. */
const goodsFacts = (x: number, y: number, factsWidth: number) => {
  const right = x + factsWidth
  const middle = x + factsWidth / 2
  const confirm = { x: middle - 329, y: y + 644, width: 658 }
  return [
    text('小团獭玩偶', { name: 'title', x, y, width: factsWidth, style: '中标题_粗' }),
    text('软软的，陪你一起读书', {
      name: 'description',
      x,
      y: y + 72,
      width: factsWidth,
      style: '小号文字',
      color: 'textSoft',
    }),
    frame({ x, y: y + 124, width: 76, height: 80 }, [
      drawn('img_exchange_coin', { x: 0, y: 0, width: 76, height: 80 }, coin(38, 40, 68)),
    ]),
    text('1200', { name: 'score', x: x + 92, y: y + 164, width: 340, style: '中标题_粗', color: 'caramel' }),
    text('已兑换  326', {
      name: 'taken',
      x: right,
      y: y + 164,
      width: 400,
      align: 'end',
      style: '小号文字',
      color: 'textSoft',
    }),
    box({ x, y: y + 230, width: factsWidth, height: 6, radius: 3, fill: '#EFDDBD' }),
    text('收货地址', { x, y: y + 298, style: '小标题_粗', color: 'caramel' }),
    text('浙江省杭州市西湖区 文三路90号3幢502室', {
      name: 'address',
      x,
      y: y + 390,
      width: factsWidth,
      lines: 2,
      style: '小号文字',
    }),
    text('李女士 13800138000', { name: 'receiver', x, y: y + 514, width: factsWidth - 280, style: '小号文字' }),
    button('去编辑', { name: 'edit', x: right - 240, y: y + 462, width: 240, kind: 'second' }),
    button('确认兑换', { name: 'confirm', ...confirm }),
    button('确认兑换', { name: 'not_yet', ...confirm, kind: 'disabled' }),
  ] as const
}

const sheet = { x: 0, y: 300, width: 1050, height: 1500 }
const moq = overEdge('moq', 230, sheet.y, 420)

export const goodsExchange = component('goodsExchange', { width: 1050, height: 1800 }, [
  moq.behind,
  panel(sheet, [frame({ name: 'cover', x: 72, y: 72, width: 906, height: 520 }), ...goodsFacts(72, 656, 906)]),
  moq.paws,
  roundButton('close', 970, sheet.y, { name: 'close' }),
])

const lyingSheet = { x: 0, y: 210, width: 1560, height: 930 }
const lyingMoq = overEdge('moq', 230, lyingSheet.y, 300)

/** The dialog of a prize in landscape. */
export const goodsExchangeLying = component('goodsExchangeLying', { width: 1560, height: 1160 }, [
  lyingMoq.behind,
  panel(lyingSheet, [frame({ name: 'cover', x: 72, y: 72, width: 600, height: 786 }), ...goodsFacts(732, 104, 756)]),
  lyingMoq.paws,
  roundButton('close', 1480, lyingSheet.y, { name: 'close' }),
])

const coinMoq = actor('moq', 340, 682, 650, { motion: 'cheer', moment: 0.5 }) + coin(340, 510, 210)

/** How many coins the child has, and how they are earned; Moq is `size` times as large as he can be. */
const coins = (y: number, height: number, size: number) => {
  const picture = { x: 0, y: 0, width: 680 * size, height: 700 * size }
  return [
    top('团獭币', [roundButton('notes', 1132, 92, { name: 'log' })]),
    panel({ x: side, y, width: inner, height }, [
      text('1860', {
        name: 'rest',
        x: inner / 2,
        y: 110,
        width: 800,
        align: 'middle',
        style: '大标题_粗',
        scale: 1.6,
        color: 'caramel',
      }),
      text('我的团獭币', { x: inner / 2, y: 200, align: 'middle', style: '小标题_粗', color: 'textSoft' }),
      text('团獭币说明', { x: 64, y: 296, style: '中标题_粗' }),
      column({ x: 64, y: 350, width: inner - 128, height: height - 380, across: 'start' }, [
        text('完成课程、复习和测试，都可以获得团獭币。', {
          name: 'explanation',
          width: inner - 128,
          lines: 8,
          grows: true,
          style: '小号文字',
        }),
      ]),
    ]),
    frame({ ...picture, x: (width - picture.width) / 2, y: y + 30 - picture.height }, [
      drawn(`img_coin_moq_${picture.width}`, picture, place(0, 0, coinMoq, { scale: size })),
    ]),
  ] as const
}

export const coinPage = component('coinPage', { width, height: 1640 }, coins(900, 700, 1))

/** The page about coins in landscape, where all of it fits on the screen. */
export const coinPageLying = component('coinPageLying', { width, height: 1242 }, coins(550, 650, 0.55))

export const logTop = component('logTop', { width, height: 430 }, [
  top('明细记录', []),
  panel({ x: side, y: 214, width: inner, height: 200 }, [
    drawn('img_log_coin', { x: 60, y: 42, width: 108, height: 112 }, coin(114, 96, 100)),
    text('1860', { name: 'rest', x: 196, y: 94, width: 330, style: '大标题_粗', color: 'caramel' }),
    box({ x: 556, y: 46, width: 6, height: 100, radius: 3, fill: '#EFDDBD' }),
    text('获得', { x: 702, y: 66, align: 'middle', style: '小号文字', color: 'textSoft' }),
    text('3260', { name: 'total', x: 702, y: 124, width: 240, align: 'middle', style: '中标题_粗', color: 'caramel' }),
    text('使用', { x: 960, y: 66, align: 'middle', style: '小号文字', color: 'textSoft' }),
    text('1400', { name: 'used', x: 960, y: 124, width: 240, align: 'middle', style: '中标题_粗', color: 'green' }),
  ]),
])

const entry = { width: 1146, height: 168 } as const

/** An entry of the log: one change of the child's coins. */
export const logItem = component('logItem', entry, [
  paperCard(entry, [
    text('完成《At the Fruit Shop》', { name: 'about', x: 44, y: 54, width: 820, style: '小标题_粗' }),
    text('2026-06-12 18:20', { name: 'date', x: 44, y: 110, width: 600, style: '超小号文字_细', color: 'textSoft' }),
    text('20', {
      name: 'earned',
      x: inner - 44,
      y: 78,
      width: 220,
      align: 'end',
      style: '中标题_粗',
      color: 'caramel',
    }),
    text('-600', { name: 'spent', x: inner - 44, y: 78, width: 220, align: 'end', style: '中标题_粗', color: 'green' }),
  ]),
])

function written<const Name extends string>(label: string, name: Name, y: number, height = 124) {
  const padding = height > 124 ? 30 : 8
  return frame({ x: 60, y, width: inner - 120, height }, [
    text(label, { y: 62, style: '小标题_粗' }),
    field({ x: 214, width: inner - 334, height }, [
      frame({ name, x: 36, y: padding, width: inner - 334 - 72, height: height - 2 * padding }),
    ]),
  ])
}

/** The fields of the address; `step` is the distance from one to the next. */
const addressLines = (y: number, step: number, streetHeight: number) =>
  [
    written('收货人', 'receiver', y),
    written('手机号码', 'phone', y + step),
    frame({ name: 'region', x: 60, y: y + 2 * step, width: inner - 120, height: 124 }, [
      text('所在地区', { y: 62, style: '小标题_粗' }),
      field({ x: 214, width: inner - 334, height: 124 }, [
        text('浙江省杭州市西湖区', { name: 'region_text', x: 36, y: 64, width: inner - 334 - 140, style: '中号文字' }),
        text('所在地区', { name: 'no_region', x: 36, y: 64, width: 400, style: '中号文字', color: '#94694C' }),
        signPicture('forward', inner - 334 - 50, 62, 54, 'caramel'),
      ]),
    ]),
    written('详细地址', 'street', y + 3 * step, streetHeight),
  ] as const

const form = { x: side, y: 420, width: inner, height: 1060 }
const parent = overEdge('moq', 330, form.y, 420)

export const addressForm = component('addressForm', { width, height: 1500 }, [
  top('填写收货地址', []),
  parent.behind,
  panel(form, addressLines(84, 164, 300)),
  parent.paws,
])

/** The address form in landscape, where all of it fits on the screen. */
export const addressFormLying = component('addressFormLying', { width, height: 1040 }, [
  top('填写收货地址', []),
  panel({ ...form, y: 196, height: 820 }, addressLines(66, 148, 234)),
])

/** The button to save the address, which stays in sight while the form scrolls. */
export const addressSave = component('addressSave', { width, height: 190 }, [
  button('保存', { name: 'save', x: 292, y: 30, width: 658 }),
  button('保存', { name: 'incomplete', x: 292, y: 30, width: 658, kind: 'disabled' }),
])

/** The sheet for choosing province, city and district, over the lower half of the page. */
export const regionSheet = component('regionSheet', { width, height: 1000 }, [
  panel({ width, height: 1100 }, [
    button('取消', { name: 'cancel', x: 66, y: 66, width: 310, kind: 'second' }),
    button('确定', { name: 'confirm', x: width - 376, y: 66, width: 310 }),
    frame({ name: 'wheels', x: 66, y: 220, width: width - 132, height: 720 }),
  ]),
])
