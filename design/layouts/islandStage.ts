import {
  actor,
  bubble,
  flower,
  grass,
  hangingCard,
  islandGround,
  moqsBoat,
  picture,
  place,
  roundTree,
  type Svg,
  sea,
} from '../art'
import {
  backdrop,
  box,
  button,
  canvas,
  type DrawnNode,
  drawn,
  frame,
  living,
  middle,
  right,
  roundButton,
  screen,
  standing,
  text,
  titleBoard,
  widest,
} from '../kit'

interface Island<Name extends string, Guide extends string> {
  name: Name
  label: string
  /** The middle of the island's ground. */
  x: number
  y: number
  scale: number
  kind?: 'main' | 'second'
  /** The name of the same island's second copy, which is above the shade while it is explained. */
  guide: Guide
  /** What is on the island, with its feet around 0, -10. */
  things: Svg
}

const school = island({
  name: 'jctpd',
  label: '小学实战岛',
  x: 1104,
  y: 610,
  scale: 0.94,
  guide: 'frame_1171279225',
  things:
    roundTree(-196, -36, 190) +
    picture('school', 4, -196, 330) +
    picture('books', 196, -66, 116) +
    actor('rabbit', -118, -2, 190),
})

const speaking = island(
  {
    name: 'kyjjd',
    label: '剑桥口语岛',
    x: 420,
    y: 850,
    scale: 1.12,
    kind: 'main',
    guide: 'frame_1171279226',
    things:
      picture('palm-tree', -176, -190, 300) +
      actor('fox', -44, -14, 310, { motion: 'speak', moment: 0.6 }) +
      picture('parrot', 168, -104, 130) +
      bubble({ x: 54, y: -312, width: 250, height: 96 }, { x: 150, y: -176 }),
  },
  text('Hello!', { x: 604, y: 298, width: 250, align: 'middle', style: '中标题_粗', scale: 1.1 }),
)

const words = island({
  name: 'dcxxd',
  label: '单词学习岛',
  x: 1788,
  y: 850,
  scale: 1.12,
  guide: 'frame_1171279227',
  things:
    roundTree(44, -34, 450) +
    hangingCard(-54, -232, 60, 'red-apple', -5) +
    hangingCard(66, -206, 60, 'cat', 3) +
    hangingCard(182, -240, 60, 'sun', 6) +
    actor('monkey', -176, -2, 230, { motion: 'cheer', moment: 0.5 }) +
    flower(206, -14, 60) +
    grass(130, 0, 44, '#6FAE3D'),
})

const feet = 860

/**
 * The page with all islands, one for each area of the app; the old one is further back. For a new child they are
 * explained one by one.
 */
export default screen('islandStage', { background: backdrop('sea', sea) }, [
  // The old island comes last, as the frames of its neighbours overlap it.
  standing('middle', feet, school.open, speaking.open, words.open, oldIsland('kyqmd')),
  middle(
    // Moq in his boat, who comes as soon as all islands were explained.
    frame({ name: 'Frame 2090053002', x: 784, y: 800, width: 640, height: 442 }, [
      living('floats', drawn('img_moq_in_boat', { x: 0, y: 0, width: 640, height: 442 }, moqsBoat(320, 380))),
    ]),
    titleBoard('想去哪座岛？'),
  ),
  // This leads to the film about the app.
  right(roundButton('play', 2098, 92, { name: 'Frame 11712783936' })),
  middle(
    box({
      // The shade over the sea while one island is explained.
      name: 'frame_11712785145',
      x: (canvas.width - widest) / 2,
      y: 0,
      width: widest,
      height: canvas.height,
      fill: 'mask',
    }),
  ),
  standing('middle', feet, oldIsland('frame_1171279224'), school.explained, speaking.explained, words.explained),
])

function oldIsland<Name extends string>(name: Name): DrawnNode<Name> {
  return frame({ name, x: 500, y: 226, width: 300, height: 240 }, [
    drawn(
      'img_island_old',
      { x: 0, y: 0, width: 300, height: 190 },
      place(
        150,
        148,
        islandGround() + picture('castle', 0, -170, 290) + roundTree(-180, -36, 150) + roundTree(186, -36, 180),
        { scale: 0.42 },
      ),
    ),
    text('启蒙岛', { x: 150, y: 198, align: 'middle', style: '小标题_粗', color: 'label', rim: '#2B7F98' }),
  ])
}

function island<Name extends string, Guide extends string>(
  { name, label, x, y, scale, kind = 'second', guide, things }: Island<Name, Guide>,
  ...more: DrawnNode<never>[]
): { open: DrawnNode<Name>; explained: DrawnNode<Guide> } {
  // The water around the ground is 700 wide; trees reach 520 above it.
  const size = { width: 720 * scale, height: 640 * scale }
  const foot = { x: size.width / 2, y: 530 * scale }
  const drawing = place(foot.x, foot.y, islandGround() + things, { scale })
  const named = <Own extends string>(own: Own, label: DrawnNode<never>): DrawnNode<Own> =>
    frame({ name: own, x: x - foot.x, y: y - foot.y, ...size }, [
      drawn(`img_island_${name}`, { x: 0, y: 0, ...size }, drawing),
      ...more,
      label,
    ])
  const sign = (look: typeof kind) => button(label, { x: foot.x - 200, y: foot.y + 54 * scale, width: 400, kind: look })
  // While an island is explained, Moq's button is the next step, and so the island's own isn't orange.
  return { open: named(name, sign(kind)), explained: named(guide, sign('second')) }
}
