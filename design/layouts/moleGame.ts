import { actor, mallet, mole, paperCard, picture, place, plank, type Svg, stroke, woodenBoard } from '../art'
import { between, drawn, frame, left, middle, roundButton, row, screen, stretching, text } from '../kit'
import { wonBoards } from './parts/wonBoards'

const clock = { x: 0, y: 0, width: 286, height: 116 }
const board = { x: 0, y: 0, width: 660, height: 260 }
const ropes = [120, 540]
  .map(x => stroke(`M${x} -10 V60`, '#A9773F', 14) + stroke(`M${x - 3} -10 V60`, '#D9A868', 6))
  .join('')

/** The signs around the moles' game: the time, what is asked, and the points. */
export const moleUi = screen('moleUi', {}, [
  left(
    roundButton('pause', 110, 92, { name: 'pause' }),
    frame({ name: 'clock', x: 192, y: 36, width: 286, height: 116 }, [
      drawn('img_game_clock', clock, plank(clock) + picture('stopwatch', 70, 50, 80)),
      text('00:42', { name: 'time', x: 112, y: 51, width: 140, style: '小标题_粗', color: 'label', shadow: 'brown' }),
    ]),
  ),
  // A sentence gets all the room between the clock and the points.
  middle(drawn('img_prompt_ropes', { x: 774, y: 0, width: 660, height: 60 }, place(774, 0, ropes))),
  between(
    { y: 36, before: 498, after: 498 },
    row(
      {
        name: 'sentence_board',
        width: 1212,
        height: 244,
        padding: [10, 28],
        fill: 'wood',
        radius: 40,
        lip: { height: 14, color: 'brown' },
      },
      [stretching(frame({ name: 'sentence', width: 1156, height: 216 }))],
    ),
  ),
  middle(
    frame({ name: 'word_board', ...board, x: 774 }, [
      drawn('img_prompt_board', board, ropes + woodenBoard({ x: 0, y: 36, width: 660, height: 224 }, 1)),
      frame({ name: 'word', x: 24, y: 48, width: 612, height: 190 }),
    ]),
  ),
  wonBoards,
])

const card = { width: 370, height: 560 }
const games = [
  [
    'word_diving',
    '单词潜水',
    actor('moq', 185, 440, 300, { motion: 'jump', moment: 0.5 }) + picture('diving-mask', 290, 90, 110),
  ],
  ['whack_words', '单词地鼠', struck(picture('pear', 0, 0, 122))],
  ['whack_letter', '字母地鼠', struck(picture('input-latin-lowercase', 0, 0, 116))],
  ['whack_sentence', '句子地鼠', struck(picture('speech-balloon', 0, 0, 122))],
] as const

function struck(drawing: Svg): Svg {
  return mole(185, 430, 1.05, { drawing, mood: 'dizzy' }) + mallet(222, 92, 140)
}

/** The page that says which game comes: the others look pale. */
export const gameEntry = screen('gameEntry', { background: 'meadow' }, [
  middle(
    text('单词地鼠', {
      name: 'title',
      x: 1104,
      y: 150,
      width: 1000,
      align: 'middle',
      style: '大标题_粗',
      scale: 1.7,
      color: 'label',
      rim: '#8A3F16',
    }),
    row(
      { name: 'games', x: 324, y: 300, width: 1560, height: card.height, gap: 26, along: 'middle' },
      games.map(([name, label, drawing]) =>
        frame(card, [
          // This paper keeps the meadow's trees from shining through the pale games.
          drawn('img_game_ground', { x: 0, y: 0, ...card }, paperCard({ x: 0, y: 0, ...card }, 'locked')),
          frame({ ...card, opacity: 0.5 }, [gameCard(name, label, drawing)]),
          frame({ name, ...card }, [gameCard(name, label, drawing)]),
        ]),
      ),
    ),
    frame({ name: 'diver', x: 700, y: 880, width: 220, height: 308 }),
    text('正在进入游戏...', {
      x: 1164,
      y: 1010,
      width: 1000,
      align: 'middle',
      style: '中标题_粗',
      color: 'label',
      rim: '#8A3F16',
    }),
  ),
])

function gameCard(name: string, label: string, drawing: Svg) {
  return frame(card, [
    drawn(`img_${name}`, { x: 0, y: 0, ...card }, paperCard({ x: 0, y: 0, ...card }) + drawing),
    text(label, { x: 185, y: 492, width: 350, align: 'middle', style: '小标题_粗' }),
  ])
}
