/*
 * Lays out three pages about the words of a pack and the rows that go with them: a wall of words
 * with tabs, a sheet on which words are judged, and a progress table. The pages leave empty frames
 * where the words go, and the rows are components with sizes of their own. One set of round signs
 * marks a judgement in tabs, sieves and rows alike. The screens are built while the module loads:
 * the helper functions may stand below them, but the constants that those helpers read must come
 * first.
 */
import {
  backButton,
  between,
  box,
  button,
  type ColorName,
  canvas,
  childsTheme,
  circle,
  component,
  type DrawnNode,
  frame,
  left,
  leftOf,
  middle,
  overEdge,
  panel,
  portions,
  right,
  row,
  screen,
  signPicture,
  stretching,
  text,
  titleBoard,
  wide,
  widePanel,
} from '../kit'

const wall = { width: 2112, height: 936 }
/**
 * At 1240 wide the bar starts at 1104 - 620 = 484, so it is centred on the same line as the button
 * below.
 */
const tabs = { width: 1240, height: 136 }

/**
 * The signs for how the child judged a word. Each has a shape besides its colour, since many can't tell green from
 * orange.
 */
const known = judged('check', 'green')
const notKnown = judged('close', 'caramel')
/**
 * The disc is smaller than the other two signs, but its frame has the same 48 by 48, so labels
 * beside it line up with those of the other tabs.
 */
const notJudged = frame({ width: 48, height: 48 }, [circle({ x: 24, y: 24, r: 16, fill: '#6B3A1C' })])

/**
 * Takes the middle of the sign, not its corner. Both signs lie on the same spot with `not_known`
 * on top, so one has to be hidden for the other to be seen alone. `as const` keeps the result a
 * pair with its exact types when it is spread into a row.
 */
function judgement(x: number, y: number) {
  const place = { x: x - 24, y: y - 24, width: 48, height: 48 }
  return [frame({ name: 'known', ...place }, [known]), frame({ name: 'not_known', ...place }, [notKnown])] as const
}

/** The words of a pack on a wooden wall, marked by how the child judged them. */
export const wordsListStage = screen('WordsListStage', { background: childsTheme }, [
  portions(
    122,
    48,
    widePanel(wall, frame({ width: wall.width - 44, height: wall.height - 44, fill: '#C68E58', radius: 52 })),
    48,
  ),
  // The words.
  wide(frame({ name: 'frame_1171278709', y: 184, width: canvas.width, height: 844 })),
  middle(
    frame({ x: 1104 - tabs.width / 2, y: 40, ...tabs }, [
      box({ ...tabs, radius: 42, fill: '#F0DDB8', lip: { height: 8, color: 'woodDark' } }),
      tab('i1', '全部256', 0),
      tab('i2', '认识999', 1, known),
      tab('i3', '不认识999', 2, notKnown),
      tab('i4', '未知999', 3, notJudged),
    ]),
    button('快速自评', { name: 'frame_1171278393', x: 864, y: 1098, width: 480 }),
  ),
  left(backButton('btn_back')),
])

/**
 * The `const` type parameters keep names such as 'i1' as literal types instead of plain strings.
 * The label is also the name of its text node, so a new sample text renames the node.
 */
function tab<const Name extends string, const Label extends string>(
  name: Name,
  label: Label,
  index: number,
  mark?: DrawnNode<never>,
) {
  // Four tabs share what the margins of 12 leave: (1240 - 24) / 4 = 304. They start at 12, 316,
  // 620 and 924, and the last ends at 1228.
  const size = { width: (tabs.width - 24) / 4, height: 112 }
  // The face is 14 lower than the tab, which is the room that the lip needs.
  const face = { ...size, height: 98 }
  // The green face comes before the row, so that sign and label stay readable on top of it when
  // the tab is chosen.
  return frame({ name, x: 12 + index * size.width, y: 10, ...size }, [
    frame({ name: `${name}_chosen` as const, ...size }, [
      box({ ...face, radius: 38, fill: 'lime', lip: { height: 14, color: 'greenLip' } }),
      box({ x: 38, y: 9, width: face.width - 76, height: 9, radius: 5, fill: '#A5CF4A' }),
    ]),
    row({ ...face, gap: 14, along: 'middle' }, [
      ...(mark ? [mark] : []),
      text(label, { name: label, width: 200, hug: true, style: '小标题_粗' }),
    ]),
  ])
}

const tile = { width: 460, height: 94 } as const
/**
 * The width of the strip on the left that the paper leaves free for the sign. The word is centred
 * on the paper alone, at (460 + 76) / 2 = 268, and its width of 364 leaves 10 on either side.
 */
const tag = 76

/** A word of this list. It looks flat, since it can't be tapped; its tag says how the child judged it. */
export const compWordsListItem = component('compWordsListItem', tile, [
  box({ x: 5, y: 8, ...tile, radius: 26, fill: '#5B2B19', opacity: 0.24 }),
  box({ name: 'judged', ...tile, radius: 26, fill: '#6B3A1C' }),
  box({ x: tag, width: tile.width - tag, height: tile.height, radius: 26, fill: 'paper' }),
  circle({ x: tag / 2, y: tile.height / 2, r: 13, fill: 'label' }),
  ...judgement(tag / 2, tile.height / 2),
  text('banana', {
    name: 'banana',
    x: (tile.width + tag) / 2,
    y: tile.height / 2,
    width: tile.width - tag - 20,
    align: 'middle',
    style: '中标题_粗',
  }),
])

/**
 * Where the paper starts from the left. The sieves end at 48 + 470 = 518, so 40 stay free between
 * them.
 */
const wordsFrom = 558
const sieves = { x: 48, y: 500, width: 470, height: 640 }
/**
 * Tied to the top edge of the sieves' panel, so it moves along when `sieves` changes. The panel
 * has to stay between `behind` and `paws` in the list.
 */
const watching = overEdge('moq', sieves.x + sieves.width / 2, sieves.y, 480)
const paper = { width: canvas.width - wordsFrom - 48, height: 890 }

/** The words of the child's own pack on paper, to judge them. The tabs show all of them, or those with one judgement. */
export const wordList = screen('wordList', { background: childsTheme }, [
  between(
    { y: 190, before: wordsFrom, after: 48 },
    row({ ...paper, padding: 22, fill: 'wood', radius: 72, lip: { height: 14, color: 'brown' } }, [
      stretching(box({ width: paper.width - 44, height: paper.height - 44, fill: 'paper', radius: 52 })),
    ]),
  ),
  between(
    { y: 212, before: wordsFrom + 22, after: 70 },
    frame({ name: 'comp_content', width: paper.width - 44, height: paper.height - 44 }),
  ),
  between(
    { y: 1100, before: wordsFrom, after: 48 },
    row({ width: paper.width, height: 120, along: 'middle' }, [
      button('快速自评', { name: 'frame_1171275663', width: 480 }),
    ]),
  ),
  left(
    watching.behind,
    panel(sieves, [
      sieve('i1', 's1', '认识120', 0, known),
      sieve('i2', 's2', '自评认识', 1, known),
      sieve('i3', 's3', '不认识35', 2, notKnown),
      sieve('i4', 's4', '未知47', 3, notJudged),
    ]),
    watching.paws,
    backButton('btn_back'),
  ),
  middle(titleBoard('单词表')),
])

/**
 * Unlike `tab`, it takes the name of its chosen face from the caller, and it needs a sign.
 */
function sieve<const Name extends string, const Chosen extends string, const Label extends string>(
  name: Name,
  chosen: Chosen,
  label: Label,
  index: number,
  mark: DrawnNode<never>,
) {
  const face = { width: 370, height: 104 }
  // The 14 more than the face are for the lip. With a step of 134 from one sieve to the next, a
  // gap of 16 is left; the fourth ends at 56 + 3 * 134 + 118 = 576, inside the panel's 640.
  const size = { ...face, height: 118 }
  return frame({ name, x: 50, y: 56 + index * 134, ...size }, [
    box({ ...face, radius: 42, fill: '#FCE5B8', lip: { height: 14, color: 'tanLip' } }),
    frame({ name: chosen, ...size }, [
      box({ ...face, radius: 42, fill: 'lime', lip: { height: 14, color: 'greenLip' } }),
      box({ x: 38, y: 9, width: face.width - 76, height: 9, radius: 5, fill: '#A5CF4A' }),
    ]),
    frame({ x: 20, y: 28, width: 48, height: 48 }, [mark]),
    text(label, { name: label, x: 76, y: 52, width: 280, style: '小标题_粗' }),
  ])
}

/**
 * The `judged` box has this full size and covers both the edge and the paper, so the plain look
 * needs it hidden. The sign takes 12 to 60 from the left, and the centred word starts at 66, clear
 * of it.
 */
const checked = { width: 440, height: 92, radius: 28 } as const

/** A word that can be judged; it has no mark until then. */
export const wordCheckItem = component('wordCheckItem', checked, [
  box({ ...checked, fill: 'tan' }),
  box({ x: 5, y: 5, width: checked.width - 10, height: checked.height - 10, radius: 23, fill: 'paper' }),
  box({ name: 'judged', ...checked, fill: 'sprout' }),
  ...judgement(36, checked.height / 2),
  text('banana', {
    name: 'banana',
    x: checked.width / 2,
    y: checked.height / 2,
    width: checked.width - 132,
    align: 'middle',
    style: '中标题_粗',
  }),
])

const list = { x: 1088, y: 190, width: 1060, height: 980 }
const side = { x: 48, y: 260, width: 560, height: 710 }
const moq = overEdge('moq', side.x + side.width / 2, side.y, 480)
/**
 * Positions inside a row of `compRecordItem`, shared with the table's headings so that both stay
 * in line. The first and the last column keep the same margin: 36 on the left, and 968 - 932 = 36
 * on the right.
 */
const columns = { word: 36, times: 500, right: 620, wrong: 740, due: 932 }

/** The page about a pack's progress: how well each word is known, and when it is due again. */
export const recordStage = screen('RecordStage', { background: childsTheme }, [
  leftOf(1120, 1150, knownPart()),
  right(
    panel(list, [
      heading('单词', columns.word, 'start'),
      heading('学习', columns.times),
      frame({ x: 46 + columns.right - 24, y: 50, width: 48, height: 48 }, [judged('check', 'lime')]),
      frame({ x: 46 + columns.wrong - 24, y: 50, width: 48, height: 48 }, [judged('close', 'red')]),
      heading('下次复习', columns.due, 'end'),
      // The words.
      frame({ name: 'frame_1171279270', x: 22, y: 112, width: 1016, height: 820 }),
    ]),
  ),
  middle(titleBoard('学习记录')),
  left(backButton('btn_back')),
])

/**
 * A row of 968 in the middle of a panel of 1060 starts at 46, which is added here to get from a
 * row's position to the panel's.
 */
function heading(words: string, x: number, align: 'start' | 'middle' | 'end' = 'middle') {
  return text(words, { x: 46 + x, y: 74, align, style: '超小号文字_粗', color: 'textSoft' })
}

/**
 * Has to stay a function declaration: `known` and `notKnown` call it further up while the module
 * loads, which a constant would not allow.
 */
function judged(sign: 'check' | 'close', fill: ColorName) {
  return frame({ width: 48, height: 48 }, [
    circle({ x: 24, y: 24, r: 24, fill }),
    signPicture(sign, 24, 24, 36, 'label'),
  ])
}

/**
 * The frame reaches equally far to both sides of x = 0, so it is placed by its middle. Its height
 * includes the 260 above the panel, where Moq has room, and it ends at 180 + 970 = 1150.
 */
function knownPart() {
  const centre = side.x + side.width / 2
  const ring = 330
  return frame({ x: -centre, y: 180, width: 2 * centre, height: side.y + side.height }, [
    moq.behind,
    panel(side, [
      // A ring for all answers, whose green part stands for the right ones.
      frame({ name: 'frame_1171279274', x: (side.width - ring) / 2, y: 100, width: ring, height: ring }),
      text('83%', {
        name: '83%',
        x: side.width / 2,
        y: 250,
        width: 240,
        align: 'middle',
        style: '大标题_粗',
        scale: 1.2,
      }),
      text('正确率', { x: side.width / 2, y: 316, align: 'middle', style: '小号文字', color: 'textSoft' }),
      box({ x: 56, y: 510, width: side.width - 112, height: 124, radius: 40, fill: '#FBEFD4' }),
      text('已学单词', { x: 92, y: 572, style: '小号文字', color: 'textSoft' }),
      text('30', { name: '30', x: side.width - 92, y: 572, width: 200, align: 'end', style: '大标题_粗' }),
    ]),
    moq.paws,
  ])
}

const record = { width: 968, height: 112 } as const
/**
 * Half of the row's height of 112, so the numbers sit on its middle line. At 110 wide, neighbours
 * that are 120 apart keep a gap of 10.
 */
const cell = { y: 56, width: 110, align: 'middle', style: '小标题_粗' } as const

export const compRecordItem = component('compRecordItem', { ...record, radius: 36, fill: '#FBEFD4' }, [
  text('apple', { name: 'apple', x: columns.word, y: 56, width: 400, style: '中标题_粗' }),
  text('10', { name: '10', x: columns.times, ...cell }),
  text('7', { name: '7', x: columns.right, ...cell, color: 'green' }),
  text('3', { name: '3', x: columns.wrong, ...cell, color: 'red' }),
  text('1天后', {
    name: '1天后',
    x: columns.due,
    y: 56,
    width: 180,
    align: 'end',
    style: '小标题_粗',
    color: 'textSoft',
  }),
  text('今天', {
    name: 'today',
    x: columns.due,
    y: 56,
    width: 180,
    align: 'end',
    style: '小标题_粗',
    color: 'caramel',
  }),
])
