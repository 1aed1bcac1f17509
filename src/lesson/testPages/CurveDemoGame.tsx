import { type PointerEvent, useState } from 'react'
import { print } from '@/platform/log'
import { type Curve, findLowestPoint, measureBend } from './curve'
import { FrameRate } from './FrameRate'
import './testPages.css'

const slack: Curve = { start: { x: 400, y: 350 }, end: { x: 600, y: 350 }, pull: { x: 500, y: 350 } }

/** A test page with a rope that a finger bends. After two taps it shows how far the rope is bent. */
export default function CurveDemoGame() {
  const [curve, setCurve] = useState(slack)
  const [bend, setBend] = useState<number>()
  const pull = ({ buttons, nativeEvent: { offsetX: x, offsetY: y } }: PointerEvent) => {
    if (!buttons) return
    print(`touch :::${x}, ${y}`)
    setCurve({ ...curve, pull: { x, y } })
  }
  const { start, end, pull: by } = curve
  const lowest = findLowestPoint(curve)
  return (
    <main className="stage-test">
      <div
        className="game rope"
        onPointerDown={pull}
        onPointerMove={pull}
        onDoubleClick={() => setBend(measureBend(curve))}
      >
        <svg width="100%" height="100%" fill="none" stroke="rgb(244 67 54)" strokeWidth="3">
          <title>绳子</title>
          <path d={`M${start.x} ${start.y} C${start.x} ${start.y} ${by.x} ${by.y} ${end.x} ${end.y}`} />
          <circle cx={lowest.x} cy={lowest.y} r="6" />
        </svg>
        <FrameRate />
        {bend !== undefined && <p className="label bend">{Math.round(bend)}</p>}
      </div>
    </main>
  )
}
