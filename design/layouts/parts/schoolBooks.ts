import { book, type PictureName, plank } from '../../art'
import { drawn, frame, image, overEdge, roundButton, spare, text } from '../../kit'

/** The picture on each textbook, by which a child knows its own: one for each half-year. */
const covers: [color: string, autumn: PictureName, spring: PictureName][] = [
  ['#D9694B', 'teddy-bear', 'duck'],
  ['#4F9A94', 'snail', 'rabbit-face'],
  ['#7FAE5A', 'lady-beetle', 'butterfly'],
  ['#5B9DB8', 'kite', 'sailboat'],
  ['#E9A13B', 'bicycle', 'camping'],
  ['#8D6BA0', 'telescope', 'rocket'],
]

const size = { width: 318, height: 420 }

const coverPicture = (name: string, color: string, drawing: PictureName) =>
  spare(name, size.width, size.height, book(157, 410, 400, color, drawing))

/** All covers; "img_book_32" is the second book of the third year. */
export const schoolBooks = [
  coverPicture('img_book', '#7FAE5A', 'open-book'),
  ...covers.flatMap(([color, ...drawings], grade) =>
    drawings.map((drawing, half) => coverPicture(`img_book_${grade + 1}${half + 1}`, color, drawing)),
  ),
]

/** A textbook, `height` high; the code sets its cover. */
export const schoolBook = (x: number, y: number, height: number) =>
  image('img_book', { x, y, width: (height * size.width) / size.height, height })

/** A large textbook, with Moq who looks over it. 0 is their middle. */
export function shownBook() {
  const moq = overEdge('moq', 0, 400, 420)
  // This frame keeps room at both sides, also where the screen is narrow.
  const room = frame({ x: -290, y: 390, width: 580, height: 589 })
  return [room, moq.behind, schoolBook(-228, 390, 589), moq.paws] as const
}

/** A plank with the textbook's publisher, and a button to look for another one. */
export function publisherPlank() {
  const size = { width: 520, height: 150 }
  return frame({ x: -260, y: 1032, ...size }, [
    drawn('img_publisher_plank', { x: 0, y: 0, ...size }, plank({ x: 0, y: 0, ...size })),
    text('晨溪教育出版社', {
      name: '外研社',
      x: 220,
      y: 48,
      width: 350,
      align: 'middle',
      style: '小标题_粗',
      color: 'label',
      shadow: 'brown',
    }),
    text('彩虹桥英语', {
      name: 'des',
      x: 220,
      y: 102,
      width: 350,
      align: 'middle',
      style: '超小号文字_粗',
      color: '#F6DDB4',
    }),
    // This leads to another textbook.
    roundButton('search', 470, 68, { name: 'frame_1171277476' }),
  ])
}
