import { actor, jetty, picture, riverside } from '../art'
import {
  alone,
  backButton,
  backdrop,
  between,
  box,
  button,
  circle,
  column,
  component,
  type DrawnNode,
  drawn,
  frame,
  left,
  middle,
  overEdge,
  panel,
  right,
  row,
  screen,
  showLetters,
  signPicture,
  standing,
  stiff,
  stretching,
  text,
  titleBoard,
  titlePlank,
  toggle,
  widePanel,
} from '../kit'
import { bandTabs } from './parts/bandTabs'
import { count, fact } from './parts/levelAbout'

const days = [1, 2, 3, 4, 5, 6, 7] as const
const weekDays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']
const deck = 740
const feet = deck + 44

const river = (season: 'spring' | 'summer' | 'autumn') =>
  backdrop(`plan_${season}`, width => riverside(width, season, 760))

/** The days of the week, with the learning days in green. */
const week = <const Name extends string>(name: Name, x: number, y: number, size: number) =>
  row(
    { x, y, height: size, gap: 14 },
    days.map(day =>
      frame({ width: size, height: size }, [
        circle({ x: size / 2, y: size / 2, r: size / 2, fill: '#EBD7B4' }),
        frame({ name: `${name}_${day}`, width: size, height: size }, [
          circle({ x: size / 2, y: size / 2, r: size / 2, fill: 'lime' }),
        ]),
        text(weekDays[day - 1]?.slice(1) ?? '', {
          x: size / 2,
          y: size / 2,
          width: size,
          align: 'middle',
          style: '小号文字_粗',
        }),
      ]),
    ),
  )

/** A signpost with a level. `after` is the text for when the child will reach it; without a plan there is none. */
function signpost<
  const Name extends string,
  const Level extends string,
  const Band extends string,
  const When extends string = never,
>(name: Name, x: number, { level, band, after }: { level: Level; band: Band; after?: When }) {
  const width = 400
  const height = 480
  return frame({ name, x: x - width / 2, y: feet - height, width, height }, [
    box({ x: 90, y: 470, width: 220, height: 22, radius: 11, fill: 'brown', opacity: 0.28 }),
    box({ x: 180, y: 260, width: 40, height: 220, radius: 12, fill: 'woodDark' }),
    panel({ y: 80, width, height: 250 }, [
      text('Level 5', {
        name: level,
        x: 200,
        y: 92,
        width: 360,
        align: 'middle',
        ...showLetters,
        scale: 1.4,
      }),
      text('剑桥启蒙', {
        name: band,
        x: 200,
        y: 172,
        width: 340,
        align: 'middle',
        style: '小号文字',
        color: 'textSoft',
      }),
    ]),
    ...(after
      ? [
          frame({ name: `${name}_when`, width, height: 110 }, [
            titlePlank('4周后', { name: after, middle: 200, y: 44, width: 420, style: '小标题_粗' }),
          ]),
        ]
      : [hereMark(388, 92)]),
  ])
}

const hereMark = (x: number, y: number) =>
  frame({ x: x - 48, y: y - 48, width: 96, height: 96 }, [
    circle({ x: 48, y: 48, r: 48, fill: 'label' }),
    circle({ x: 48, y: 48, r: 38, fill: 'lime' }),
    signPicture('here', 48, 48, 56, 'label'),
  ])

/** The page about the plan: where it leads, with this level, the next one and the last along the river. */
export const studyPlan3 = screen(
  'studyPlan3',
  { background: backdrop('plan_jetty', width => riverside(width, 'spring', 760) + jetty(width, deck)) },
  [
    standing(
      'middle',
      feet,
      drawn('img_moq_plans', { x: 20, y: feet - 560, width: 440, height: 580 }, actor('moq', 240, feet, 520)),
      signpost('sign_here', 700, { level: 'Level 5', band: '剑桥一级' }),
      signpost('sign_next', 1280, { level: 'Level 6', band: '剑桥二级', after: '4周后' }),
      signpost('sign_last', 1860, { level: 'last_level', band: '剑桥三级', after: '2年12个月后' }),
    ),
    middle(
      titleBoard('学习计划'),
      panel({ x: 304, y: 920, width: 1600, height: 250 }, [
        drawn(
          'img_plan_calendar',
          { x: 56, y: 60, width: 110, height: 110 },
          picture('spiral-calendar', 111, 115, 110),
        ),
        // This is shown while there is a plan.
        frame({ name: 'Group 1410140268', x: 190, y: 0, width: 1010, height: 236 }, [
          text('每周4天', { name: '7天', x: 0, y: 76, width: 240, style: '小标题_粗' }),
          text('每天2节', { name: '1节', x: 0, y: 150, width: 240, style: '小标题_粗' }),
          week('day', 260, 72, 92),
        ]),
        frame({ name: 'plan_done', x: 190, y: 0, width: 1010, height: 236 }, [
          text('计划完成啦！', { x: 0, y: 112, style: '大标题_粗' }),
        ]),
        // This is shown while there is no plan.
        frame({ name: 'Frame 2090052862', x: 190, y: 0, width: 1010, height: 236 }, [
          text('还没有学习计划', { x: 0, y: 112, style: '大标题_粗' }),
        ]),
        button('修改计划', {
          name: 'Frame 1171277476',
          labelName: 'change_plan',
          x: 1230,
          y: 62,
          width: 310,
          kind: 'second',
        }),
      ]),
    ),
    left(backButton('btn_back')),
  ],
)

const beforeList = 336
const list = { width: 340, height: 930 }
const about = { width: 1400, height: 760 }
const facts = about.width - 44 - 88
const half = { width: (facts - 24) / 2, height: 88 }
const moqAbove = overEdge('moq', 1920, 226, 384)

/** The first page of the plan's form: the bands, the levels of the chosen one, and what a level brings. */
export const studyPlan1 = screen('studyPlan1', { background: river('autumn') }, [
  left(
    // The tabs of the bands, from the beginners' to the last one.
    ...bandTabs(['Group 1410140253', 'Group 1410140254', 'Group 1410140255', 'Group 1410140256']),
    panel({ x: beforeList, y: 226, ...list }, [
      // The levels of the chosen band.
      frame({ name: 'Frame 1171278181', x: 22, y: 22, width: list.width - 44, height: list.height - 58 }),
    ]),
    backButton('btn_back'),
  ),
  right(moqAbove.behind),
  between(
    { y: 226, before: beforeList + list.width + 44, after: 48 },
    widePanel(
      about,
      column(
        {
          width: about.width - 44,
          height: about.height - 44,
          padding: [30, 44],
          fill: 'paper',
          radius: 52,
          along: 'apart',
          across: 'start',
        },
        [
          row({ height: 120, gap: 52 }, [
            text('Level 7', {
              name: 'Level 1',
              width: 420,
              hug: true,
              ...showLetters,
              scale: 1.6,
            }),
            text('剑桥二级', { name: '剑桥启蒙', width: 300, style: '小标题_粗', color: 'textSoft' }),
          ]),
          fact('phonetics', 'ear', '语音:听懂一段完整的经历，能按顺序复述。', { width: facts, size: 76 }),
          fact('grammar', 'puzzle-piece', '语法:went, saw, ate 等不规则过去式', { width: facts, size: 76 }),
          fact('topics', 'world-map', '话题:海滩、野餐、书信、火车、博物馆、球赛', { width: facts, size: 76 }),
          counts(count('会说的单词', '89', half), count('会说的句型', '30', half)),
          counts(count('听得懂的单词', '600', half), count('听得懂的句型', '300', half)),
        ],
      ),
    ),
  ),
  right(moqAbove.paws),
  between(
    { y: 1040, before: beforeList + list.width + 44, after: 48 },
    row({ width: about.width, height: 120, along: 'middle' }, [
      stiff(button('下一步', { name: 'Frame 1171278700', width: 658 })),
    ]),
  ),
  middle(titleBoard('学习计划')),
])

function counts<const Names extends string>(...both: DrawnNode<Names>[]) {
  return stretching(row({ width: facts, height: half.height, gap: 24 }, both))
}

const item = { width: 296, height: 156 } as const

/** A level that can be chosen. */
export const compLearnsItem = component('compLearnsItem', item, [
  toggle('Level2', {
    name: 'level',
    chosen: 'chosen',
    labelName: 'Level2',
    style: '小标题_粗',
    x: 14,
    y: 14,
    width: 268,
    height: 128,
  }),
])

const form = { x: 204, y: 230, width: 1800, height: 770 }
const moqBeside = overEdge('moq', 1764, form.y, 388)
const lessons = [1, 2, 3] as const

/** The second page of the plan's form: which days, and how many lessons on each. Both are tapped, and nothing is typed. */
export const studyPlan2 = screen('studyPlan2', { background: river('summer') }, [
  alone(
    1170,
    moqBeside.behind,
    panel(form, [
      drawn('img_plan_days', { x: 80, y: 62, width: 92, height: 92 }, picture('spiral-calendar', 126, 108, 92)),
      text('每周学习', { x: 192, y: 108, style: '中号文字' }),
      text('4天', { name: '1天', x: 400, y: 106, width: 200, style: '大标题_粗', color: 'caramel' }),
      ...days.map(day =>
        toggle(weekDays[day - 1] ?? '', {
          name: `day_${day}`,
          chosen: `day_${day}_on`,
          x: 80 + (day - 1) * 237,
          y: 172,
          width: 214,
          height: 160,
        }),
      ),
      drawn('img_plan_lessons', { x: 80, y: 382, width: 92, height: 92 }, picture('open-book', 126, 428, 92)),
      text('每天学习', { x: 192, y: 428, style: '中号文字' }),
      text('2节', { name: '1节', x: 400, y: 426, width: 200, style: '大标题_粗', color: 'caramel' }),
      ...lessons.map(count =>
        frame({ x: 80 + (count - 1) * 558, y: 492, width: 526, height: 190 }, [
          toggle('', { name: `lessons_${count}`, chosen: `lessons_${count}_on`, width: 526, height: 190 }),
          drawn(
            `img_plan_books_${count}`,
            { x: 24, y: 30, width: 260, height: 120 },
            Array.from({ length: count }, (_, index) => picture('closed-book', 86 + index * 60, 90, 112)).join(''),
          ),
          text(`${count}节`, { x: 486, y: 88, align: 'end', style: '大标题_粗' }),
        ]),
      ),
    ]),
    moqBeside.paws,
    button('保存', { name: 'Frame 1171278700', x: 775, y: 1050, width: 658 }),
  ),
  middle(titleBoard('学习计划')),
  left(backButton('btn_back')),
])

const result = { x: 554, y: 250, width: 1100, height: 740 }

/** The last page of the plan's form, with what the plan leads to. */
export const studyPlan4 = screen('studyPlan4', { background: 'celebration' }, [
  standing(
    'middle',
    1130,
    drawn(
      'img_moq_glad',
      { x: 0, y: 550, width: 480, height: 590 },
      actor('moq', 236, 1120, 540, { motion: 'cheer', moment: 0.5 }),
    ),
    drawn(
      'img_lily_glad',
      { x: 1728, y: 550, width: 480, height: 590 },
      actor('girl', 1974, 1120, 530, { motion: 'cheer', moment: 0.5 }),
    ),
  ),
  middle(
    panel(result, [
      frame({ name: 'chance', x: 84, y: 100, width: 220, height: 220 }),
      text('88%', { name: '88%', x: 194, y: 196, width: 200, align: 'middle', style: '大标题_粗' }),
      text('达成率', { x: 194, y: 250, align: 'middle', style: '超小号文字_细', color: 'textSoft' }),
      drawn('img_plan_aim', { x: 372, y: 104, width: 150, height: 150 }, picture('triangular-flag', 447, 179, 150)),
      text('Level 7', {
        name: 'level',
        x: 536,
        y: 164,
        width: 500,
        ...showLetters,
        scale: 1.9,
      }),
      text('剑桥二级L7', { name: 'levels', x: 540, y: 268, width: 600, style: '小标题_粗', color: 'textSoft' }),
      box({ x: 64, y: 364, width: 972, height: 4, fill: '#EFDDBD' }),
      signPicture('microphone', 102, 432, 70, 'caramel'),
      text('能进行简单问答交流', { name: 'des1', x: 164, y: 432, width: 860, style: '中号文字' }),
      signPicture('notes', 102, 530, 70, 'caramel'),
      text('词汇积累500词', { name: 'des2', x: 164, y: 530, width: 860, style: '中号文字' }),
      signPicture('calendar', 102, 628, 70, 'caramel'),
      text('每周学习5天', { name: '7', x: 164, y: 628, width: 260, style: '中号文字' }),
      week('day', 440, 594, 70),
    ]),
    titlePlank('我的学习计划', { middle: 1104, y: result.y }),
    button('修改计划', { name: 'Frame 2090052870', x: 660, y: 1050, width: 420, kind: 'second' }),
    button('开始学习', { name: 'start', x: 1128, y: 1050, width: 420 }),
  ),
  left(backButton('btn_back')),
])
