import { bookFace, canvasHeight, record, star } from '../art'
import {
  art,
  backButton,
  box,
  circle,
  component,
  cornerMark,
  drawn,
  frame,
  image,
  left,
  locked,
  middle,
  paperCard,
  ring,
  roundButton,
  screen,
  spare,
  text,
  titleBoard,
  wide,
} from '../kit'
import { bookWalls } from './parts/bookWalls'

const beadsAt = 101
const beadStep = 160
const firstBead = 262

/** The library, whose shelves the code fills. The beads show which level is in sight, and lead to the others. */
export const library = screen('library', { background: bookWalls }, [
  wide(frame({ name: 'shelves', y: 130, width: 2208, height: canvasHeight - 130 })),
  left(
    backButton('btn_back'),
    frame({ name: 'beads', x: beadsAt - 70, y: firstBead - 70, width: 140, height: 6 * beadStep }, [
      box({ x: 63, y: 70, width: 14, height: 4 * beadStep, fill: '#94562A' }),
      frame({ name: 'way_to_special', x: 63, y: 70 + 4 * beadStep, width: 14, height: beadStep }, [
        box({ width: 14, height: beadStep, fill: '#94562A' }),
      ]),
      ...([1, 2, 3, 4, 5] as const).map(level => bead(`level_${level}`, `here_${level}`, level)),
      frame({ name: 'special', y: 5 * beadStep, width: 140, height: 140 }, [
        circle({ x: 70, y: 70, r: 38, fill: 'tan' }),
        frame({ name: 'here_special', width: 140, height: 140 }, [circle({ x: 70, y: 70, r: 50, fill: 'lime' })]),
        drawn('img_star_bead', { x: 34, y: 34, width: 72, height: 72 }, star(70, 68, 64)),
      ]),
    ]),
  ),
  middle(titleBoard('绘本馆', { name: 'title' })),
])

function bead<const Name extends string, const Here extends string>(name: Name, here: Here, level: number) {
  const number = { x: 70, y: 70, align: 'middle' } as const
  return frame({ name, y: (level - 1) * beadStep, width: 140, height: 140 }, [
    circle({ x: 70, y: 70, r: 38, fill: 'tan' }),
    text(`${level}`, { ...number, style: '小标题_粗' }),
    frame({ name: here, width: 140, height: 140 }, [
      circle({ x: 70, y: 70, r: 50, fill: 'lime' }),
      text(`${level}`, { ...number, style: '中标题_粗', color: 'label' }),
    ]),
  ])
}

const bookSize = { width: 560, height: 400 } as const
const bookPicture = { x: 52, y: 22, width: 486, height: 274, radius: 20 } as const
const bindings = ['#4188A5', '#CB573A', '#5F9141', '#C97C1F', '#80599A', '#3B8781']

const binding = (color: string) => bookFace(bookSize.width, bookSize.height, color)

/** A picture book on its piece of a shelf. */
export const compBook = component(
  'compBook',
  {
    width: 620,
    height: 506,
    pictures: bindings.map((color, index) => spare(`img_binding_${index}`, 570, 400, binding(color))),
  },
  [
    frame({ name: 'book', x: 30, y: 32, ...bookSize }, [
      frame({ name: 'current', x: -16, y: -18, width: 602, height: 432 }, [
        box({ width: 602, height: 424, radius: 34, fill: 'orange', lip: { height: 8, color: 'orangeLip' } }),
      ]),
      art('img_binding', { x: 0, y: 0, width: 570, height: 400 }, binding(bindings[0]!)),
      image('img_boy', bookPicture),
      text('Hello, Moq!', { name: 'title', x: 58, y: 346, width: 480, style: '小标题_粗', color: 'label' }),
      frame({ name: 'new', x: 66, y: 36, width: 86, height: 60, radius: 22, fill: 'green' }, [
        text('新', { x: 43, y: 30, align: 'middle', style: '小号文字_粗', color: 'label' }),
      ]),
      frame({ name: 'reading', x: 424, y: 182, width: 124, height: 124 }, [
        circle({ x: 62, y: 62, r: 60, fill: 'green' }),
        text('60%', {
          name: 'percent',
          x: 62,
          y: 62,
          width: 120,
          align: 'middle',
          style: '小号文字_粗',
          color: 'label',
        }),
      ]),
      frame({ name: 'done', x: 494, y: -34, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
      frame({ name: 'locked', ...bookSize }, [
        box({ ...bookPicture, fill: '#F1E4CB', opacity: 0.62 }),
        image('img_lock', { x: 210, y: 90, width: 140, height: 140 }),
      ]),
      frame({ name: 'play', x: 455, y: 240, width: 162, height: 162 }, [
        roundButton('play', 81, 76, { size: 150, kind: 'main' }),
      ]),
    ]),
  ],
)

const sleeve = { width: 372, height: 388 } as const
const disk = 300

/** A song or a story on a shelf: its record looks out of the sleeve. */
export const compSong = component('compSong', { width: 486, height: 506 }, [
  drawn(
    'img_record',
    { x: 174, y: 74, width: disk + 4, height: disk + 8 },
    record(176 + disk / 2, 76 + disk / 2, disk, '#FFA35C', 'musical-notes'),
  ),
  paperCard({ x: 12, y: 34, ...sleeve }, [
    frame({ name: 'current', ...sleeve }, [ring(sleeve, 'orange', 'orangeLip')]),
    image('img_boy', { x: 22, y: 22, width: 328, height: 281, radius: 32 }),
    locked('locked', sleeve, { x: 358, y: 20 }),
    text('Morning Song', { name: 'title', x: 186, y: 339, width: 340, align: 'middle', style: '小号文字_粗' }),
    frame({ name: 'done', x: 310, y: -28, width: 96, height: 96 }, [cornerMark('check', 48, 48)]),
    frame({ name: 'play', x: 290, y: 150, width: 162, height: 162 }, [
      roundButton('play', 81, 76, { size: 150, kind: 'main' }),
    ]),
  ]),
])
