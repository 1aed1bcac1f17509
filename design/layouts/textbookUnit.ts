import {
  type Actor,
  actor,
  block,
  colors,
  covers,
  cropped,
  disc,
  type PictureName,
  picture,
  place,
  type Svg,
  shape,
  shelf,
} from '../art'
import {
  art,
  backdrop,
  between,
  box,
  button,
  checkMark,
  chosenFace,
  circle,
  column,
  component,
  cornerMark,
  drawn,
  frame,
  image,
  left,
  middle,
  overEdge,
  panel,
  paperCard,
  progressBar,
  right,
  ring,
  roundButton,
  row,
  screen,
  spare,
  spread,
  stiff,
  stretching,
  text,
  titleBoard,
  titlePlank,
  wide,
} from '../kit'
import { childPicture } from './parts/childPicture'
import { islandsButton } from './parts/islandsButton'
import { schoolBook } from './parts/schoolBooks'

// The unit's steps lie on a table. The code puts the unit's own place behind the page.

const table = 838
const lower = 948
const tableAndShelf = backdrop(
  'unitTable',
  width =>
    shelf(width, table) +
    block({ x: 0, y: 900, width, height: 342 }, '#7C4A2B') +
    block({ x: 0, y: 900, width, height: 40 }, '#4A2412', 0, 0.45) +
    shelf(width, 1190),
)

interface Step {
  /** The step's picture, drawn around the middle of the foot of its window. */
  drawing: Svg
  ground: string
}

const friend = (who: Actor, motion: string, x: number, height = 196) =>
  actor(who, x, -6, height, { motion, moment: 0.5 })
const steps = {
  img_xx: {
    ground: '#DDEFC8',
    drawing: friend('moq', 'point', -46) + picture('input-latin-letters', 82, -104, 110),
  },
  img_xt: { ground: '#CDE6EE', drawing: friend('rabbit', 'tuneIn', -46) + picture('open-book', 78, -92, 116) },
  img_ld: {
    ground: '#FBE0A8',
    drawing: friend('girl', 'speak', -52, 200) + picture('studio-microphone', 78, -96, 128),
  },
  img_lx: { ground: '#DCD3EA', drawing: friend('fox', 'drum', -6, 206) + picture('musical-notes', 98, -160, 74) },
  img_py: {
    ground: '#F9D2CB',
    drawing: friend('jim', 'speakHappy', -54, 200) + picture('clapper-board', 80, -90, 118, 6),
  },
  img_tx: { ground: '#DDEFC8', drawing: friend('teacher', 'speak', -58, 186) + picture('memo', 74, -92, 126) },
} as const satisfies Record<string, Step>

const window = { width: 266, height: 236 }
const inWindow = ({ ground, drawing }: Step, { width, height } = window) => {
  const size = { x: 0, y: 0, width, height }
  return cropped(size, 32, block(size, ground) + place(width / 2, height - 4, drawing))
}
const stepPictures = Object.entries(steps).map(([name, step]) =>
  spare(name, window.width, window.height, inWindow(step)),
)

const way = { width: 300, height: 112 } as const

/** A tab for one of the two ways through the unit; the chosen one comes further out of the edge. */
function wayTab<const Name extends string, const Chosen extends string>(
  name: Name,
  chosen: Chosen,
  { y, label, thing }: { y: number; label: string; thing: PictureName },
) {
  const honey = { width: 272, height: way.height }
  return frame({ name, x: 0, y, ...way }, [
    frame({ x: -44, width: honey.width + 44, height: way.height }, [
      box({ width: honey.width + 44, height: 98, radius: 44, fill: '#FCE5B8', lip: { height: 14, color: 'tanLip' } }),
    ]),
    frame(
      { name: chosen, x: -44, width: way.width + 44, height: way.height },
      chosenFace({ width: way.width + 44, height: way.height }),
    ),
    drawn(`img_way_${thing}`, { x: 36, y: 14, width: 68, height: 68 }, picture(thing, 70, 48, 68)),
    text(label, { x: 118, y: 49, style: '小标题_粗' }),
  ])
}

const bookCard = { width: 610, height: 222 } as const
const courseCard = { width: 530, height: 222 } as const
const paperFace = { height: 208, radius: 48, fill: 'paper', lip: { height: 14, color: 'tanLip' } } as const

/** A round button in the middle of its share of the row. */
function goesTo<const Name extends string>(name: Name, thing: PictureName) {
  const part = { x: 0, y: 0, width: 140, height: 152 }
  return stretching(
    frame({ width: 216, height: 222 }, [
      frame({ name, hold: 'middle', ...part, x: 38, y: 36 }, [
        drawn(
          `img_goes_to_${thing.replaceAll('-', '_')}`,
          part,
          disc(70, 82, 68, colors.tanLip) + disc(70, 70, 68, '#FCE5B8') + picture(thing, 70, 70, 90),
        ),
      ]),
    ]),
  )
}

/** The page of a textbook unit: its steps are on the table, and the next one is marked. */
export const learnStage1 = screen('learnStage1', { background: tableAndShelf }, [
  between(
    { y: lower, before: 316, after: 40 },
    // Where a unit has no course, the others share its room.
    row({ width: 1852, height: 222, gap: 16, along: 'apart' }, [
      stretching(
        // The child's textbook; a tap lets it choose another unit.
        row({ name: 'frame_11712781400', ...bookCard, padding: [16, 20], gap: 20, ...paperFace }, [
          stiff(frame({ width: 124, height: 164 }, [schoolBook(0, 0, 164)])),
          stretching(
            column({ width: 400, height: 176, along: 'apart', across: 'start' }, [
              text('三年级上册', { name: '三年级上册', width: 204, style: '小标题_粗' }),
              text('彩虹桥英语', { name: 'version', width: 224, style: '超小号文字_细', color: 'textSoft' }),
              text('晨溪教育出版社', { name: '外研社', width: 224, style: '超小号文字_细', color: 'textSoft' }),
              stretching(
                row({ width: 400, height: 44, gap: 16 }, [
                  stretching(progressBar('rectangle_58404', { x: 0, y: 0, width: 300, height: 40 })),
                  text('2 / 6', { name: 'percent', width: 84, style: '小号文字_粗' }),
                ]),
              ),
            ]),
          ),
        ]),
      ),
      stretching(
        // The course that belongs to the unit.
        row({ name: 'frame_1171278615', ...courseCard, padding: [16, 18], gap: 16, ...paperFace }, [
          stiff(art('img_course', { x: 0, y: 0, width: 136, height: 136 }, covers.kite(136, 136), { radius: 26 })),
          stretching(
            column({ width: 320, height: 130, along: 'apart', across: 'start' }, [
              row({ height: 56, gap: 12 }, [
                text('Level4', { name: 'Level1', width: 130, hug: true, style: '小号文字_粗' }),
                text('L3', { name: 'L-1', width: 60, hug: true, style: '小号文字_粗' }),
              ]),
              text('对标剑桥启蒙', { name: '对标剑桥一级', width: 184, style: '超小号文字_粗', color: 'caramelDark' }),
            ]),
          ),
        ]),
      ),
      // These lead to the ranking, the campaigns and the island for beginners.
      goesTo('frame_1171278392', 'trophy'),
      goesTo('frame_11712783914', 'party-popper'),
      goesTo('frame_1171279447', 'castle'),
    ]),
  ),
  // The steps of the unit.
  wide(frame({ name: 'frame_1171279276', y: 176, width: 2208, height: 764 })),
  left(
    wayTab('frame_1171278703', 'frame_1171278698', { y: lower - 4, label: '跟着走', thing: 'footprints' }),
    wayTab('frame_1171278704', 'frame_1171278699', { y: lower + 118, label: '自己选', thing: 'basket' }),
    // This leads to the child's own page.
    childPicture('frame_1171278386'),
    islandsButton(),
  ),
  middle(titleBoard('Unit 4 In the Kitchen', { name: 'UnitTitle', width: 1000, style: '中标题_粗' })),
  right(
    // This leads to the study notes.
    roundButton('notes', 1962, 92, { name: 'frame_11712783913' }),
    roundButton('grid', 2098, 92, { name: 'study_set' }),
  ),
])

const card = { width: 310, height: 590 } as const

/** A step of the unit: its picture, how long it takes, and its stars once it is done. */
export const compLearnItem = component('compLearnItem', { ...card, pictures: stepPictures }, [
  box({ x: -4, y: 580, width: 318, height: 30, radius: 15, fill: 'brown', opacity: 0.28 }),
  paperCard(card, [
    frame({ name: 'next', ...card }, [ring(card, 'orange', 'orangeLip')]),
    image('img_xt', { x: 22, y: 22, ...window, radius: 32 }),
    text('课文熏听', { name: '课文熏听', x: 155, y: 298, width: 280, align: 'middle', style: '小标题_粗' }),
    row({ x: 15, y: 328, width: 280, height: 40, gap: 24, along: 'middle' }, [
      text('1分钟', { name: '1分钟', width: 120, hug: true, style: '超小号文字_细', color: 'textSoft' }),
      text('P1', { name: 'P1', width: 90, hug: true, style: '超小号文字_细', color: 'textSoft' }),
    ]),
    box({ x: 22, y: 380, width: 266, height: 128, radius: 30, fill: '#FBF0D8' }),
    // The words or sentences of the step.
    frame({ name: 'frame_1171278591', x: 22, y: 380, width: 266, height: 128 }),
    row({ name: 'frame_1171278592', x: 22, y: 514, width: 266, height: 56, gap: 6, along: 'middle' }, [
      image('img_star1', { width: 56, height: 56 }),
      image('img_star2', { width: 56, height: 56 }),
      image('img_star3', { width: 56, height: 56 }),
    ]),
  ]),
  circle({ x: 31, y: 34, r: 36, fill: 'brown' }),
  text('1', { name: '1', x: 31, y: 34, width: 60, align: 'middle', style: '小号文字_粗', color: 'label' }),
  frame({ name: 'done', x: 219, y: -14, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
  frame({ name: 'play', x: 190, y: 500, width: 150, height: 150 }, [
    roundButton('play', 75, 75, { size: 136, kind: 'main' }),
  ]),
])

const choice = { width: 520, height: 302 } as const

/** A step as the child chooses it by itself: the same ones, larger and in any order. */
function chosenByOneself<const Name extends string>(name: Name, label: string, { ground, drawing }: Step, y: number) {
  const size = { width: 270, height: 244 }
  return paperCard({ name, x: -choice.width / 2, y, ...choice }, [
    drawn(`img_choose_${name}`, { x: 22, y: 22, ...size }, place(22, 22, inWindow({ ground, drawing }, size))),
    text(label, { x: 404, y: 144, align: 'middle', style: '小标题_粗', scale: 1.1 }),
  ])
}

export const learnStage2 = screen('learnStage2', {}, [
  between(
    { y: 478, before: 0, after: 0 },
    box({ width: 2208, height: 34, fill: 'woodLight', lip: { height: 16, color: 'woodDark' } }),
  ),
  spread(
    [
      [
        chosenByOneself('frame_1171278042', '单词学习', steps.img_xx, 190),
        chosenByOneself('frame_1171278043', '单词练习', steps.img_lx, 528),
      ],
      [
        chosenByOneself('frame_1171278041', '课文熏听', steps.img_xt, 190),
        chosenByOneself('frame_1171278046', '动画配音', steps.img_py, 528),
      ],
      [
        chosenByOneself('frame_1171278045', '课文跟读', steps.img_ld, 190),
        chosenByOneself('frame_1171278044', '单词听写', steps.img_tx, 528),
      ],
    ],
    24,
  ),
])

const rules = { x: 404, y: 250, width: 1400, height: 900 }
const moq = overEdge('moq', rules.x + 230, rules.y, 400)
const written =
  block({ x: -86, y: -96, width: 172, height: 192 }, '#FFFDF7', 14) +
  [-50, -12, 26, 64].map(y => block({ x: -62, y, width: 124, height: 6 }, '#CDE6EE')).join('')
const ruleSteps = [
  { name: 'hear', ground: '#CDE6EE', drawing: picture('headphone', 0, 0, 180), label: '听一听' },
  { name: 'write', ground: '#FBE0A8', drawing: written + picture('pencil', 60, 30, 130), label: '写在纸上' },
  { name: 'photograph', ground: '#DDEFC8', drawing: picture('camera', 0, 0, 180), label: '拍一拍' },
]

/** The rules before a dictation: listen, write, take a picture. */
export const wordLWRule = screen('wordLWRule', { fill: 'mask' }, [
  middle(
    moq.behind,
    panel(rules, [
      ...ruleSteps.flatMap(({ name, ground, drawing, label }, index) => {
        const x = 100 + index * 430
        return [
          drawn(
            `img_rule_${name}`,
            { x, y: 112, width: 390, height: 280 },
            block({ x, y: 112, width: 340, height: 280 }, ground, 48) +
              place(x + 170, 252, drawing) +
              (index < 2 ? shape(`M${x + 362} 222 L${x + 390} 252 L${x + 362} 282 Z`, colors.tan) : ''),
          ),
          text(label, { x: x + 170, y: 440, align: 'middle', style: '中标题_粗' }),
        ]
      }),
      roundButton('pause', 532, 526, { size: 72 }),
      text('还没写完？先暂停', { x: 586, y: 526, style: '中号文字' }),
      frame({ name: 'not_again', x: 500, y: 578, width: 400, height: 110 }, [
        frame({ x: 60, y: 25, width: 60, height: 60 }, [checkMark('checked')]),
        text('不再提示', { x: 146, y: 55, style: '中号文字', color: 'textSoft' }),
      ]),
      button('准备好了', { name: 'ok_btn', x: 371, y: 708, width: 658 }),
    ]),
    titlePlank('单词听写', { middle: 1104, y: rules.y }),
    moq.paws,
    roundButton('close', rules.x + rules.width - 20, rules.y + 20, { name: 'close' }),
  ),
])
