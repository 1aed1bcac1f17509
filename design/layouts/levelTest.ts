import { actor, colors, levelLand, levelPath, oval, type PictureName, picture, type Svg, shape, star } from '../art'
import {
  art,
  backButton,
  box,
  button,
  column,
  component,
  drawn,
  frame,
  left,
  middle,
  optionCard,
  overEdge,
  panel,
  progressBar,
  right,
  roundButton,
  row,
  screen,
  showLetters,
  spare,
  text,
  titleBoard,
  titlePlank,
  wide,
} from '../kit'

const height = 1242

/** The land behind the path, in several pieces. It moves slower than the path. */
const land = { width: 2208, pieces: 4 } as const
const wholeLand = levelLand(land.width * land.pieces)
const landPictures = Array.from({ length: land.pieces }, (_, index) => ({
  path: `assets/x/images/level_test/${index + 1}.webp`,
  width: land.width,
  height,
  svg: `<g transform="translate(${-index * land.width} 0)">${wholeLand}</g>`,
}))

/** The page of the level test, where a child finds out which level fits. */
export const levelTestLayout = screen('levelTestLayout', { fill: '#A9DDEC', pictures: landPictures }, [
  // The path with the test points is put into the second frame.
  wide(frame({ name: 'bg', width: 2208, height }), frame({ name: 'frame_1171279236', width: 2208, height })),
  middle(titleBoard('水平测试')),
  left(backButton('btn_back')),
  right(
    row({ x: 1864, y: 26, width: 300, height: 132, gap: 4, along: 'end' }, [
      roundButton('scan', 66, 66, { name: 'ls_btn' }),
      // This leads to the study plan.
      roundButton('calendar', 66, 66, { name: 'frame_1171278394' }),
    ]),
  ),
])

const way = { width: 10272, height } as const
const levels = [
  ...[1, 2, 3, 4, 5].map(level => `${level}_qm` as const),
  ...[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17].map(level => `${level}` as const),
]
const heights = [1040, 1092, 1000, 1070, 980, 1060, 1010]
const stops = levels.map((level, index) => ({
  level,
  x: 520 + index * 412,
  y: heights[index % heights.length] ?? 1040,
}))
const pathTop = 900
const pathPiece = way.width / 4
const path = levelPath(stops, way.width)

const stone = (top: string): Svg =>
  oval(110, 86, 104, 40, colors.text, 0.16) + oval(110, 74, 96, 48, colors.tanLip) + oval(110, 60, 96, 48, top)

/** The path, with a stone for each level, and a place for the star that was won there. */
export const levelTestPoint = component('levelTestPoint', way, [
  ...[0, 1, 2, 3].map(piece =>
    drawn(
      `img_level_way_${piece + 1}`,
      { x: piece * pathPiece, y: pathTop, width: pathPiece, height: height - pathTop },
      path,
    ),
  ),
  sign('剑桥启蒙', 0),
  sign('剑桥一级', 5),
  sign('剑桥二级', 10),
  sign('剑桥三级', 15),
  ...stops.map(({ level, x, y }) => {
    const isBasic = level.endsWith('_qm')
    return frame({ name: `point${level}`, x: x - 110, y: y - 60, width: 220, height: 134 }, [
      drawn(
        isBasic ? 'img_level_stone_green' : 'img_level_stone',
        { x: 0, y: 0, width: 220, height: 134 },
        stone(isBasic ? '#E4F0C4' : colors.paper),
      ),
      text(level.replace('_qm', ''), { x: 110, y: 58, align: 'middle', style: '大标题_粗' }),
    ])
  }),
  ...stops.map(({ level, x, y }) => frame({ name: `star_box${level}`, x: x + 22, y: y - 92, width: 110, height: 110 })),
])

/** A signpost between two stones, high enough that Moq doesn't hide it. */
function sign(words: string, before: number) {
  const next = stops[before] ?? { x: 0, y: 0 }
  const x = next.x - 206
  return frame({ x: x - 150, y: 500, width: 300, height: 440 }, [
    box({ x: 132, y: 70, width: 36, height: 370, radius: 8, fill: 'woodDark' }),
    box({ width: 300, height: 96, radius: 30, fill: 'wood', lip: { height: 12, color: 'brown' } }),
    text(words, { x: 150, y: 46, align: 'middle', style: '小标题_粗', color: 'label', shadow: 'brown' }),
  ])
}

const board = { width: 980, height: 614 } as const

/**
 * The board about a level. The code adds the tip that points at the level's stone, so that the board can stay on the
 * screen.
 */
export const levelTestDetails = component(
  'levelTestDetails',
  {
    ...board,
    pictures: [
      spare('img_board_tip', 124, 76, shape('M0 0 L52 64 Q62 78 72 64 L124 0 Z', colors.brown)),
      spare('img_level_here', 256, 156, ring()),
      // The two stars that show how hard the level is.
      spare('img_ndxxx_1', 60, 60, star(30, 30, 56, 'full')),
      spare('img_ndxxx_2', 60, 60, star(30, 30, 56, 'empty')),
    ],
  },
  [
    panel(board, [
      text('Level 3', {
        name: 'test_level',
        x: 64,
        y: 92,
        width: 480,
        ...showLetters,
        scale: 1.4,
      }),
      frame({ name: 'comp_star', x: board.width - 380, y: 62, width: 330, height: 60 }),
      fact('词汇量', 'words', '350', { x: 50, y: 158, width: 256 }),
      fact('句型', 'sentence', '72', { x: 330, y: 158, width: 236 }),
      fact('欧标', 'cefr', 'Pre-A1', { x: 590, y: 158, width: 340 }),
      fact('对标', 'duibiao', '剑桥启蒙', { x: 50, y: 286, width: 510 }),
      fact('适合', 'class', '幼儿园大班', { x: 584, y: 286, width: 346 }),
      row({ x: 50, y: 436, width: board.width - 100, height: 120, gap: 32, along: 'middle' }, [
        button('再次挑战', { name: 'left_btn', labelName: 'left_text', width: 420, kind: 'second' }),
        button('开始挑战', { name: 'right_btn', labelName: 'right_text', width: 420 }),
      ]),
    ]),
  ],
)

/** The ring around the stone where Moq is. */
function ring(): Svg {
  return `<ellipse cx="128" cy="78" rx="118" ry="68" fill="none" stroke="${colors.orange}" stroke-width="16"/>`
}

function fact<const Name extends string>(
  label: string,
  name: Name,
  value: string,
  { x, y, width }: { x: number; y: number; width: number },
) {
  return frame({ x, y, width, height: 112 }, [
    box({ width, height: 112, radius: 32, fill: '#FBEFD4' }),
    text(label, { x: 28, y: 56, style: '超小号文字_细', color: 'textSoft' }),
    text(value, { name, x: width - 28, y: 56, width: width - 130, align: 'end', style: '小标题_粗' }),
  ])
}

// The next two pages recommend a level to a child that was never tested.

const sheet = { x: 324, y: 150, width: 1560, height: 912 }
const grown = (who: 'girl' | 'jim', part: number, thing: PictureName) =>
  actor(who, -24, 8, 160 * part + 16) + picture(thing, 66, -24, 62)
const ages = [
  ['age_01', '0-3岁', grown('girl', 0.46, 'baby-bottle')],
  ['age_02', '3-6岁', grown('jim', 0.56, 'teddy-bear')],
  ['age_03', '6-8岁', grown('girl', 0.67, 'backpack')],
  ['age_04', '8-12岁', grown('jim', 0.78, 'books')],
  ['age_05', '12岁+', grown('girl', 0.84, 'graduation-cap')],
] as const
const abilities = [
  ['level_01', '零基础', 'egg'],
  ['level_02', '能认读少量单词\n及常用问答句', 'hatching-chick'],
  ['level_03', '能听懂并复述\n3~5句简短小故事', 'baby-chick'],
  ['level_04', '能进行1~2分钟的\n简单口语输出', 'parrot'],
] as const
const inner = { x: 44, width: sheet.width - 88 }
const cardWidth = (count: number) => (inner.width - (count - 1) * 24) / count

export const selfEvaluation = screen('self_evaluation', { fill: 'mask' }, [
  middle(
    // The sheet with the questions about the child.
    frame({ name: 'frame_1171278486', ...sheet }, [
      box({
        width: sheet.width,
        height: sheet.height - 14,
        radius: 72,
        fill: 'wood',
        lip: { height: 14, color: 'brown' },
      }),
      box({ x: 22, y: 22, width: sheet.width - 44, height: sheet.height - 58, radius: 52, fill: '#EBD7B4' }),
      ...ages.map(([name, label, drawing], index) =>
        optionCard({
          name,
          chosen: `${name}_chosen`,
          x: inner.x + index * (cardWidth(5) + 24),
          y: 100,
          width: cardWidth(5),
          height: 340,
          label,
          drawing,
        }),
      ),
      ...abilities.map(([name, label, bird], index) =>
        optionCard({
          name,
          chosen: `${name}_chosen`,
          x: inner.x + index * (cardWidth(4) + 24),
          y: 480,
          width: cardWidth(4),
          height: 380,
          label,
          lines: 2,
          drawing: picture(bird, 0, -66, 148),
        }),
      ),
    ]),
    titlePlank('你几岁了？会说多少英语？', { middle: 1104, y: sheet.y, width: 920 }),
    // The button, and its grey version while an answer is missing.
    button('确定', { name: 'frame_11712787100', x: 864, y: 1096, width: 480 }),
    button('确定', { name: 'frame_11712787101', x: 864, y: 1096, width: 480, kind: 'disabled' }),
    roundButton('close', sheet.x + sheet.width - 24, sheet.y + 10, { name: 'close' }),
  ),
])

const advice = { x: 544, y: 300, width: 1120, height: 730 }
const moq = overEdge('moq', 708, advice.y, 410)

/** The level that is recommended, after the child's own answers. */
export const selfEvaluationLevel = screen('self_evaluation_level', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(advice, [
      text('Level2', {
        name: 'level',
        x: 560,
        y: 250,
        width: 900,
        align: 'middle',
        ...showLetters,
        scale: 2.8,
      }),
      text('剑桥启蒙', { name: 'rank', x: 560, y: 450, width: 600, align: 'middle', style: '大号文字' }),
      button('确定', { name: 'frame_1171278700', x: 320, y: 540, width: 480 }),
    ]),
    titlePlank('推荐级别', { middle: 1104, y: advice.y }),
    moq.paws,
  ),
])

// The next pages show the result of a test.

const result = { x: 344, y: 160, width: 1520, height: 980 }
const figures = { x: 552, width: 902 } as const

export const challengeResult = screen('challenge_result', { fill: 'mask' }, [
  middle(
    // The sheet with the result.
    frame({ name: 'frame_1171278486', ...result }, [
      panel({ width: result.width, height: result.height }, [
        text('Level 3', {
          name: 'level',
          x: 281,
          y: 172,
          width: 430,
          align: 'middle',
          ...showLetters,
          scale: 1.9,
        }),
        text('剑桥启蒙', {
          name: 'test_level',
          x: 281,
          y: 272,
          width: 430,
          align: 'middle',
          style: '小标题_粗',
          color: 'textSoft',
        }),
        total('题数', 'test_count', '20', 340),
        total('用时', 'test_time', '2分5秒', 472),
        total('正确率', 'accuracy', '85%', 604),
        // The star that was won, and the empty one where it wasn't.
        drawn('img_test_star', { x: 191, y: 722, width: 180, height: 180 }, star(281, 812, 160, 'full')),
        art('img_djsb', { x: 191, y: 722, width: 180, height: 180 }, star(281, 812, 160, 'empty')),
        text('差一点就摘到星星啦', {
          name: 'title_failed',
          x: 281,
          y: 916,
          width: 430,
          align: 'middle',
          style: '超小号文字_粗',
          color: 'textSoft',
        }),
        frame({ name: 'cmp_info_box', x: figures.x, y: 78, width: figures.width, height: 836 }),
      ]),
    ]),
    titlePlank('测试结果', { middle: 1104, y: result.y }),
    roundButton('close', result.x + result.width - 34, result.y + 30, { name: 'frame_1171278700' }),
  ),
])

function total<const Name extends string>(label: string, name: Name, value: string, y: number) {
  return frame({ x: 66, y, width: 430, height: 112 }, [
    box({ width: 430, height: 112, radius: 36, fill: '#FBEFD4' }),
    text(label, { x: 32, y: 56, style: '小号文字', color: 'textSoft' }),
    text(value, { name, x: 398, y: 56, width: 260, align: 'end', style: '小标题_粗' }),
  ])
}

/** The skills that were tested, one below the other: beginners only listen and speak. */
export const challengeResultInner = component('challenge_result_inner', { width: figures.width, height: 530 }, [
  column({ width: figures.width, height: 530, across: 'start' }, [
    skill('listening', 'listening', '听力理解', 'ear'),
    skill('speaking', 'speak', '口语表达', 'studio-microphone'),
    skill('reading', 'reading', '阅读', 'open-book'),
    skill('writing', 'writing', '写作', 'pencil'),
    skill('compr', 'comprehensive', '综合运用', 'puzzle-piece'),
  ]),
])

function skill<const Row extends string, const Name extends string>(
  rowName: Row,
  name: Name,
  label: string,
  thing: PictureName,
) {
  return frame({ name: rowName, width: figures.width, height: 106 }, [
    drawn(`img_skill_${thing}`, { x: 0, y: 17, width: 72, height: 72 }, picture(thing, 36, 53, 72)),
    text(label, { x: 92, y: 53, style: '小号文字_粗' }),
    progressBar(`${name}_bar`, { x: 262, y: 33, width: figures.width - 262 - 230, height: 40 }, 0.6, 'amber'),
    text('3/5', {
      name: `${name}_value`,
      x: figures.width - 160,
      y: 53,
      width: 120,
      align: 'middle',
      style: '小号文字_粗',
    }),
    text('60%', { name: `${name}_rate`, x: figures.width, y: 53, width: 110, align: 'end', style: '小号文字_粗' }),
  ])
}
