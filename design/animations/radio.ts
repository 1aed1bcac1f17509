import { box, circle } from '../kit'
import { animatedComponent, part } from './kit'

const middle = { x: 80, y: 80 }

const radio = (on: boolean) => [
  circle({ ...middle, r: 56, fill: 'tan', lip: { height: 8, color: 'tanLip' } }),
  circle({ ...middle, r: 46, fill: '#FFFDF7' }),
  part('dot', { ...middle, width: 120, height: 120, scale: on ? 1 : 0.3, opacity: on ? 1 : 0 }, [
    circle({ x: 60, y: 60, r: 56, fill: 'lime', lip: { height: 8, color: 'greenLip' } }),
    part('check_short', { x: 46, y: 68, width: 34, height: 14, turn: 45 }, [bar(34)]),
    part('check_long', { x: 67.2, y: 58.2, width: 58, height: 14, turn: -50 }, [bar(58)]),
  ]),
]

const bar = (width: number) => box({ width, height: 14, radius: 7, fill: 'label' })

/** One choice of several: a tap sets it, the next one takes it back. */
export default animatedComponent({ width: 160, height: 160 }, { default: radio(false), on: radio(true) }, [
  { from: 'default', to: 'on', on: 'ON_CLICK', lasts: 260, easing: 'GENTLE' },
  { from: 'on', to: 'default', on: 'ON_CLICK', lasts: 140 },
])
