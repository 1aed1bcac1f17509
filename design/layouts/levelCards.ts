import { covers, picture, place } from '../art'
import {
  art,
  box,
  circle,
  column,
  component,
  cornerMark,
  type DrawnNode,
  drawn,
  frame,
  image,
  locked,
  paperCard,
  ring,
  roundButton,
  row,
  text,
} from '../kit'

const size = { width: 480, height: 600 } as const
const scene = { x: 24, y: 24, width: 432, height: 344, radius: 32 }
const words = { x: 40, y: 374, width: 404, height: 128, along: 'middle', across: 'start' } as const
const unit = { width: 300, style: '超小号文字_粗', color: 'woodDark' } as const
const title = { width: 404, lines: 2, grows: true, style: '大标题_粗', scale: 0.6 } as const

const moon = drawn('img_card_moon', { x: 8, y: 8, width: 80, height: 80 }, picture('crescent-moon', 48, 48, 76))

/** The cards of a level's steps on the home page: courses, and a review and a test for each unit. */
export const complevel1 = levelCard(
  'complevel1',
  [
    box({ ...scene, fill: '#FBEFD4' }),
    // This cover is shown until the course's own one is loaded.
    art('img_boy', scene, place(scene.x, scene.y, covers.kite(scene.width, scene.height))),
  ],
  [
    column(words, [
      text('Unit2-L5', { name: 'Unit2-L5', ...unit }),
      text('At the Fruit Shop', { name: 'title', ...title }),
    ]),
    // How much of the course is done.
    frame({ name: 'Frame 2090052863', x: 344, y: 40, width: 96, height: 96 }),
  ],
)
export const complevel2 = levelCard(
  'complevel2',
  [art('img_card_review', scene, covers.review(480, 372), { radius: scene.radius })],
  [column(words, [text('Unit2', { name: 'Unit2', ...unit }), text('单元复习', title)])],
)
export const complevel3 = levelCard(
  'complevel3',
  [art('img_card_test', scene, covers.test(480, 372), { radius: scene.radius })],
  [column(words, [text('Unit2', { name: 'Unit2', ...unit }), text('单元测试', title)])],
)

function levelCard<Name extends string, Picture extends string, Inner extends string>(
  file: Name,
  picture: readonly DrawnNode<Picture>[],
  content: readonly DrawnNode<Inner>[],
) {
  const star = { width: 68, height: 68 }
  return component(file, size, [
    // The card's shadow on the jetty.
    box({ x: -6, y: 592, width: 492, height: 34, radius: 17, fill: 'brown', opacity: 0.28 }),
    paperCard(size, [...picture, locked('Frame 20900527193', size), ...content]),
    row({ name: 'stars', x: 36, y: 504, height: 68 }, [
      image('img_star1', star),
      image('img_star2', star),
      image('img_star3', star),
      image('img_star4', star),
    ]),
    // The mark of the course that the child is in.
    frame({ name: 'Frame 20900527191', ...size }, [
      ring(size, 'orange', 'orangeLip'),
      roundButton('play', 392, 562, { size: 146, kind: 'main' }),
    ]),
    // The mark of a course that opens on another day.
    frame({ name: 'tomorrow', x: 380, y: -8, width: 96, height: 96, hidden: true }, [
      circle({ x: 48, y: 48, r: 48, fill: '#4B5A8E' }),
      moon,
    ]),
    // The mark of a finished course.
    frame({ name: 'Frame 20900527192', x: 380, y: -8, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
  ])
}
