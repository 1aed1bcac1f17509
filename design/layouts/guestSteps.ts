import { actor, bubble, canvasHeight, colors, picture, place, type Svg, shape } from '../art'
import { button, drawn, frame, left, right, screen } from '../kit'

const arrow = shape(
  'M-44 -14 H6 V-44 Q8 -54 18 -48 L60 -8 Q68 0 60 8 L18 48 Q8 54 6 44 V14 H-44 Q-56 14 -56 0 Q-56 -14 -44 -14 Z',
  colors.tan,
)

/** A text in pictures, for those who can't read: this thing, and then that. */
const inPictures = (x: number, y: number, first: Svg, then: Svg): Svg =>
  place(x - 190, y, first) + place(x, y, arrow) + place(x + 190, y, then)

const said = { width: 640, height: 230 } as const
const moq = { y: canvasHeight - 750, width: 1100, height: 860 } as const

/** Moq close by, with his middle at x; his bubble is beside his head. */
function speaking<const Name extends string>(name: Name, x: number, line: { x: number; y: number }, then: [Svg, Svg]) {
  const mouth = { x: x + (line.x > x ? 235 : -215), y: 640 }
  const part = { x: line.x - 100, y: line.y - 40, width: said.width + 120, height: 660 - line.y + 60 }
  return [
    frame({ name: 'moq', x: x - moq.width / 2, ...moq }),
    frame({ name: 'said', ...part }, [
      drawn(
        `img_guest_${name}`,
        { x: 0, y: 0, width: part.width, height: part.height },
        place(
          -part.x,
          -part.y,
          bubble({ ...line, ...said }, mouth) + inPictures(line.x + said.width / 2, line.y + said.height / 2, ...then),
        ),
      ),
    ]),
  ] as const
}

const understood = (x: number) => button('知道了', { name: 'understood', x, y: 1080, width: 480, kind: 'second' })

/** The first explanation for a guest, on the bookshelf: behind a book is a lesson. */
export const guestStepBook = screen('guestStepBook', {}, [
  right(
    ...speaking('book', 1788, { x: 1400, y: 170 }, [picture('blue-book', 0, 0, 130), picture('headphone', 0, 0, 130)]),
  ),
  left(understood(320)),
])

/** The second explanation: there are more books beside these. */
export const guestStepLevel = screen('guestStepLevel', {}, [
  left(
    ...speaking('level', 450, { x: 780, y: 310 }, [picture('green-book', 0, 0, 130), picture('books', 0, 0, 140)]),
    understood(860),
  ),
])

/** The third explanation: in the trial lesson, Jim calls. */
export const guestStepAdventure = screen('guestStepAdventure', {}, [
  right(
    ...speaking('adventure', 1788, { x: 1400, y: 170 }, [
      picture('mobile-phone', 0, 0, 140),
      place(0, 88, actor('jim', 0, 0, 190, { motion: 'speakHappy', moment: 0.4 })),
    ]),
  ),
])

/** The last explanation: the ticket leads to a lesson that can be tried. */
export const guestStepTrial = screen('guestStepTrial', {}, [
  left(
    ...speaking('trial', 450, { x: 780, y: 310 }, [
      picture('admission-tickets', 0, 0, 140),
      place(0, 88, actor('teacher', 0, 0, 190, { motion: 'speak', moment: 0.5 })),
    ]),
  ),
])
