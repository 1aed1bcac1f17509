import { type MoleOptions, mole, picture, portrait } from '../../art'
import {
  art,
  box,
  button,
  circle,
  column,
  type DrawnNode,
  drawn,
  frame,
  image,
  living,
  portions,
  progressBar,
  row,
  spare,
  stiff,
  stretching,
  text,
  widePanel,
} from '../../kit'

/** The width of the partner's side of the page; the rest is for the board. */
const room = 700
const margin = 48
const board = { width: 2208 - room - margin, height: 676 }
const table = 1082
const letters = picture('input-latin-letters', 0, 0, 96)

/** The picture of the teacher, who gives the packs that every child gets. */
export const giverFaces = [spare('img_face_teacher', 94, 94, portrait('teacher', 94))]

export const giverFace = () =>
  art('img_giver', { x: 0, y: 0, width: 68, height: 68 }, portrait('teacher', 68), { radius: 34 })

/**
 * A page for learning words: the current pack on its board, a table with buttons, and the partner who calls when words
 * are due for review.
 */
export function wordBoard<Names extends string>(...things: readonly DrawnNode<Names>[]) {
  return [
    portions(840, room + 130, leg(), board.width - 380, leg(), 130 + margin),
    portions(70, 1560, runaway('runaway_far', 140, { drawing: letters, fur: 'slate' }), 508),
    portions(190, room, packBoard(), margin),
    portions(table + 24, room - 24, stretching(box({ width: 1532, height: 200, fill: '#A9662F' }))),
    portions(
      table,
      room - 24,
      stretching(box({ width: 1532, height: 30, radius: 15, fill: 'woodLight', lip: { height: 14, color: 'brown' } })),
    ),
    portions(table - 134, room - 30, ...things.map(thing => [thing] as const), 30),
    // The place of the partner who calls for a review.
    portions(186, frame({ name: 'frame_1171279446', width: room, height: 1020 }), board.width + margin),
    portions(960, 500, runaway('runaway_near', 176, { drawing: letters, fur: 'plum' }), 1532),
  ] as const
}

/** A thing on the table that can be tapped; `count` is the text with how many there are. */
export function onTable<const Name extends string, const Count extends string = never>(
  name: Name,
  thing: string,
  label: string,
  count?: Count,
) {
  const size = 128
  return frame({ name, x: -78, width: 156, height: 290 }, [
    drawn(
      `img_on_table_${thing.replaceAll('-', '_')}`,
      { x: 78 - size / 2, y: 10, width: size, height: size },
      picture(thing, 78, 74, size),
    ),
    ...(count
      ? [
          circle({ x: 136, y: 16, r: 32, fill: 'brown' }),
          text('12', {
            name: count,
            x: 136,
            y: 16,
            width: 64,
            align: 'middle',
            style: '超小号文字_粗',
            color: 'label',
          }),
        ]
      : []),
    text(label, { x: 78, y: 226, align: 'middle', style: '小号文字_粗', color: 'label', shadow: 'brown' }),
  ])
}

function leg() {
  return frame({ width: 60, height: 260 }, [box({ width: 60, height: 260, fill: 'woodDark', radius: 8 })])
}

/** The board with a pack, what the child knows of it, and the button to learn it. */
export function packBoard() {
  const inner = { width: board.width - 44, height: board.height - 44 }
  const width = inner.width - 80
  const facts = width - 440
  return widePanel(
    { name: 'board', ...board },
    column({ ...inner, padding: [38, 40], fill: 'paper', radius: 52, along: 'apart' }, [
      stretching(
        row({ width, height: 320, gap: 44 }, [
          stiff(image('img_boy', { width: 396, height: 320, radius: 32 })),
          stretching(
            column({ width: facts, height: 320, along: 'apart', across: 'start' }, [
              text('小学必背词汇-级别1', { name: '小学必背词汇-级别1', width: facts, style: '中标题_粗' }),
              text('低年级天天用到的单词', { name: 'des', width: facts, style: '小号文字', color: 'textSoft' }),
              row({ height: 68, gap: 40 }, [
                row({ name: 'giver', height: 68, gap: 16 }, [
                  giverFace(),
                  text('林老师', { name: 'teacher_name', width: 300, hug: true, style: '小号文字' }),
                ]),
                row({ height: 56 }, [
                  // How many words the pack has.
                  text('200', { name: '1000', width: 160, hug: true, style: '小标题_粗' }),
                  text('词', { style: '小标题_粗', hug: true }),
                ]),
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
  )
}

/** The button to learn. It is orange unless something else is the next step. */
function startButton() {
  return frame({ name: 'frame_1171278700', width: 440, height: 120 }, [
    button('开始学习', { labelName: 'start_later_label', width: 440, kind: 'second' }),
    button('开始学习', { name: 'start_first', labelName: 'start_label', width: 440 }),
  ])
}

function runaway<const Name extends string>(name: Name, width: number, options: MoleOptions) {
  const scale = width / 240
  const height = 340 * scale
  const part = { x: 0, y: 0, width, height }
  return frame({ name, ...part }, [
    living('leans', drawn(`img_${name}`, part, mole(width / 2, height - 8, scale, { ...options, running: true }))),
  ])
}
