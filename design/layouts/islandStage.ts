import {
  actor,
  bubble,
  flower,
  grass,
  hangingCard,
  islandGround,
  boat as moqInBoat,
  picture,
  place,
  roundTree,
  type Svg,
} from '../art'
import { button, drawn, frame, middle, type Node, right, roundButton, screen, standing, text, titleBoard } from '../kit'

interface Island<Name extends string, Guide extends string> {
  name: Name
  label: string
  /** The middle of its ground. */
  x: number
  y: number
  scale: number
  kind?: 'main' | 'second'
  /** A finger that points here while the island is explained. */
  guide: Guide
  /** What stands on it, with its feet around 0, -10. */
  things: Svg
}

/** One island for each area of the app; the old one lies behind. */
export default screen('islandStage', { background: 'sea' }, [
  standing(
    'middle',
    860,
    frame({ name: 'kyqmd', x: 578, y: 280, width: 300, height: 240 }, [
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
      text('口语启蒙岛', { x: 150, y: 198, align: 'middle', style: '小标题_粗', color: 'label', rim: '#2B7F98' }),
      finger('frame_1171279224', 150, 20),
    ]),
    island({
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
    }),
    island(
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
    ),
    island({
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
    }),
  ),
  middle(
    // Moq is ready to sail as soon as all islands are known.
    frame({ name: 'Frame 2090053002', x: 784, y: 800, width: 640, height: 442 }, [
      drawn('img_moq_in_boat', { x: 0, y: 0, width: 640, height: 442 }, moqInBoat(320, 380)),
    ]),
    frame({ name: 'frame_11712785145', x: 804, y: 1120, width: 600, height: 80 }, [
      text('点一点，继续看', {
        x: 300,
        y: 40,
        width: 600,
        align: 'middle',
        style: '中号文字',
        color: 'label',
        rim: '#2B7F98',
      }),
    ]),
    titleBoard('想去哪座岛？'),
  ),
  right(roundButton('play', 2098, 92, { name: 'Frame 11712783936' })),
])

function island<Name extends string, Guide extends string>(
  { name, label, x, y, scale, kind = 'second', guide, things }: Island<Name, Guide>,
  ...more: Node<never>[]
): Node<Name | Guide> {
  // The ground's water is 700 wide; trees reach 520 above it.
  const size = { width: 720 * scale, height: 640 * scale }
  const foot = { x: size.width / 2, y: 530 * scale }
  return frame<Name, Guide>({ name, x: x - foot.x, y: y - foot.y, ...size }, [
    drawn(`img_island_${name}`, { x: 0, y: 0, ...size }, place(foot.x, foot.y, islandGround() + things, { scale })),
    ...more,
    button(label, { x: foot.x - 200, y: foot.y + 54 * scale, width: 400, kind }),
    finger(guide, foot.x, foot.y - 330 * scale),
  ])
}

function finger<Name extends string>(name: Name, x: number, y: number): Node<Name> {
  return frame({ name, x: x - 70, y: y - 70, width: 140, height: 140 }, [
    drawn(
      'img_finger',
      { x: 0, y: 0, width: 140, height: 140 },
      picture('backhand-index-pointing-down-light', 70, 70, 130),
    ),
  ])
}
