import { actor, bubble, colors, disc, picture, type Svg, textWidth } from '../art'
import {
  alone,
  beside,
  box,
  type DrawnNode,
  drawn,
  field,
  frame,
  left,
  optionCard,
  overEdge,
  panel,
  paperCard,
  roundButton,
  text,
  toggle,
} from '../kit'
import { feet, setupPage, setupPageWithWay } from './parts/setupPage'

const names = [
  { number: 1, name: 'Lily' },
  { number: 2, name: 'Emma' },
  { number: 3, name: 'Anna' },
  { number: 4, name: 'Mia' },
  { number: 5, name: 'Lucy' },
  { number: 6, name: 'Amy' },
] as const

/** The width of Moq's side, where he asks; the answers have the rest of the jetty. */
const room = 560
const moq = (name: string, motion: string, moment = 0.6) =>
  left(
    drawn(
      `img_moq_${name}`,
      { x: 10, y: feet - 680, width: room - 10, height: 720 },
      actor('moq', room / 2 + 10, feet + 10, 620, { motion, moment }),
    ),
  )

export const sexStage = setupPage('SexStage', { question: '你是男孩还是女孩？', step: 0 }, [
  moq('asks', 'speak'),
  beside(
    room,
    optionCard({
      name: 'boy',
      chosen: 'boy_chosen',
      x: -454,
      y: feet - 640,
      width: 430,
      height: 640,
      label: '男孩',
      drawing: actor('jim', 0, 0, 404),
    }),
    optionCard({
      name: 'girl',
      chosen: 'girl_chosen',
      x: 24,
      y: feet - 640,
      width: 430,
      height: 640,
      label: '女孩',
      drawing: actor('girl', 0, 0, 404, { motion: 'cheer', moment: 0.5 }),
    }),
  ),
])

/** The page for the child's English name: six proposals, and a field to write another one. */
export const nameStage = setupPage('NameStage', { question: '你的英文名叫什么？', step: 1 }, [
  moq('waits', 'speakHappy', 0.4),
  beside(
    room,
    ...legs(1060, 832),
    panel({ x: -530, y: 232, width: 1060, height: 600 }, [
      field({ x: 76, y: 70, width: 732, height: 136, sign: 'person' }, [
        frame({ name: 'name', x: 122, y: 8, width: 580, height: 120 }),
      ]),
      roundButton('speaker', 898, 140, { name: 'listen' }),
      ...names.map(({ number, name }, index) =>
        toggle(name, {
          name: `name_${number}`,
          chosen: `name_${number}_chosen`,
          labelName: `name_${number}_text`,
          x: 76 + (index % 3) * 310,
          y: 250 + Math.floor(index / 3) * 142,
          width: 288,
          height: 120,
        }),
      ),
    ]),
  ),
])

/** The page for changing the name, which the profile opens: a badge to read, hear and change. */
export const nickName = setupPage('NickName', { question: '我的英文名', next: '保存' }, [
  moq('waits', 'speakHappy', 0.4),
  beside(
    room,
    paperCard({ x: -490, y: feet - 590, width: 980, height: 590 }, [
      box({ x: 24, y: 24, width: 932, height: 150, radius: 32, fill: '#2E9D93' }),
      text('Hello! My name is', { x: 490, y: 98, align: 'middle', style: '大标题_粗', scale: 1.1, color: 'label' }),
      text('Lily', { name: 'name', x: 490, y: 300, width: 880, align: 'middle', style: '大标题_粗', scale: 3 }),
      roundButton('speaker', 406, 484, { name: 'listen' }),
      roundButton('again', 574, 484, { name: 'another' }),
    ]),
  ),
])

/** The page for the birthday, with wheels from the code. The child can only go on once it has turned them. */
export const birthdayStage = setupPageWithWay(
  // The button to go on, and its grey version while there is no answer.
  ['frame_11712785114', 'frame_1171278711'],
  'BirthdayStage',
  { question: '你的生日是哪一天？', step: 2 },
  [
    moq('is_glad', 'cheer', 0.5),
    beside(
      room,
      ...legs(1000, 832),
      panel({ x: -500, y: 232, width: 1000, height: 600 }, [
        // The wheels with year, month and day.
        frame({ name: 'frame_1171279178', x: 66, y: 66, width: 868, height: 454, radius: 48, fill: '#FFFDF7' }),
      ]),
      drawn(
        'img_birthday_cake',
        { x: 116, y: feet - 166, width: 200, height: 200 },
        picture('birthday-cake', 216, feet - 66, 200),
      ),
    ),
  ],
)

interface Option<Name extends string> {
  name: Name
  label: string
  lines?: 1 | 2
  drawing: Svg
  /** The text in the answer's bubble. */
  says?: string
}

/** A row of answers on cards over the whole jetty; Moq looks over the first one. */
function cards<const Name extends string>(width: number, height: number, options: readonly Option<Name>[]) {
  const gap = 32
  const left = 1104 - (options.length * (width + gap) - gap) / 2
  const y = feet - height
  const moq = overEdge('moq', left + width / 2, y, 370)
  return alone(
    feet,
    moq.behind,
    ...options.map((option, index) =>
      optionCard(
        {
          ...option,
          chosen: `${option.name}_chosen` as const,
          x: left + index * (width + gap),
          y,
          width,
          height,
        },
        option.says ? [text(option.says, { x: width / 2, y: 108, align: 'middle', style: '中标题_粗' })] : [],
      ),
    ),
    moq.paws,
  )
}

const grown = (who: 'girl' | 'jim', part: number, thing: string) =>
  actor(who, -39, 0, 390 * part) + picture(thing, 109, -51, 101)

export const ageStage = setupPage('AgeStage', { question: '你几岁了？', step: 3 }, [
  cards(390, 540, [
    { name: 'age_1', label: '0-3岁', drawing: grown('girl', 0.46, 'baby-bottle') },
    { name: 'age_2', label: '3-6岁', drawing: grown('jim', 0.56, 'teddy-bear') },
    { name: 'age_3', label: '6-8岁', drawing: grown('girl', 0.67, 'backpack') },
    { name: 'age_4', label: '8-12岁', drawing: grown('jim', 0.78, 'books') },
    { name: 'age_5', label: '12岁+', drawing: grown('girl', 0.84, 'graduation-cap') },
  ]),
])

/** A bird that says as much as the child can say, for those who can't read the answer. */
const bird = (name: string, says?: string) => {
  const width = says ? Math.max(264, textWidth(says, '中标题_粗') + 60) : 200
  const silence = says ? '' : [-44, 0, 44].map(x => disc(x, -318, 11, colors.tan)).join('')
  return (
    bubble({ x: -width / 2, y: -370, width, height: 104 }, { x: -10, y: -215 }) +
    silence +
    picture(name, 0, -95, name === 'parrot' ? 232 : 215)
  )
}

export const englevelStage = setupPage('EnglevelStage', { question: '你会说多少英语？', step: 4 }, [
  cards(440, 610, [
    { name: 'level_1', label: '零基础', lines: 2, drawing: bird('egg') },
    {
      name: 'level_2',
      label: '能认读少量单词\n及常用问答句',
      lines: 2,
      says: 'Hi!',
      drawing: bird('hatching-chick', 'Hi!'),
    },
    {
      name: 'level_3',
      label: '能听懂并复述\n3~5句简短小故事',
      lines: 2,
      says: 'I can fly!',
      drawing: bird('baby-chick', 'I can fly!'),
    },
    {
      name: 'level_4',
      label: '能进行1~2分钟的\n简单口语输出',
      lines: 2,
      says: 'Let me tell...',
      drawing: bird('parrot', 'Let me tell...'),
    },
  ]),
])

const shown = (name: string) => disc(0, -176, 158, '#FFFFFF', 0.55) + picture(name, 0, -176, 238)

export const purposeStage = setupPage('PurposeStage', { question: '你最想学什么？', step: 5, next: '出发' }, [
  cards(440, 560, [
    { name: 'purpose_1', label: '开口说英语', drawing: shown('parrot') },
    { name: 'purpose_2', label: '学好课本', drawing: shown('school') },
    { name: 'purpose_3', label: '多背单词', drawing: shown('input-latin-letters') },
  ]),
])

/** The legs of a board, so that it stands on the jetty. */
function legs(width: number, foot: number): DrawnNode<never>[] {
  return [110 - width / 2, width / 2 - 160].map(x =>
    box({ x, y: foot - 30, width: 50, height: feet - foot + 40, radius: 8, fill: 'woodDark' }),
  )
}
