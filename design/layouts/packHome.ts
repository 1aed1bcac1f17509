import { covers, picture, place, shape, star } from '../art'
import {
  art,
  backButton,
  box,
  button,
  canvas,
  checkMark,
  childsTheme,
  component,
  drawn,
  frame,
  image,
  left,
  middle,
  overEdge,
  panel,
  paperCard,
  portions,
  progressBar,
  right,
  ring,
  roundButton,
  row,
  screen,
  text,
  titleBoard,
  titlePlank,
  widest,
} from '../kit'
import { giverFace, giverFaces, onTable, packBoard, wordBoard } from './parts/wordBoard'

/** The page of the child's own words: the pack that it learns, and everything else that belongs to it. */
export const beatwords = screen('beatwords', { background: childsTheme, pictures: giverFaces }, [
  ...wordBoard(
    onTable('frame_1171275705', 'clipboard', '单词表'),
    onTable('frame_1171275682', 'backpack', '单词包', 'packCount'),
    onTable('frame_1171275681', 'books', '专辑', 'albumCount'),
    onTable('frame_1171275683', 'musical-notes', '音乐'),
    onTable('frame_1171275651', 'alarm-clock', '学习时间'),
    onTable('scan', 'camera', '扫一扫'),
  ),
  middle(titleBoard('我的单词')),
  right(
    // This leads to the other packs of the same album.
    roundButton('grid', 1980, 214, { name: 'frame_1171275706' }),
    roundButton('share', 2120, 214, { name: 'share' }),
  ),
  left(backButton('btn_back')),
])

const card = { x: 804, y: 126, width: 600, height: 704 }
const window = { x: 24, y: 24, width: 552, height: 430 }

/** A present in front of rays; an album shows four of its packs. */
export const wordPackGet = screen('wordPackGet', { fill: 'darkMask' }, [
  middle(
    drawn('img_present_rays', { x: (canvas.width - widest) / 2, y: 0, width: widest, height: canvas.height }, rays()),
    // A tap beside the card closes it, a tap on it doesn't.
    paperCard({ name: 'frame_1171275673', ...card }, [
      image('img_boy', { ...window, radius: 32 }),
      frame({ name: 'covers', ...window }, [
        box({ width: window.width, height: window.height, fill: 'paper' }),
        packCover('img_cover_1', 0, 0, 'animals'),
        packCover('img_cover_2', 282, 0, 'sea'),
        packCover('img_cover_3', 0, 221, 'fruit'),
        packCover('img_cover_4', 282, 221, 'farm'),
      ]),
      text('动物朋友', { name: 'title', x: 40, y: 508, width: 330, style: '中标题_粗' }),
      text('30词', { name: '500词', x: 560, y: 508, width: 200, align: 'end', style: '小标题_粗', color: 'caramel' }),
      text('动物园里的常用单词', {
        name: 'des',
        x: 40,
        y: 562,
        width: 520,
        style: '小号文字_细',
        color: 'textSoft',
      }),
      row({ x: 40, y: 600, height: 68, gap: 16 }, [
        giverFace(),
        text('林老师', { name: 'teacher_name', width: 360, hug: true, style: '小号文字_粗' }),
      ]),
    ]),
    drawn('img_present_gift', { x: 560, y: 640, width: 240, height: 240 }, picture('wrapped-gift', 680, 760, 230)),
    drawn('img_present_balloon', { x: 1384, y: 590, width: 260, height: 270 }, picture('balloon', 1514, 724, 260)),
    titlePlank('恭喜你，单词包已领取成功！', { name: 'congratulation', middle: 1104, y: 910, width: 960 }),
    button('收下', { name: 'accept', x: 864, y: 1040, width: 480 }),
  ),
])

function packCover<const Name extends `img_cover_${number}`>(
  name: Name,
  x: number,
  y: number,
  scene: keyof typeof covers,
) {
  const part = { x, y, width: 270, height: 209 }
  return art(name, part, place(x, y, covers[scene](part.width, part.height)), { radius: 24 })
}

function rays() {
  const beams = Array.from({ length: 14 }, (_, index) =>
    place(1104, 470, shape('M0 0 L-140 -1500 H140 Z', '#FFE9AE', 0.13), { turn: (index / 14) * 360 }),
  )
  const stars = [-1, 1].map(
    side => star(1104 + side * 380, 330, 130, 'full', side * 14) + star(1104 + side * 460, 520, 84, 'full', side * -10),
  )
  return [...beams, ...stars].join('')
}

const sheet = { x: 514, y: 214, width: 1180, height: 800 }
const moq = overEdge('moq', sheet.x + 170, sheet.y, 400)

/** The settings of a round: how long it lasts, and what is asked in it. They are saved when the panel closes. */
export const learnTimeSettings = screen('learnTimeSettings', { fill: 'mask' }, [
  middle(
    moq.behind,
    // A tap beside the sheet closes it, a tap on it doesn't.
    panel({ name: 'frame_1171277459', ...sheet }, [
      drawn('img_learn_time', { x: 66, y: 98, width: 140, height: 140 }, picture('alarm-clock', 136, 168, 140)),
      row({ x: 236, y: 98, height: 140, gap: 16, across: 'middle' }, [
        text('10', { name: '10', width: 150, hug: true, style: '大标题_粗', scale: 2 }),
        text('分钟', { style: '小标题_粗', color: 'textSoft', hug: true }),
      ]),
      frame({ name: 'no_limit', x: 820, y: 108, width: 290, height: 120 }, [
        row({ width: 290, height: 120, gap: 20, along: 'end' }, [
          checkMark('unlimited'),
          text('不限时', { style: '小标题_粗', hug: true }),
        ]),
      ]),
      text('3', { x: 86, y: 336, style: '小标题_粗', color: 'textSoft', align: 'middle' }),
      // The slider for the minutes.
      frame({ name: 'group_1171275859', x: 140, y: 290, width: 890, height: 92 }),
      text('30', { x: 1086, y: 336, style: '小标题_粗', color: 'textSoft', align: 'middle' }),
      ...line(0, 'speech-balloon', '中文题目', 'frame_1171277457'),
      ...line(1, 'light-bulb', '错题解析', 'frame_1171277458'),
    ]),
    moq.paws,
    titlePlank('学习时间', { middle: 1104, y: sheet.y - 8, width: 460 }),
    roundButton('check', 1104, sheet.y + sheet.height + 84, { name: 'done', size: 146, kind: 'main' }),
  ),
])

function line<const Name extends string>(index: number, thing: string, label: string, name: Name) {
  const y = 430 + index * 148
  return [
    box({ x: 60, y, width: sheet.width - 120, height: 128, radius: 40, fill: '#FBEFD4' }),
    drawn(
      `img_set_${thing.replaceAll('-', '_')}`,
      { x: 86, y: y + 20, width: 88, height: 88 },
      picture(thing, 130, y + 64, 88),
    ),
    text(label, { x: 200, y: y + 64, style: '小标题_粗' }),
    frame({ name, x: sheet.width - 324, y: y + 18, width: 240, height: 92 }),
  ] as const
}

/** A pack that was tapped on the shelf: its words, its album, and the button to learn it. */
export const packWords = screen('packWords', { fill: 'mask' }, [
  portions(290, 374, packBoard(), 374),
  portions(
    218,
    1348,
    row({ width: 432, height: 132, gap: 8, along: 'end' }, [
      // These lead to the other packs of the same album, and to the list of this one's words.
      roundButton('grid', 66, 66, { name: 'frame_1171275706' }),
      roundButton('notes', 66, 66, { name: 'frame_1171275705' }),
      roundButton('share', 66, 66, { name: 'share' }),
    ]),
    428,
  ),
])

const album = { width: 568, height: 760 }

/** An album of the child's own, with four of its packs on the cover. */
export const albumItem = component('albumItem', { width: 640, height: 892 }, [
  frame({ x: 36, y: 48, ...album }, [
    paperCard(album, [
      // This ring is shown while the album is chosen.
      frame({ name: 'frame_1171275521', ...album }, [ring(album, 'orange', 'orangeLip')]),
      frame({ x: 24, y: 24, width: 520, height: 410 }, [
        image('img_cover_1', { x: 0, y: 0, width: 252, height: 196, radius: 26 }),
        image('img_cover_2', { x: 268, y: 0, width: 252, height: 196, radius: 26 }),
        image('img_cover_3', { x: 0, y: 212, width: 252, height: 196, radius: 26 }),
        image('img_cover_4', { x: 268, y: 212, width: 252, height: 196, radius: 26 }),
      ]),
      text('海边的一天', { name: 'title', x: 40, y: 492, width: 490, style: '中标题_粗' }),
      row({ x: 40, y: 548, height: 68, gap: 16 }, [
        giverFace(),
        text('林老师', { name: 'teacher_name', width: 150, hug: true, style: '小号文字' }),
      ]),
      text('168词', {
        name: '1500词',
        x: 400,
        y: 582,
        width: 116,
        align: 'end',
        style: '小号文字_粗',
        color: 'textSoft',
      }),
      progressBar('open_packs', { x: 40, y: 650, width: 260, height: 40 }),
      // How many of its packs the child has.
      text('3/6', { name: '10010', x: 400, y: 670, width: 90, align: 'end', style: '小号文字_粗' }),
      roundButton('share', 482, 630, { name: 'share' }),
    ]),
  ]),
])
