/*
 * Builds the board for word cards, the single card as a component, and a river page with ten
 * challenges. For the river page, `landingOf` turns a column and an index into one landing, and
 * `spread` gets five columns of two. The screens are built while the module loads, so the
 * constants that `landingOf` reads must stand above `wordChallenges`.
 */
import {
  actor,
  block,
  classroom,
  colors,
  covers,
  disc,
  flower,
  grass,
  oval,
  peeking,
  place,
  reeds,
  ripples,
  roundTree,
  type Svg,
  star,
  stroke,
} from '../art'
import {
  art,
  backButton,
  backdrop,
  between,
  box,
  button,
  column,
  component,
  drawn,
  frame,
  image,
  left,
  middle,
  paperCard,
  right,
  roundButton,
  row,
  screen,
  spread,
  stretching,
  text,
  titleBoard,
  widePanel,
} from '../kit'

const beside = 640
/**
 * The tray is 2208 - 640 - 92 = 1476 wide, 44 less than the panel of 1520; the heights differ by
 * 44 too, which leaves room for a rim of 22.
 */
const tray = { width: 2208 - beside - 92, height: 946 }

/** The page with the child's word cards on a board; the fox asks for a game with them. */
export const wordCards = screen('wordCards', { background: backdrop('classroom_words', classroom) }, [
  between(
    { y: 190, before: 48, after: beside },
    widePanel(
      { width: 2208 - beside - 48, height: 990 },
      row({ ...tray, radius: 48, fill: '#EBD3A8', clip: true }, [stretching(frame({ name: 'cards', ...tray }))]),
    ),
  ),
  right(
    drawn(
      'img_fox_with_cards',
      { x: 1600, y: 330, width: 590, height: 700 },
      actor('fox', 1896, 1000, 600, { motion: 'cheer', moment: 0.5, mirrored: true }),
    ),
    button('挑战', { name: 'challenge', x: 1686, y: 1046, width: 420 }),
  ),
  middle(titleBoard('单词卡')),
  left(backButton('btn_back')),
])

const label = (x: number, y: number) =>
  frame({ name: 'new', x, y, width: 108, height: 60, radius: 20, fill: 'green' }, [
    text('new', { x: 54, y: 30, align: 'middle', style: '超小号文字_粗', color: 'label' }),
  ])

/** The card of a word that the child has won. */
export const wordCard = component('wordCard', { width: 340, height: 444 }, [
  paperCard({ x: 20, y: 40, width: 300, height: 384 }, [
    box({ x: 22, y: 22, width: 256, height: 244, radius: 34, fill: '#FDE7A8' }),
    frame({ name: 'pink', width: 300, height: 384 }, [
      box({ x: 22, y: 22, width: 256, height: 244, radius: 34, fill: '#FBD3CB' }),
    ]),
    image('img_boy', { x: 44, y: 38, width: 212, height: 212 }),
    text('frog', { name: 'word', x: 150, y: 316, width: 276, align: 'middle', style: '中标题_粗' }),
  ]),
  label(4, 18),
])

/** A river seen from above, with one turn. */
function river(width: number): Svg {
  // The bend keeps its distance from the canvas's middle, while trees and flowers spread with the
  // width. For a width of 2208 it starts at 2018 and reaches 2278, beyond the right edge.
  const end = width / 2 + 914
  const course = `M-80 440 H${end} Q${end + 260} 440 ${end + 260} 690 Q${end + 260} 930 ${end} 930 H-80`
  // The four strokes follow one course from wide to narrow, so each leaves a rim of the one
  // before. The clip keeps the ripples inside the two straight lanes and out of the bend.
  return (
    block({ x: 0, y: 0, width, height: 1242 }, '#93C962') +
    [0.05, 0.2, 0.42, 0.66, 0.83, 0.96]
      .map((part, index) => oval(width * part, 200 + (index % 3) * 420, 260, 70, '#A0D170'))
      .join('') +
    stroke(course, '#D9BE84', 386) +
    stroke(course, '#F0DCA4', 372) +
    stroke(course, '#55AEC3', 340) +
    stroke(course, '#6BC1D2', 318) +
    `<clipPath id="flow"><path d="M0 300 H${end} V580 H0 Z M0 790 H${end} V1070 H0 Z"/></clipPath><g clip-path="url(#flow)">${ripples(width, 310, 1060, '#98D9E2', 31)}</g>` +
    [0.02, 0.14, 0.36, 0.6, 0.88, 0.985]
      .map((part, index) => roundTree(width * part, 250 + (index % 2) * 14, 150 + (index % 3) * 26))
      .join('') +
    [0.208, 0.598].map(part => flower(width * part, 696, 60)).join('') +
    [0.404, 0.79].map(part => grass(width * part, 706, 60, '#6FAE3D')).join('') +
    reeds(26, 1250, 150) +
    reeds(width - 26, 1250, 170)
  )
}

const r = 132
/**
 * The middle is at (180, 168), where the paper disc of `landing` ends up once it is moved by (180,
 * 162). That disc has a radius of 152, so a rim of 26 stays around the picture.
 */
const cover = { x: 54, y: 42, width: 252, height: 252 }
/**
 * The order of the keys in `covers` decides which scene an index gets; an index past the last one
 * gets an empty drawing.
 */
const scenes = Object.values(covers)

/** A slice of wood in the water, on which a round picture is put. */
const landing =
  oval(0, 44, r + 40, r * 0.86, '#EAF7F4', 0.45) + disc(0, 22, r + 20, colors.tanLip) + disc(0, 6, r + 20, colors.paper)

const moq = peeking('moq', 0, -r - 8, 250, { motion: 'nod', moment: 0 })
const size = { width: 360, height: 360 }

function landingOf(across: number, index: number) {
  // Odd columns sit 50 lower than even ones. The lower row is numbered 9 - at, so place 5 lies
  // under place 4 and the order follows the river's bend.
  const y = (index < 5 ? 490 : 928) + (across % 2 ? 30 : -20)
  return frame({ name: `challenge_${index}`, x: -180, y: y - r - 30, ...size }, [
    ...(index === 0
      ? [drawn('img_moq_landing', { x: 50, y: -170, width: 260, height: 220 }, place(180, r + 30, moq.behind))]
      : []),
    drawn('img_landing', { x: 0, y: 0, ...size }, place(180, r + 30, landing)),
    art(
      `img_lesson_cover_${index}`,
      cover,
      place(cover.x - 30, cover.y, scenes[index]?.(cover.width + 60, cover.height) ?? ''),
      { radius: 126 },
    ),
    column(
      { x: 30, y: 266, width: 300, padding: [16, 12], radius: 34, fill: 'wood', lip: { height: 14, color: 'brown' } },
      [
        text('Hello, Moq!', {
          name: `title_${index}`,
          width: 276,
          lines: 2,
          grows: true,
          align: 'middle',
          style: '超小号文字_粗',
          color: 'label',
          shadow: 'brown',
        }),
      ],
    ),
    ...(index === 0 ? [roundButton('play', 268, 206, { size: 136, kind: 'main' })] : []),
    ...(index < 3
      ? [drawn('img_landing_new', { x: 256, y: 0, width: 96, height: 96 }, star(304, 46, 84, 'full', 12))]
      : []),
  ])
}

/** The challenges with word cards: ten places along the river. Moq waits at the next one. */
export const wordChallenges = screen('wordChallenges', { background: backdrop('word_river', river) }, [
  spread(
    [0, 1, 2, 3, 4].map(at => [landingOf(at, at), landingOf(at, 9 - at)]),
    43,
  ),
  middle(titleBoard('单词挑战！')),
  left(backButton('btn_back')),
])
