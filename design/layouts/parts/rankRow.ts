import { type Actor, crown, place, portrait } from '../../art'
import { type AnyNode, art, box, circle, frame, image, spare, text } from '../../kit'

/** The height of a row in all rankings, and the middle of its content. */
export const rankRowHeight = 134
export const rowMiddle = 62

const faces: readonly Actor[] = ['girl', 'jim', 'fox', 'rabbit', 'monkey', 'moq']

/** The pictures that the code exchanges in these rows. */
export const rankRowPictures = [
  ...faces.map(name => spare(`img_face_${name}`, 94, 94, portrait(name, 94))),
  ...([1, 2, 3] as const).map(rank => spare(`img_no${rank}`, 110, 110, crown(55, 58, 84, rank))),
]

/** One child of a ranking: its place and its face, and then what that ranking counts. Only the child's own row is tan. */
export const rankRow = <const More extends readonly AnyNode[]>(width: number, more: More) =>
  [
    box({ name: 'own_lip', width, height: 124, radius: 40, fill: 'tan', lip: { height: 10, color: 'tanLip' } }),
    box({ name: 'paper', width, height: 124, radius: 40, fill: '#FBF0D8', lip: { height: 10, color: '#EAD9B6' } }),
    image('img_no1', { x: 25, y: 7, width: 110, height: 110 }),
    // The place in the ranking from the fourth on; the first three have a crown instead.
    frame({ name: 'frame_1171279193', x: 20, width: 120, height: 124 }, [
      text('5', { name: '5', x: 60, y: rowMiddle, width: 120, align: 'middle', style: '中标题_粗', color: 'textSoft' }),
    ]),
    circle({ x: 204, y: rowMiddle + 4, r: 53, fill: 'tanLip' }),
    circle({ x: 204, y: rowMiddle, r: 53, fill: '#FFFDF7' }),
    art(
      'comp_image_girl2',
      { x: 157, y: rowMiddle - 47, width: 94, height: 94 },
      place(157, rowMiddle - 47, portrait('girl', 94)),
      { radius: 47 },
    ),
    ...more,
  ] as const
