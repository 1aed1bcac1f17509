import { box, text } from '../kit'
import { animatedComponent, part } from './kit'

const size = { width: 400, height: 200 }
const face = { x: 200, width: 320, height: 124 }

/** The button. A press pushes its face down, while the underside stays where it is. */
const go = ({ sunk = 0, scale = 1 }) => [
  part('button', { x: 200, y: 100, ...size, scale }, [
    box({ x: 40, y: 52, width: 320, height: 124, radius: 62, fill: 'orangeLip' }),
    part('face', { ...face, y: 100 + sunk }, [
      box({ width: 320, height: 124, radius: 62, fill: 'orange' }),
      box({ x: 42, y: 11, width: 236, height: 15, radius: 7, fill: '#FFB35C' }),
      text('GO', {
        name: 'text_go',
        x: 160,
        y: 64,
        width: 280,
        align: 'middle',
        style: '大标题_粗',
        color: 'label',
        shadow: '#A84300',
      }),
    ]),
  ]),
]

/** The button to the next step, which grows for a moment from time to time. */
export default animatedComponent(
  size,
  { default: go({}), pressed: go({ sunk: 11, scale: 0.97 }), calling: go({ scale: 1.08 }) },
  [
    { from: 'default', to: 'pressed', on: 'MOUSE_DOWN', lasts: 70 },
    { from: 'pressed', to: 'default', on: 'MOUSE_UP', lasts: 220, easing: 'GENTLE' },
    { from: 'default', to: 'calling', on: 'AFTER_TIMEOUT', after: 3500, lasts: 180 },
    { from: 'calling', to: 'default', on: 'AFTER_TIMEOUT', lasts: 420, easing: 'BOUNCY' },
  ],
)
