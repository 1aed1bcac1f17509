import { library, type MoleOptions, mole, picture } from '../art'
import {
  backdrop,
  box,
  button,
  column,
  drawn,
  frame,
  image,
  left,
  living,
  middle,
  portions,
  progressBar,
  right,
  roundButton,
  row,
  screen,
  stiff,
  stretching,
  text,
  titleBoard,
} from '../kit'
import { childPicture } from './parts/childPicture'

/** The books behind everything about words, in the shade. */
export const shadedLibrary = backdrop('library', width => library(width, true))

const things = [
  { node: 'frame_1171276281', thing: 'clipboard', label: '单词表' },
  { node: 'frame_1171278701', thing: 'backpack', label: '单词包' },
  { node: 'frame_1171278394', thing: 'books', label: '专辑' },
  { node: 'frame_1171276280', thing: 'bar-chart', label: '学习记录' },
  { node: 'frame_1171278725', thing: 'video-game', label: '小游戏' },
  { node: 'Frame 1171278392', thing: 'trophy', label: '排行榜' },
  { node: 'my_words', thing: 'wrapped-gift', label: '我的单词' },
] as const

/** The partner's side of the page, and the board's. */
const room = 700
const margin = 48
const board = { width: 2208 - room - margin, height: 676 }
const table = 1082

/** Where words live: the pack that is being learnt, and the partner who calls when some are about to be forgotten. */
export default screen('BeatsWordsStage', { background: shadedLibrary }, [
  portions(840, room + 130, leg(), board.width - 380, leg(), 130 + margin),
  portions(
    70,
    1560,
    runaway('runaway_far', 140, { drawing: picture('input-latin-letters', 0, 0, 96), fur: 'slate' }),
    508,
  ),
  portions(190, room, packBoard(), margin),
  portions(table + 24, room - 24, stretching(box({ width: 1532, height: 200, fill: '#A9662F' }))),
  portions(
    table,
    room - 24,
    stretching(box({ width: 1532, height: 30, radius: 15, fill: 'woodLight', lip: { height: 14, color: 'brown' } })),
  ),
  portions(table - 134, room - 30, ...things.map(onTable), 30),
  portions(186, frame({ name: 'frame_1171279446', width: room, height: 1020 }), board.width + margin),
  portions(
    960,
    500,
    runaway('runaway_near', 176, { drawing: picture('input-latin-letters', 0, 0, 96), fur: 'plum' }),
    1532,
  ),
  left(childPicture('frame_1171278386'), roundButton('island', 256, 92, { name: 'frame_1171279277' })),
  middle(titleBoard('单词学习岛')),
  right(
    roundButton('notes', 1962, 92, { name: 'frame_1171278393' }),
    roundButton('gear', 2098, 92, { name: 'frame_1171278670' }),
  ),
])

function leg() {
  return frame({ width: 60, height: 260 }, [box({ width: 60, height: 260, fill: 'woodDark', radius: 8 })])
}

/** A pack with all that is known of it, and the way in. */
function packBoard() {
  const inner = { width: board.width - 44, height: board.height - 44 }
  const width = inner.width - 80
  const facts = width - 440
  return row({ ...board, padding: 22, fill: 'wood', radius: 72, lip: { height: 14, color: 'brown' } }, [
    stretching(
      column({ ...inner, padding: [38, 40], fill: 'paper', radius: 52, along: 'apart' }, [
        stretching(
          row({ width, height: 320, gap: 44 }, [
            stiff(image('img_boy', { width: 396, height: 320, radius: 32 })),
            stretching(
              column({ width: facts, height: 320, along: 'apart', across: 'start' }, [
                text('小学必背词汇-级别1', { name: '小学必背词汇-级别1', width: facts, style: '中标题_粗' }),
                text('低年级天天用到的单词', { name: 'des', width: facts, style: '小号文字', color: 'textSoft' }),
                row({ height: 56 }, [
                  text('200', { name: '1000', width: 160, hug: true, style: '小标题_粗' }),
                  text('词', { style: '小标题_粗', hug: true }),
                ]),
                stretching(
                  row({ width: facts, height: 56, gap: 24 }, [
                    stretching(progressBar('rectangle_57451', { x: 0, y: 0, width: facts - 184, height: 44 }, 0.06)),
                    text('12/200', { name: 'percent', width: 160, align: 'end', style: '小标题_粗' }),
                  ]),
                ),
              ]),
            ),
          ]),
        ),
        stretching(
          row({ width, height: 200, gap: 40, across: 'end' }, [
            stretching(frame({ name: 'comp_difficulty_info', width: width - 480, height: 200 })),
            stiff(startButton()),
          ]),
        ),
      ]),
    ),
  ])
}

/** Orange while nothing else comes first. */
function startButton() {
  return frame({ name: 'frame_1171278700', width: 440, height: 120 }, [
    button('开始学习', { width: 440, kind: 'second' }),
    button('开始学习', { name: 'start_first', width: 440 }),
  ])
}

function onTable({ node, thing, label }: (typeof things)[number]) {
  const size = 128
  return [
    frame({ name: node, x: -78, width: 156, height: 290 }, [
      drawn(
        `img_on_table_${thing.replaceAll('-', '_')}`,
        { x: 78 - size / 2, y: 10, width: size, height: size },
        picture(thing, 78, 74, size),
      ),
      text(label, { x: 78, y: 226, align: 'middle', style: '小号文字_粗', color: 'label', shadow: 'brown' }),
    ]),
  ]
}

function runaway<const Name extends string>(name: Name, width: number, options: MoleOptions) {
  const scale = width / 240
  const height = 340 * scale
  const part = { x: 0, y: 0, width, height }
  return frame({ name, ...part }, [
    living('leans', drawn(`img_${name}`, part, mole(width / 2, height - 8, scale, { ...options, running: true }))),
  ])
}
