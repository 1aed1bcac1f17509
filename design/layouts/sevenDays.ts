import { covers, desk, picture, place, seal, star, stroke } from '../art'
import {
  alone,
  art,
  backButton,
  backdrop,
  box,
  button,
  circle,
  drawn,
  frame,
  left,
  paperCard,
  screen,
  showLetters,
  spare,
  text,
} from '../kit'

const letter = { x: 254, y: 44, width: 1700, height: 1000 }
const half = letter.width / 2

const stars = (won: number) =>
  spare(
    `img_dx${won}`,
    420,
    130,
    [0, 1, 2].map(index => star(75 + index * 135, 62, 116, index < won ? 'full' : 'empty')).join(''),
  )

const grounds = { 1: '#FBE0A8', 2: '#DDEFC8', 3: '#CDE6EE', 4: '#F9D2CB' } as const

/** One of today's new words, on the letter. */
const word = <const Nth extends 1 | 2 | 3 | 4>(number: Nth) =>
  frame({ name: `word_${number}`, x: 48 + (number - 1) * 190, y: 300, width: 180, height: 244 }, [
    paperCard({ width: 176, height: 240 }, [
      box({ x: 14, y: 14, width: 148, height: 124, radius: 24, fill: grounds[number] }),
      art(`img_word_${number}`, { x: 36, y: 24, width: 104, height: 104 }, covers.kite(104, 104), { radius: 18 }),
      text('apple', {
        name: `says_${number}`,
        x: 88,
        y: 182,
        width: 164,
        lines: 2,
        align: 'middle',
        style: '超小号文字_粗',
      }),
    ]),
  ])

const sentence = <const Nth extends 1 | 2>(number: Nth) =>
  frame({ name: `sentence_row_${number}`, x: 66, y: 686 + (number - 1) * 98, width: half - 140, height: 86 }, [
    box({ width: half - 140, height: 86, radius: 28, fill: '#FCEBC6' }),
    text('Can I have three apples?', {
      name: `sentence_${number}`,
      x: (half - 140) / 2,
      y: 43,
      width: half - 180,
      lines: 2,
      align: 'middle',
      style: '小号文字_粗',
    }),
  ])

/** A figure of today, such as the number of words. */
const counted = <const Name extends string>(
  name: Name,
  { x, sign, sample }: { x: number; sign: string; sample: string },
) =>
  frame({ name, x, y: 890, width: 230, height: 76 }, [
    drawn(`img_${name}`, { x: 0, y: 0, width: 76, height: 76 }, picture(sign, 38, 38, 72)),
    text(sample, { name: `${name}_count`, x: 88, y: 38, width: 142, style: '小标题_粗' }),
  ])

/** What the child will be able to say after one of the next days. */
const day = <const Nth extends 1 | 2 | 3 | 4 | 5 | 6 | 7>(number: Nth) => {
  const y = 152 + (number - 1) * 116
  return frame({ name: `day_${number}`, x: half + 60, y, width: half - 120, height: 104 }, [
    circle({ x: 44, y: 52, r: 38, fill: '#F3D9A0' }),
    text(`${number}`, { x: 44, y: 52, align: 'middle', style: '小标题_粗' }),
    box({ x: 104, y: 3, width: half - 224, height: 98, radius: 30, fill: number % 2 ? '#FBF1DA' : '#FCEBC6' }),
    art(`img_day_${number}`, { x: 124, y: 12, width: 80, height: 80 }, covers.kite(80, 80), { radius: 16 }),
    text("It's raining.", {
      name: `text_${number}`,
      x: 228,
      y: 52,
      width: half - 370,
      lines: 2,
      style: '小号文字_粗',
      scale: 0.9,
    }),
  ])
}

/** The letter after the child's very first lesson: today on the left, and the next seven days on the right. */
export const sevenDayPlan = screen('7dayPlan', { background: backdrop('desk', desk), pictures: [0, 1, 2].map(stars) }, [
  alone(
    1220,
    frame(letter, [
      box({ y: 16, width: letter.width, height: letter.height, radius: 34, fill: '#3B1F12', opacity: 0.22 }),
      box({ width: letter.width, height: letter.height, radius: 34, fill: '#FFFBF0' }),
      box({ x: half - 28, width: 40, height: letter.height, fill: '#E0BD88', opacity: 0.2 }),
      text('Dear Lily,', {
        name: 'dear',
        x: 76,
        y: 100,
        width: 580,
        ...showLetters,
        scale: 1.4,
      }),
      drawn('img_letter_seal', { x: 690, y: 40, width: 130, height: 136 }, seal(755, 104, 120)),
      art('img_dx3', { x: 215, y: 160, width: 420, height: 130 }, place(215, 160, stars(3).svg)),
      word(1),
      word(2),
      word(3),
      word(4),
      text('新  词: apple、pear、lemon', {
        name: 'vocab1',
        x: 66,
        y: 588,
        width: half - 140,
        lines: 2,
        style: '超小号文字_粗',
      }),
      text('复习词: kite、cloud', {
        name: 'vocab2',
        x: 66,
        y: 650,
        width: half - 140,
        style: '超小号文字_细',
        color: 'textSoft',
      }),
      sentence(1),
      sentence(2),
      counted('words_known', { x: 76, sign: 'input-latin-letters', sample: '89词' }),
      counted('sentences_known', { x: 326, sign: 'speech-balloon', sample: '30句' }),
      counted('spoken', { x: 576, sign: 'studio-microphone', sample: '12次' }),
      drawn(
        'img_next_days',
        { x: half + 60, y: 46, width: 88, height: 88 },
        picture('spiral-calendar', half + 104, 90, 84),
      ),
      text('接下来7天，我会说', { x: half + 168, y: 92, style: '中标题_粗' }),
      drawn(
        'img_day_string',
        { x: half + 94, y: 190, width: 20, height: 740 },
        stroke(`M${half + 104} 200 V920`, '#EBD7B4', 12),
      ),
      day(1),
      day(2),
      day(3),
      day(4),
      day(5),
      day(6),
      day(7),
    ]),
    button('继续', { name: 'go_on', x: 864, y: 1076, width: 480 }),
  ),
  left(backButton('btn_back')),
])
