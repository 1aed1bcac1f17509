import {
  actor,
  awning,
  block,
  type Color,
  colors,
  covers,
  disc,
  mole,
  oval,
  type PictureName,
  picture,
  place,
  plank,
  stroke,
} from '../art'
import {
  art,
  backButton,
  component,
  cornerMark,
  drawn,
  frame,
  image,
  left,
  locked,
  middle,
  overEdge,
  panel,
  paperCard,
  right,
  ring,
  roundButton,
  screen,
  spare,
  standing,
  text,
  titlePlank,
  wide,
} from '../kit'
import { childPicture } from './parts/childPicture'
import { courseCounts } from './parts/courseCounts'
import { islandsButton } from './parts/islandsButton'

const step = { width: 480, height: 586 } as const
const scene = { x: 24, y: 24, width: 432, height: 380, radius: 32 }
const { width, height } = scene

/** One step of a course, with its star. The code sets the picture. */
export const compTask1 = component(
  'compTask1',
  {
    ...step,
    pictures: [
      spare(
        'img_step_report',
        width,
        height,
        covers.school(width, height) +
          actor('girl', width * 0.24, height * 0.99, height * 0.6, { motion: 'cheer', moment: 0.5 }),
      ),
    ],
  },
  [
    frame({ y: 46, width: 480, height: 540 }, [
      paperCard({ width: 480, height: 540 }, [
        art('img_step', scene, covers.school(width, height)),
        locked('locked', { width: 480, height: 540 }, { hidden: true }),
        text('接任务', { name: 'title', x: 40, y: 466, width: 300, style: '中标题_粗' }),
      ]),
      frame({ name: 'current', width: 480, height: 540, hidden: true }, [
        ring({ width: 480, height: 540 }, 'orange', 'orangeLip'),
        roundButton('play', 392, 502, { size: 146, kind: 'main' }),
      ]),
      frame({ name: 'done', x: 380, y: -8, width: 96, height: 96, hidden: true }, [cornerMark('check', 48, 48)]),
    ]),
    image('img_star1', { x: 176, y: 0, width: 128, height: 128 }),
  ],
)

const bench = { x: 226, y: 836, width: 1756, foot: 1186 }
const moq = overEdge('moq', 1810, bench.y, 430, 'nod', 'guide')
const legs = [bench.x + 50, bench.x + bench.width - 104]
  .map(x => block({ x, y: bench.y + 40, width: 54, height: bench.foot - bench.y - 40 }, colors.woodDark, 12))
  .join('')

/** Between the level's sign and the cards. */
const blackboard = { x: 664, y: 172, width: 880, height: 196 }
const chalk = (line: string) => stroke(line, '#F4F1E4', 9, 0.9)

/**
 * One course on the map, in the place of its story: its steps stand on a bench, and below hangs what the child will be
 * able to say.
 */
export const compStage1 = screen('compStage1', {}, [
  // The blackboard is for courses in a classroom, whose window and shelf are out of sight on a narrow screen.
  middle(
    frame({ name: 'blackboard', ...blackboard, hidden: true }, [
      drawn(
        'img_map_blackboard',
        { x: 0, y: 0, width: blackboard.width, height: blackboard.height },
        block({ x: 0, y: 8, width: blackboard.width, height: blackboard.height - 8 }, colors.woodDark, 30) +
          block({ x: 0, y: 0, width: blackboard.width, height: blackboard.height - 12 }, '#C98B52', 30) +
          block({ x: 22, y: 22, width: blackboard.width - 44, height: blackboard.height - 56 }, '#3E7A68', 16) +
          chalk('M100 92 a30 30 0 1 0 60 0 a30 30 0 1 0 -60 0 M130 50 v-8 M130 134 v8 M88 92 h-8 M172 92 h8') +
          chalk('M710 134 v-50 l40 -34 l40 34 v50 Z M738 134 v-30 h24 v30'),
      ),
      text('Aa  Bb  Cc', { x: 440, y: 94, align: 'middle', style: '大标题_粗', scale: 1.3, color: 'label' }),
    ]),
  ),
  standing(
    'middle',
    bench.foot,
    moq.behind,
    drawn(
      'img_bench',
      { x: bench.x - 10, y: bench.y, width: bench.width + 20, height: 390 },
      oval(1104, bench.foot, bench.width / 2, 26, colors.text, 0.22) +
        legs +
        block({ x: bench.x, y: bench.y + 14, width: bench.width, height: 60 }, colors.brown, 26) +
        block({ x: bench.x, y: bench.y, width: bench.width, height: 56 }, '#C98B52', 26) +
        block({ x: bench.x + 26, y: bench.y + 8, width: bench.width - 52, height: 10 }, '#E6B983', 5),
    ),
    moq.paws,
    // The mole, who stands in Moq's place when a word was forgotten. The child gets it back by playing.
    frame({ name: 'mole', x: 1670, y: 480, width: 280, height: 390, hidden: true }, [
      drawn('img_map_mole', { x: 0, y: 0, width: 280, height: 390 }, mole(140, 380, 1.12, { drawing: '' })),
      text('spicy', { name: 'weak', x: 140, y: 262, width: 230, align: 'middle', style: '小号文字_粗' }),
    ]),
    frame({ name: 'step1', x: 274, y: 378, width: 394, height: 481 }),
    frame({ name: 'step2', x: 718, y: 378, width: 394, height: 481 }),
    frame({ name: 'step3', x: 1162, y: 378, width: 394, height: 481 }),
    panel({ x: 296, y: 926, width: 1616, height: 234 }, [
      // This shows what the child learns in the course.
      roundButton('notes', 1516, 110, { name: 'frame_1171278425' }),
      text('L-2:The Cooking Contest', { name: 'title', x: 70, y: 78, width: 930, style: '大标题_粗' }),
      text('会评价味道，会说“最……的”', {
        name: 'goal',
        x: 70,
        y: 156,
        width: 740,
        style: '小号文字',
        color: 'textSoft',
      }),
      text('salt、sugar、sweet...', {
        name: 'hxzs',
        x: 1426,
        y: 156,
        width: 600,
        align: 'end',
        style: '小号文字_粗',
        color: 'caramelDark',
      }),
      courseCounts({ x: 1016, y: 58, width: 410, along: 'end' }),
    ]),
  ),
])

const stall = (x: number, stripes: [Color, Color]) =>
  oval(x + 324, 1146, 330, 28, colors.text, 0.22) +
  block({ x: x + 24, y: 420, width: 600, height: 640 }, '#EBCB98') +
  [x + 16, x + 600].map(post => block({ x: post, y: 420, width: 32, height: 730 }, '#94562A', 8)).join('') +
  block({ x, y: 1066, width: 648, height: 44 }, '#C98B52', 20) +
  place(x - 21, 330, awning(552, 0, stripes))

/** The end of a unit, with its review and its test at two stalls of the fair. */
export const compStage3 = screen('compStage3', {}, [
  middle(
    text('Unit 2', {
      name: 'units',
      x: 1104,
      y: 240,
      width: 700,
      align: 'middle',
      style: '大标题_粗',
      scale: 1.8,
      color: 'brown',
      shadow: 'paper',
    }),
  ),
  standing(
    'middle',
    1150,
    drawn(
      'img_stalls',
      { x: 300, y: 320, width: 1608, height: 860 },
      stall(330, ['#5FA99C', '#FFF4E0']) + stall(1230, ['#E2694A', '#FFF4E0']),
    ),
    // The places for the unit's review and its test.
    frame({ name: 'frame_1171278488', x: 414, y: 484, width: 480, height: 600 }),
    frame({ name: 'frame_1171278489', x: 1314, y: 484, width: 480, height: 600 }),
    drawn(
      'img_moq_leads',
      { x: 930, y: 720, width: 350, height: 440 },
      actor('moq', 1104, 1140, 380, { motion: 'run', moment: 0.2 }),
    ),
  ),
])

const rope = (x: number) => stroke(`M${x} -10 V60`, '#A9773F', 14) + stroke(`M${x - 3} -10 V60`, colors.tan, 6)
const small = { style: '超小号文字_粗', color: '#F6DDB4', shadow: 'brown', width: 200, align: 'middle' } as const

/** The parts of the map that stay while the child turns from one course to the next. */
export default screen('HomeStage1', {}, [
  wide(frame({ name: 'scroll', width: 2208, height: 1242 })),
  left(
    backButton('btn_back'),
    // This leads to the child's own page.
    childPicture('Frame 1171278386', 186),
    islandsButton(408),
    // This leads back to the course that the child is in.
    roundButton('here', 110, 870, { name: 'frame_1171278440' }),
    roundButton('back', 110, 1030, { name: 'previous', size: 150 }),
  ),
  middle(
    // The level and unit in sight; a tap leads to the map of all levels.
    frame({ name: 'frame_1171278478', x: 784, width: 640, height: 170 }, [
      drawn(
        'img_map_board',
        { x: 0, y: 0, width: 640, height: 170 },
        rope(130) + rope(510) + plank({ x: 0, y: 32, width: 640, height: 116 }),
      ),
      text('Level 8', {
        name: 'level_1',
        x: 168,
        y: 82,
        width: 230,
        align: 'middle',
        style: '大标题_粗',
        scale: 0.9,
        color: 'label',
        shadow: 'brown',
      }),
      text('Unit2', {
        name: 'Unit1',
        x: 358,
        y: 84,
        width: 130,
        align: 'middle',
        style: '小标题_粗',
        color: '#F6DDB4',
        shadow: 'brown',
      }),
      text('剑桥二级', { name: 'Starters', x: 506, y: 66, ...small }),
      text('四年级上册', { name: 'school', x: 506, y: 104, ...small }),
    ]),
  ),
  right(
    // These lead to the study notes and to the settings.
    roundButton('notes', 1962, 92, { name: 'frame_11712783913' }),
    roundButton('gear', 2098, 92, { name: 'frame_1171279095' }),
    // These lead to the campaigns, the ranking and the level test.
    paperThing('frame_11712783914', 'party-popper', 268),
    paperThing('frame_1171278392', 'trophy', 414),
    paperThing('frame_1171278424', 'graduation-cap', 560),
    roundButton('forward', 2098, 1030, { name: 'following', size: 150 }),
    roundButton('forward', 2098, 1030, { name: 'next', size: 176, kind: 'main' }),
  ),
])

/** A round button with a thing on it: campaigns, the ranking, the level test. */
function paperThing<const Name extends string>(name: Name, thing: PictureName, y: number) {
  return frame({ name, x: 2032, y: y - 66, width: 132, height: 132 }, [
    drawn(
      `img_map_${thing}`,
      { x: 0, y: 0, width: 132, height: 132 },
      disc(66, 72, 60, colors.tanLip) + disc(66, 61, 60, '#FCE5B8') + picture(thing, 66, 61, 78),
    ),
  ])
}

const goals = { x: 454, y: 218, width: 1300, height: 880 }
const fox = overEdge('fox', goals.x + 220, goals.y, 340)
const headings = ['puzzle-piece', 'speech-balloon', 'light-bulb', 'bullseye'] as const

/** What the child learns in a course. The code puts it in; what is longer than the panel can be scrolled. */
export const studyGoals = screen(
  'studyGoals',
  {
    fill: 'mask',
    pictures: headings.map(thing => spare(`img_goal_${thing}`, 64, 64, picture(thing, 32, 32, 64))),
  },
  [
    middle(
      fox.behind,
      // The goals, which can be longer than the panel.
      panel(goals, [frame({ name: 'frame_1171278488', x: 78, y: 84, width: 1176, height: 724 })]),
      titlePlank('学习目标', { middle: 1104, y: goals.y }),
      fox.paws,
      roundButton('check', 1104, 1140, { name: 'close', size: 146, kind: 'main' }),
    ),
  ],
)
