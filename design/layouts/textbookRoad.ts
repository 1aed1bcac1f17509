import {
  backButton,
  box,
  component,
  frame,
  image,
  left,
  middle,
  paperCard,
  screen,
  text,
  titleBoard,
  wide,
} from '../kit'
import { bookWalls } from './parts/bookWalls'

/** Library shelves with one thing to choose: a publisher, a series, or a book. */
export const textbookShelf = screen('textbookShelf', { background: bookWalls }, [
  wide(frame({ name: 'choices', y: 176, width: 2208, height: 1066 })),
  middle(titleBoard('选择教材出版社', { name: 'title', width: 760 })),
  left(backButton('btn_back')),
])

const card = { width: 440, height: 430 } as const

export const bookOnShelf = component('bookOnShelf', { width: 500, height: 520 }, [
  paperCard({ name: 'choice', x: 30, y: 20, ...card }, [
    box({ x: 22, y: 22, width: 396, height: 276, radius: 32, fill: '#FBEFD4' }),
    image('img_book', { x: 130, y: 36, width: 182, height: 240 }),
    text('晨溪教育出版社', {
      name: 'text',
      x: 220,
      y: 356,
      width: 400,
      lines: 2,
      align: 'middle',
      style: '小标题_粗',
      scale: 0.9,
    }),
  ]),
])
