import { block, colors, desk, type Svg, sign } from '../art'
import { backdrop, drawn, frame, left, middle, right, roundButton, row, screen, spare, standing } from '../kit'

const sheet = { x: 204, y: 120, width: 1800, height: 920 } as const

const covers = (color: string, under: string): Svg => {
  const { x, y, width, height } = sheet
  return (
    block({ x: x - 26, y: y - 12, width: width + 52, height: height + 50 }, '#3B1F12', 40, 0.25) +
    block({ x: x - 26, y: y - 24, width: width + 52, height: height + 54 }, under, 40) +
    block({ x: x - 26, y: y - 24, width: width + 52, height: height + 46 }, color, 40) +
    [14, 7]
      .map(deep => block({ x: x - deep, y: y + deep, width: width + 2 * deep, height: height - deep }, '#E6D2AE', 26))
      .join('')
  )
}

const around = { x: sheet.x - 30, y: sheet.y - 28, width: sheet.width + 60, height: sheet.height + 70 }

/** Before the name of what was tapped. */
const speaker = spare('img_thing_speaker', 60, 60, sign('speaker', 30, 30, 60, colors.caramel))

/** A book that reads itself on the desk. Orange turns the page, or is the microphone where the child reads. */
export const pictureBook = screen('pictureBook', { background: backdrop('desk', desk), pictures: [speaker] }, [
  standing(
    'middle',
    1210,
    // What stands beside the book keeps its own size.
    frame({ x: 30, y: 600, width: 2148, height: 0 }),
    drawn('img_book_boards', around, covers('#3F7F9A', '#2F6178')),
    frame({ name: 'comp_book', ...sheet }),
  ),
  left(
    roundButton('close', 110, 92, { name: 'close' }),
    frame({ name: 'before', x: 35, y: 505, width: 150, height: 150 }, [roundButton('back', 75, 75)]),
  ),
  right(
    frame({ name: 'next', x: 2003, y: 485, width: 190, height: 190 }, [
      roundButton('forward', 95, 95, { size: 150, kind: 'main' }),
    ]),
    frame({ name: 'skip', x: 2023, y: 505, width: 150, height: 150 }, [roundButton('forward', 75, 75)]),
  ),
  middle(
    row({ x: 704, y: 1060, width: 800, height: 170, gap: 40, along: 'middle' }, [
      roundButton('speaker', 66, 66, { name: 'listen' }),
      frame({ name: 'read', width: 132, height: 132 }, [roundButton('microphone', 66, 66)]),
      frame({ name: 'speak', width: 166, height: 166 }, [
        roundButton('microphone', 83, 80, { size: 154, kind: 'main' }),
      ]),
      frame({ name: 'again', width: 132, height: 132 }, [roundButton('again', 66, 66)]),
    ]),
    frame({ name: 'comp_microphone', x: 954, y: 930, width: 300, height: 300 }),
  ),
])
