import { block, bookWall, canvasHeight, picture, plank, shelf } from '../art'
import {
  backButton,
  backdrop,
  box,
  childsTheme,
  circle,
  component,
  cornerMark,
  drawn,
  frame,
  image,
  left,
  locked,
  middle,
  overEdge,
  paperCard,
  progressBar,
  right,
  ring,
  roundButton,
  row,
  screen,
  text,
  titleBoard,
  wide,
} from '../kit'
import { giverFace } from './parts/wordBoard'

/** Shelves with books in the shade, so that only the albums draw attention. */
const albumShelf = backdrop(
  'albumShelf',
  width =>
    bookWall(width) + block({ x: 0, y: 0, width, height: canvasHeight }, '#4A2412', 0, 0.45) + shelf(width, 1076),
)

/** The albums of the library, side by side and opened like picture albums. They move sideways. */
export const albumStage = screen('AlbumStage', { background: albumShelf }, [
  // The albums.
  wide(frame({ name: 'frame_1171278680', y: 40, width: 2208, height: 1070 })),
  middle(titleBoard('选择专辑')),
  left(backButton('btn_back')),
])

/** What is shown where the server's picture can't be loaded. */
function noCover({ x, y, width, height, radius }: typeof cover | typeof window) {
  // The sign is centred in the given box: for `cover` it starts at 48 + (590 - 200) / 2 = 243 from
  // the left and 48 + (690 - 200) / 2 = 293 from the top.
  const size = 200
  const sign = { x: x + (width - size) / 2, y: y + (height - size) / 2, width: size, height: size }
  // The width is part of the picture's name, which keeps the drawings for `cover` (590) and
  // `window` (432) apart. A third box with one of these widths would share a name.
  return [
    box({ x, y, width, height, radius, fill: '#FBEFD4' }),
    drawn(
      `img_no_cover_${width}`,
      sign,
      picture('input-latin-letters', sign.x + size / 2, sign.y + size / 2, size * 0.9),
    ),
  ] as const
}

/**
 * The 250 above the sheet are room for the fox. `partner` has the same corner as the paper card,
 * so the fox's two layers fit together although `paws` is inside the card and `behind` is outside.
 */
const sheet = { x: 60, y: 250, width: 1300, height: 800 }
const cover = { x: 48, y: 48, width: 590, height: 690, radius: 32 }
/**
 * The left edge of everything on the right page. The cover ends at 638 and the clasps take 648 to
 * 708, so texts start 12 after them; at 540 wide they end at 1260 of 1300.
 */
const page = 720
/** The fox, who looks over the album's edge, from its own upper left corner. */
const fox = overEdge('fox', 370, 0, 360, 'speak')

/** An album: its picture on the left page, what it teaches on the right one; its packs show as further sheets. */
export const compAlbum = component('compAlbum', { width: 1400, height: 1070 }, [
  frame({ name: 'partner', ...sheet }, [fox.behind]),
  box({ x: sheet.x + 60, y: sheet.y + 22, width: 1280, height: 760, radius: 44, fill: '#D9BA87' }),
  box({ x: sheet.x + 50, y: sheet.y + 26, width: 1276, height: 760, radius: 44, fill: '#F1E4CB' }),
  paperCard({ name: 'frame_1171279231', ...sheet }, [
    frame({ name: 'next_step', width: sheet.width, height: sheet.height }, [ring(sheet, 'orange', 'orangeLip')]),
    ...noCover(cover),
    image('img_boy', cover),
    ...[0, 1, 2, 3].map(index => clasp(120 + index * 184)),
    text('小学必背单词1000词', {
      name: '小学必背单词1000词',
      x: page,
      y: 112,
      width: 540,
      style: '大标题_粗',
      scale: 1.1,
    }),
    text('低年级天天用到的单词', {
      name: 'title',
      x: page,
      y: 204,
      width: 540,
      lines: 2,
      style: '小号文字',
      color: 'textSoft',
    }),
    ...count(page, 'input-latin-letters', '1000', '词'),
    ...count(page + 274, 'backpack', '10', '包'),
    ability('des1', 'ability_1', 0),
    ability('des2', 'ability_2', 1),
    ability('des3', 'ability_3', 2),
    frame({ name: 'open_first', x: 1090, y: 614, width: 190, height: 190 }, [
      roundButton('play', 95, 95, { size: 168, kind: 'main' }),
    ]),
    frame({ name: 'open', x: 1110, y: 634, width: 150, height: 150 }, [roundButton('forward', 75, 75, { size: 132 })]),
    frame({ name: 'paws', width: 0, height: 0 }, [fox.paws]),
  ]),
])

/**
 * Takes the middle of the clasp's height. The four calls give 120, 304, 488 and 672, all within
 * the height of the cover, and the dark bar comes last to join the two rings.
 */
function clasp(y: number) {
  return frame({ x: 648, y: y - 15, width: 60, height: 30 }, [
    box({ width: 30, height: 30, radius: 15, fill: 'tan' }),
    box({ x: 30, width: 30, height: 30, radius: 15, fill: 'tan' }),
    box({ x: 12, y: 7, width: 36, height: 16, radius: 8, fill: 'woodDark' }),
  ])
}

/**
 * Plate, picture and text share the middle line at 328. The second plate is put 274 further right,
 * which is the plate's width of 250 and a gap of 24. Hyphens become underscores in the picture's
 * name: 'input-latin-letters' gives `img_count_input_latin_letters`.
 */
function count<const Name extends string>(x: number, thing: string, name: Name, unit: string) {
  return [
    box({ x, y: 278, width: 250, height: 100, radius: 32, fill: '#FBEFD4' }),
    drawn(
      `img_count_${thing.replaceAll('-', '_')}`,
      { x: x + 24, y: 294, width: 68, height: 68 },
      picture(thing, x + 58, 328, 68),
    ),
    row({ x: x + 106, y: 300, height: 56 }, [
      text(name, { name, width: 130, hug: true, style: '小标题_粗' }),
      text(unit, { hug: true, style: '小标题_粗' }),
    ]),
  ] as const
}

/**
 * `line` names the whole row and `name` just its text, so the dot can be hidden together with the
 * words. The rows start at 420, 502 and 584.
 */
function ability<const Name extends string, const Line extends string>(name: Name, line: Line, index: number) {
  return frame({ name: line, x: page, y: 420 + index * 82, width: 540, height: 82 }, [
    circle({ x: 20, y: 41, r: 15, fill: 'lime' }),
    text('认识身边的东西', { name, x: 60, y: 41, width: 400, style: '中号文字' }),
  ])
}

/** The page with an album's packs on library shelves, a row on each board. */
export const wordsPackStage = screen('wordsPackStage', { background: childsTheme }, [
  // The packs.
  wide(frame({ name: 'frame_1171278699', y: 160, width: 2208, height: canvasHeight - 160 })),
  middle(titleBoard('小学必背单词1000词', { name: '小学必背单词1000词', width: 720 })),
  left(backButton('btn_back')),
])

/** The two pages with the child's own packs and albums, on the same shelves. */
export const wordsPack = ownShelf('wordsPack', '我的单词包', '包')
export const wordAlbum = ownShelf('wordAlbum', '我的专辑', '本')

/**
 * Both shelves use the same node names, `comp_compent`, `title` and `totalNumber`, and differ in
 * file name, title and unit. It is called above while the module loads, so it has to stay a
 * function declaration.
 */
function ownShelf<const File extends string>(file: File, title: string, unit: string) {
  // The row of text is 98 high on a plank of 112, so number and unit sit 7 above the middle of the
  // plank's box.
  const sign = { x: 1908, y: 36, width: 240, height: 112 }
  return screen(file, { background: childsTheme }, [
    wide(frame({ name: 'comp_compent', y: 160, width: 2208, height: canvasHeight - 160 })),
    middle(titleBoard(title, { name: 'title', width: 660 })),
    right(
      drawn('img_count_plank', sign, plank(sign)),
      row({ x: sign.x, y: sign.y, width: sign.width, height: 98, gap: 8, along: 'middle' }, [
        text('8', { name: 'totalNumber', width: 100, hug: true, style: '小标题_粗', color: 'label', shadow: 'brown' }),
        text(unit, { hug: true, style: '小标题_粗', color: 'label', shadow: 'brown' }),
      ]),
    ),
    left(backButton('btn_back')),
  ])
}

const card = { width: 480, height: 600 } as const
/**
 * Leaves a margin of 24 on both sides of the card: 24 + 432 + 24 = 480. In this module the name
 * hides the browser's global `window`.
 */
const window = { x: 24, y: 24, width: 432, height: 350, radius: 32 }

/**
 * The component is larger than its card, with 20 free on each side and 30 above, so the `done`
 * mark can stick out over the top edge. `locked` comes after the picture and the giver but before
 * the texts, so title, word count and progress are drawn over it.
 */
export const compWordsItem = component('compWordsItem', { width: 520, height: 690 }, [
  frame({ x: 20, y: 30, ...card }, [
    paperCard(card, [
      frame({ name: 'chosen', ...card }, [ring(card, 'orange', 'orangeLip')]),
      ...noCover(window),
      image('img_boy', window),
      row({ name: 'giver', x: 36, y: 290, height: 72, gap: 10, padding: [2, 16], radius: 36, fill: 'paper' }, [
        giverFace(),
        text('林老师', { name: 'teacher_name', width: 260, hug: true, style: '超小号文字_粗' }),
      ]),
      locked('locked', card),
      text('动物朋友', { name: 'title', x: 40, y: 420, width: 404, style: '小标题_粗' }),
      text('200词', { name: '200词', x: 40, y: 480, width: 200, style: '超小号文字_粗', color: 'textSoft' }),
      text('40%', {
        name: 'percent',
        x: 440,
        y: 480,
        width: 160,
        align: 'end',
        style: '超小号文字_粗',
        color: 'textSoft',
      }),
      progressBar('rectangle_57451', { x: 40, y: 520, width: 400, height: 36 }),
    ]),
    frame({ name: 'done', x: 380, y: -8, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
  ]),
])
