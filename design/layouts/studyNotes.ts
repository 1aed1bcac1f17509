import { bookCovers, bubble, desk, disc, picture, stroke } from '../art'
import type { Picture } from '../kit'
import { alone, backButton, backdrop, drawn, frame, left, right, roundButton, screen } from '../kit'

const page = { width: 744, height: 1084 }
const book = { x: 1104 - page.width, y: 68, width: 2 * page.width, height: page.height }

const note = (name: string, width: number, height: number, svg: string): Picture => ({
  path: `assets/x/images/studyNotes/${name}.png`,
  width,
  height,
  svg,
})
const thing = (name: string, drawing: Parameters<typeof picture>[0], size = 120) =>
  note(name, size, size, picture(drawing, size / 2, size / 2, size))

/** The pictures before the lines of the notes, one for each kind. */
const marks = [
  thing('icon-1', 'fire'),
  thing('icon-2', 'gem-stone'),
  thing('icon-3', 'glowing-star'),
  thing('icon-4', 'books'),
  thing('icon-5', 'school'),
  thing('icon-6', 'trophy'),
  note(
    'icon-dot',
    120,
    120,
    bubble({ x: 10, y: 18, width: 100, height: 68 }, { x: 22, y: 108 }, '#45A098', 30) +
      [36, 60, 84].map(x => disc(x, 52, 8, '#FFFDF7')).join(''),
  ),
  thing('img-2', 'seedling', 320),
  note('img-1', 400, 16, stroke('M6 8 q28 -10 56 0 t56 0 t56 0 t56 0 t56 0 t56 0 t56 0', '#F0B45A', 8)),
]

/** A diary of what the child has learnt; the code puts the pages between the covers. */
export const studyNotes = screen('studyNotes', { background: backdrop('desk', desk), pictures: marks }, [
  alone(
    1210,
    drawn(
      'img_notes_covers',
      { x: book.x - 40, y: book.y - 40, width: book.width + 80, height: book.height + 90 },
      bookCovers(1104, book.y + page.height / 2, book.width, book.height),
    ),
    frame({ name: 'comp_book', ...book }),
  ),
  right(
    // This leads to the last page that was written.
    roundButton('last', 1962, 92, { name: 'frame_427320648' }),
    roundButton('phone', 2098, 92, { name: 'parents' }),
  ),
  left(backButton('btn_back')),
])
