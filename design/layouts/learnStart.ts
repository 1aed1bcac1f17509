/*
 * Lays out three pages on which a learner picks where to begin: five plant cards, a list of
 * seventeen levels, and a bench with textbooks. The first two set the choices beside a panel about
 * a level, whose contents are sample texts in named nodes; nothing here links a card to its facts.
 * Many widths are worked out from one another to fill the page exactly, so changing a gap or
 * padding usually means changing the width that was derived from it. The button that goes on has
 * the same name on all three pages.
 */
import {
  type Actor,
  actor,
  block,
  book,
  bush,
  colors,
  meadow,
  oval,
  type PictureName,
  picture,
  type Svg,
  shape,
} from '../art'
import {
  backButton,
  backdrop,
  between,
  button,
  column,
  drawn,
  frame,
  left,
  middle,
  optionCard,
  overEdge,
  panel,
  right,
  row,
  screen,
  showLetters,
  standing,
  stiff,
  stretching,
  text,
  titleBoard,
  toggle,
  widePanel,
} from '../kit'
import { count, fact, surface } from './parts/levelAbout'

// Where the youngest begin: five plants to choose from, all else is for the grown-up beside the child.

/** The plant on a level's card; `part` is how much of the card's width it takes. */
const plants = [
  { name: 'frame_1171278182', label: 'Level 1', plant: 'seedling', part: 0.4 },
  { name: 'frame_1171278183', label: 'Level 2', plant: 'herb', part: 0.48 },
  { name: 'frame_1171278184', label: 'Level 3', plant: 'tulip', part: 0.56 },
  { name: 'frame_1171278185', label: 'Level 4', plant: 'sunflower', part: 0.62 },
  { name: 'frame_1171278186', label: 'Level 5', plant: 'deciduous-tree', part: 0.7 },
] as const

/**
 * Five cards and four gaps make 5 * 376 + 4 * 32 = 2008, so the row goes from 100 to 2108. With y
 * 222 the cards end at 638, the line they stand on.
 */
const card = { width: 376, height: 416, gap: 32 }
/**
 * Draws around 0, 0, with the soil first so that the plant stands on it. The plant's middle is
 * raised by 0.47 of its size rather than half, which keeps its lower edge near the soil at every
 * size: the seedling is 150.4 high and ends at about -3.5, the tree 263.2 and ends at about -0.1.
 */
const onSoil = (plant: PictureName, part: number): Svg =>
  oval(0, -6, card.width * 0.3, 17, '#B98352') +
  oval(0, -10, card.width * 0.27, 13, '#D3A06A') +
  picture(plant, 0, -8 - card.width * part * 0.47, card.width * part)

/**
 * The widths in the panel add up: 1594 less twice the padding of 32 is 1530, and two boxes of 192
 * and two gaps of 16 leave 1114 for the facts. That column is the stretching part, while the boxes
 * are stiff. Both `between` calls start at 480, where Moq's box ends.
 */
export const learnStart1 = screen('learnStart1', { background: 'meadow' }, [
  standing(
    'middle',
    638,
    ...plants.map(({ name, label, plant, part }, index) =>
      optionCard({
        name,
        chosen: `${name}_chosen` as const,
        x: 100 + index * (card.width + card.gap),
        y: 222,
        width: card.width,
        height: card.height,
        label,
        drawing: onSoil(plant, part),
      }),
    ),
  ),
  standing(
    'start',
    1176,
    drawn(
      'img_moq_begins',
      { x: 50, y: 700, width: 430, height: 500 },
      actor('moq', 262, 1176, 430, { motion: 'speakHappy', moment: 0.4 }),
    ),
  ),
  between(
    { y: 684, before: 480, after: 90 },
    widePanel(
      { width: 1638, height: 342 },
      row({ width: 1594, height: 298, padding: [18, 32], gap: 16, fill: 'paper', radius: 52 }, [
        stretching(
          column({ width: 1114, height: 262, along: 'apart', across: 'start' }, [
            fact('phonetics', 'musical-notes', '语音: 听懂问候和颜色，会用一个词回答。', { width: 1114, size: 60 }),
            fact('grammar', 'puzzle-piece', "语法: I'm...  It's...  I like...", { width: 1114, size: 60 }),
            fact('topics', 'world-map', '话题: 问候、颜色、数字、小动物、水果', { width: 1114, size: 60 }),
          ]),
        ),
        figures('speaking-head', '会说', '89', '30'),
        figures('ear', '听懂', '600', '300'),
      ]),
    ),
  ),
  between(
    { y: 1064, before: 480, after: 90 },
    row({ width: 1638, height: 120, along: 'middle' }, [
      stiff(button('开始学习', { name: 'frame_1171278700', width: 658 })),
    ]),
  ),
  middle(titleBoard('选择你要学习的级别')),
  left(backButton('btn_back')),
])

/**
 * The numbers are passed as text and serve as node names too, so another sample number also
 * renames its node. As a function declaration it can be called by learnStart1 further up while the
 * module loads.
 */
function figures<const Words extends string, const Patterns extends string>(
  thing: PictureName,
  label: string,
  words: Words,
  patterns: Patterns,
) {
  // Number and unit are separate texts, so the number can be replaced alone; both hug their words,
  // so that the unit follows closely after 30 as well as after 600.
  const line = <const Name extends string>(name: Name, unit: string, y: number) =>
    row({ x: 30, y, height: 56 }, [
      text(name, { name, width: 130, hug: true, style: '小标题_粗' }),
      text(unit, { hug: true, style: '小标题_粗' }),
    ])
  // Hyphens in the picture's name become underscores in the image's, so 'speaking-head' gives
  // img_speaking_head_58. The picture's middle, 53 and 47, is the box's corner plus half of 58.
  return stiff(
    frame({ width: 192, height: 214, ...surface }, [
      drawn(
        `img_${thing.replaceAll('-', '_')}_58`,
        { x: 24, y: 18, width: 58, height: 58 },
        picture(thing, 53, 47, 58),
      ),
      text(label, { x: 92, y: 47, style: '小号文字_粗' }),
      line(words, '词', 86),
      line(patterns, '句', 144),
    ]),
  )
}

// Where everybody else begins: seventeen levels on the left, what a child can do there on the right.

const levels = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17] as const
/**
 * The right part of learnStart2 is measured from this: it starts at 48 + 632 + 44 = 724, and Moq
 * leans over the edge at the same y of 226.
 */
const list = { x: 48, y: 226, width: 632, height: 930 }
/**
 * From one toggle to the next. They are 178 by 120, which leaves 12 between columns and 18 between
 * rows. Level 17 has index 16, so column 1 and row 5, at x 226 and y 746; it ends at 866 of the
 * list's 930.
 */
const step = { across: 190, down: 138 }
const about = { width: 1436, height: 746 }
/**
 * What is left for a fact: 1436 less 44 for the panel's edges and twice the column's padding of 44
 * makes 1304.
 */
const facts = about.width - 44 - 88
/**
 * The 24 is the gap of the row that holds the two counts; both have to change together. Each count
 * is (1304 - 24) / 2 = 640 wide.
 */
const half = { width: (facts - 24) / 2, height: 124 }
/**
 * Moq comes in two parts: `behind` has to come before the panel and `paws` after it, so that he
 * seems to hold on to its upper edge.
 */
const moq = overEdge('moq', 1920, list.y, 384)

/**
 * The toggles are numbered from `levels`, so their names and labels stay in step. The row of
 * buttons takes its width from `about`, and both `between` calls have the same margins, which
 * keeps the buttons under the panel.
 */
export const learnStart2 = screen('learnStart2', { background: 'meadow' }, [
  left(
    backButton('btn_back'),
    panel(
      // The levels to choose from.
      { name: 'frame_1171278181', ...list },
      levels.map((level, index) =>
        toggle(`Level${level}`, {
          name: `level_${level}`,
          chosen: `level_${level}_chosen`,
          style: '小号文字_粗',
          x: 36 + (index % 3) * step.across,
          y: 56 + Math.floor(index / 3) * step.down,
          width: 178,
          height: 120,
        }),
      ),
    ),
  ),
  right(moq.behind),
  between(
    { y: list.y, before: list.x + list.width + 44, after: 48 },
    widePanel(
      about,
      column(
        {
          width: about.width - 44,
          height: about.height - 44,
          padding: [36, 44],
          fill: 'paper',
          radius: 52,
          along: 'apart',
          across: 'start',
        },
        [
          row({ height: 130, gap: 52 }, [
            text('Level 7', {
              name: 'level',
              width: 420,
              hug: true,
              ...showLetters,
              scale: 1.6,
            }),
            stiff(
              column({ width: 370, height: 120, along: 'middle', across: 'start' }, [
                text('剑桥二级 Movers', { name: 'starers', width: 370, style: '小标题_粗' }),
                text('四年级上册', { name: 'grades', width: 370, style: '小号文字', color: 'textSoft' }),
              ]),
            ),
          ]),
          fact('phonetics', 'ear', '语音: 听懂一段完整的经历', { width: facts, size: 76 }),
          fact('grammar', 'puzzle-piece', '语法: went, saw, ate', { width: facts, size: 76 }),
          fact('topics', 'world-map', '话题: 海滩、野餐、火车、球赛', { width: facts, size: 76 }),
          stretching(
            row({ width: facts, height: 124, gap: 24 }, [count('核心词汇', '90', half), count('核心句型', '74', half)]),
          ),
        ],
      ),
    ),
  ),
  right(moq.paws),
  between(
    { y: 1024, before: list.x + list.width + 44, after: 48 },
    row({ width: about.width, height: 120, gap: 34, along: 'middle' }, [
      stiff(button('不知道选哪级？测一测', { name: 'test', width: 520, kind: 'second', style: '小标题_粗' })),
      stiff(button('开始学习', { name: 'frame_1171278700', width: 330 })),
    ]),
  ),
  middle(titleBoard('选择你要学习的级别')),
])

// The way through the textbooks: they wait on a bench before the school, and one button leads to them.

const books = [
  { color: '#7FAE5A', drawing: 'lady-beetle' },
  { color: '#5B9DB8', drawing: 'kite' },
  { color: '#E9A13B', drawing: 'bicycle' },
] as const
/**
 * Seat, legs, shadow, books and button are all placed from these numbers, but the image's box in
 * learnStart3, 1110 to 2110, is fixed and has to be moved by hand. The seat spans 1124 to 2084.
 */
const bench = { middle: 1604, width: 960, y: 936 }
/**
 * `x` is the middle of the leg. It starts 40 below the bench's y, behind the seat that is drawn
 * later, and ends at 1086, where the shadow lies.
 */
const leg = (x: number) => block({ x: x - 26, y: bench.y + 40, width: 52, height: 110 }, colors.woodDark, 10)

const school = backdrop('schoolyard', width => {
  const ground = 858
  // Measured from the middle, so the school keeps its distance to the figures and the bench at
  // every width; for 2208 it is at 1534.
  const at = width / 2 + 430
  // The path lies over the meadow and under the house, which hides none of its lower course. It
  // runs down to 1250, past the 1242 of the page, so no grass shows below it.
  return (
    meadow(width) +
    shape(
      `M${at - 120} ${ground} Q${at - 200} 950 ${at - 900} 1010 Q${at - 1380} 1080 ${at - 1480} 1250 H${at - 540} Q${at - 500} 1050 ${at + 60} 985 L${at + 120} ${ground} Z`,
      '#F3D9A0',
    ) +
    oval(at, ground + 2, 390, 22, '#5B2B19', 0.18) +
    block({ x: at - 290, y: ground - 330, width: 580, height: 330 }, '#FBE9C4') +
    picture('school', at, ground - 300, 716) +
    bush(at - 406, ground + 14, 190)
  )
})

/**
 * Girl and boy have the same place and size, and the boy starts hidden. Showing him means hiding
 * the girl as well, or both are seen at once. `name` is the node's, `who` the figure that is
 * drawn: the boy is 'jim'.
 */
const pupil = <const Name extends 'girl' | 'boy'>(name: Name, who: Actor) =>
  frame({ name, x: 60, y: 400, width: 580, height: 760, hidden: name === 'boy' }, [
    drawn(
      `img_${name}_to_school`,
      { x: 0, y: 0, width: 580, height: 760 },
      actor(who, 300, 720, 620, { motion: 'speakHappy', moment: 0.4 }),
    ),
  ])

/**
 * Later parts are in front: Moq's box overlaps the pupil's from 460 to 640, and the button at 1060
 * covers the lower end of the bench. The books are 307 apart around the bench's middle, at 1297,
 * 1604 and 1911; `index - 1` centres exactly three, so a fourth needs another offset.
 */
export const learnStart3 = screen('learnStart3', { background: school }, [
  standing(
    'middle',
    1180,
    pupil('girl', 'girl'),
    pupil('boy', 'jim'),
    drawn(
      'img_moq_to_school',
      { x: 460, y: 400, width: 660, height: 790 },
      actor('moq', 760, 1150, 680, { motion: 'point', moment: 0.5 }),
    ),
    drawn(
      'img_school_books',
      { x: 1110, y: 540, width: 1000, height: 570 },
      oval(bench.middle, bench.y + 150, bench.width * 0.52, 22, '#5B2B19', 0.2) +
        leg(bench.middle - bench.width * 0.38) +
        leg(bench.middle + bench.width * 0.38) +
        block({ x: bench.middle - bench.width / 2, y: bench.y + 8, width: bench.width, height: 60 }, colors.brown, 22) +
        block({ x: bench.middle - bench.width / 2, y: bench.y - 4, width: bench.width, height: 54 }, colors.wood, 22) +
        block({ x: bench.middle - 450, y: bench.y + 2, width: 900, height: 9 }, colors.woodLight, 5) +
        books
          .map(({ color, drawing }, index) => book(bench.middle + (index - 1) * 307, bench.y + 8, 372, color, drawing))
          .join(''),
    ),
    button('选择课本', { name: 'frame_1171278700', x: bench.middle - 329, y: 1060, width: 658 }),
  ),
  middle(titleBoard('跟着课本学英语')),
  left(backButton('btn_back')),
])
