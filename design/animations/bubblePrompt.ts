import { box, text } from '../kit'
import { animatedComponent, drawing, part, shape } from './kit'

interface Look {
  scale?: number
  opacity?: number
  tapping?: number
}

const bubble = ({ scale = 1, opacity = 1, tapping = 0 }: Look) => [
  // The bubble grows out of the tip of its tail.
  part('bubble', { x: 240, y: 120 + (1 - scale) * 110, width: 480, height: 240, scale, opacity }, [
    shape('M150 160 Q150 214 118 236 Q196 226 226 160 Z', 'tanLip'),
    box({ x: 30, y: 22, width: 420, height: 160, radius: 64, fill: '#FFFDF7', lip: { height: 10, color: 'tanLip' } }),
    shape('M150 150 Q150 204 118 226 Q196 216 226 150 Z', '#FFFDF7'),
    text('点一点', { name: 'text_prompt', x: 76, y: 102, width: 220, style: '中标题_粗' }),
    part('hand', { x: 366, y: 96 + tapping, width: 120, height: 120 }, [
      drawing('backhand-index-pointing-down', 60, 60, 112),
    ]),
  ]),
]

/** A bubble that pops up and shows what to do, until the child does it. */
export default animatedComponent(
  { width: 480, height: 240 },
  { default: bubble({ scale: 0.2, opacity: 0 }), open: bubble({}), tapping: bubble({ tapping: 16 }) },
  [
    { from: 'default', to: 'open', on: 'AFTER_TIMEOUT', after: 200, lasts: 360, easing: 'GENTLE' },
    { from: 'open', to: 'tapping', on: 'AFTER_TIMEOUT', after: 500, lasts: 160, easing: 'EASE_IN' },
    { from: 'tapping', to: 'open', on: 'AFTER_TIMEOUT', lasts: 300, easing: 'EASE_OUT_BACK' },
  ],
)
