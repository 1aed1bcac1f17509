import { book, type PictureName, plank } from '../../art'
import { drawn, frame, image, overEdge, roundButton, spare, text } from '../../kit'

/** A child knows its textbook by the picture on it: one for each half-year. */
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

/** "img_book_32" is the second book of the third year. */
export const schoolBooks = [
  coverPicture('img_book', '#7FAE5A', 'open-book'),
  ...covers.flatMap(([color, ...drawings], grade) =>
    drawings.map((drawing, half) => coverPicture(`img_book_${grade + 1}${half + 1}`, color, drawing)),
  ),
]

/** One of them, `height` high; the code says which. */
export const schoolBook = (x: number, y: number, height: number) =>
  image('img_book', { x, y, width: (height * size.width) / size.height, height })

/** The book stands large, and Moq looks over it. 0 is their middle. */
export function shownBook() {
  const moq = overEdge('moq', 0, 400, 420)
  // Air at both sides, also where the screen is narrow.
  const room = frame({ x: -290, y: 390, width: 580, height: 589 })
  return [room, moq.behind, schoolBook(-228, 390, 589), moq.paws] as const
}

/** Whose book it is, on a plank; the glass looks for another one. */
export function publisherPlank() {
  const size = { width: 520, height: 150 }
  return frame({ x: -260, y: 1032, ...size }, [
    drawn('img_publisher_plank', { x: 0, y: 0, ...size }, plank({ x: 0, y: 0, ...size })),
    text('晨溪教育出版社', {
      ...{ name: '外研社', x: 220, y: 48, width: 350, align: 'middle' },
      ...{ style: '小标题_粗', color: 'label', shadow: 'brown' },
    }),
    text('彩虹桥英语', {
      ...{ name: 'des', x: 220, y: 102, width: 350, align: 'middle' },
      ...{ style: '超小号文字_粗', color: '#F6DDB4' },
    }),
    // To another textbook.
    roundButton('search', 470, 68, { name: 'frame_1171277476' }),
  ])
}
