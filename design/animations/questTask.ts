import { box, button, circle, frame } from '../kit'
import { animatedComponent, nested, part, pictureFrame } from './kit'

const size = { width: 900, height: 640 }

/** Classmates who have done the task; hidden until the code brings their pictures. */
const profile = (number: number) => {
  const whole = frame(
    { name: `profile_frame${number}`, x: number * 84 - 44, y: 449, width: 104, height: 104, hidden: true },
    [
      circle({ x: 52, y: 52, r: 50, fill: 'label', shadow: { y: 5, color: 'tanLip' } }),
      circle({ x: 52, y: 52, r: 43, fill: '#BFE3EA' }),
      pictureFrame('avatar_image', 9, 9, 86, 86, 43),
    ],
  )
  return whole
}

const quest = ({ sunk = 0 }) => [
  box({ x: 20, y: 34, width: 860, height: 580, radius: 64, fill: 'tanLip' }),
  part('background', { x: 450, y: 310 + sunk, width: 860, height: 580 }, [
    box({ width: 860, height: 580, radius: 64, fill: 'paper' }),
    box({ x: 24, y: 24, width: 812, height: 400, radius: 44, fill: '#CDE6D8' }),
    pictureFrame('bg_image', 24, 24, 812, 400, 44),
    nested('card_pictures', 270, 90, 320, 260),
    profile(1),
    profile(2),
    profile(3),
    button('GO', { labelName: 'text_go', x: 500, y: 442, width: 310 }),
  ]),
]

/** A task of the day. */
export default animatedComponent(size, { default: quest({}), pressed: quest({ sunk: 10 }) }, [
  { from: 'default', to: 'pressed', on: 'MOUSE_DOWN', lasts: 70 },
  { from: 'pressed', to: 'default', on: 'MOUSE_UP', lasts: 220, easing: 'GENTLE' },
])
