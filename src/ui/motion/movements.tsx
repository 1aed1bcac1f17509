import './motion.css'
import { type ReactNode, useEffect, useState } from 'react'
import { notices } from '@/core/notices'
import { debugLog } from '@/platform/log'
import { type Segment, segmentFrames } from './segments'
import { type Trigger, usePlayed } from './usePlayed'

interface MovementProps {
  /** Starts the movement. Movements may be nested, and each of them plays when its own trigger is set. */
  active: Trigger
  onDone?: () => void
  children: ReactNode
}

const scaled = (scale: number) => ({ scale: `${scale}` })
const turned = (turns: number) => ({ rotate: `${turns}turn` })

/** Lets its content grow and shrink a little for as long as it is there. */
export function PulseScale({ children }: { children: ReactNode }) {
  return <div className="moving breathing">{children}</div>
}

/** Lets its content sway on its foot while `active` is set. */
export function SwingLoop({ active, children }: { active: boolean; children: ReactNode }) {
  return <div className={active ? 'moving swaying' : 'moving'}>{children}</div>
}

const bounce = segmentFrames(
  [
    [1, 1.2, 1],
    [1.2, 1, 1],
    [1, 1.1, 0.8],
    [1.1, 1, 0.8],
  ],
  scaled,
)

/** Lets a right answer bounce. */
export function BounceScale(props: MovementProps) {
  return <Played {...props} frames={bounce} duration={400} />
}

const wobble = segmentFrames(
  [
    [0, 0.05, 1],
    [0.05, -0.03, 0.8],
    [-0.03, 0.02, 0.7],
    [0.02, -0.01, 0.5],
    [-0.01, 0, 0.2],
  ],
  turned,
)

/** Lets a wrong answer shake. */
export function WobbleShake(props: MovementProps) {
  return <Played {...props} frames={wobble} duration={400} onFoot />
}

const hold = segmentFrames(
  [
    [1, 1.2, 1],
    [1.2, 1.2, 10],
    [1.2, 1, 1],
  ],
  scaled,
)

/** Enlarges its content for a moment. */
export function HoldPulse(props: MovementProps) {
  return <Played {...props} frames={hold} duration={1200} />
}

const nearer = segmentFrames([[1, 1.2, 1]], scaled)
const backAgain = segmentFrames([[1.2, 1, 1]], scaled)

/** Enlarges its content until `way` is "back". */
export function ComeNear({ way, ...props }: { way?: 'near' | 'back'; onDone: () => void; children: ReactNode }) {
  if (way === 'back') return <Played {...props} active={2} frames={backAgain} duration={200} />
  return <Played {...props} active={way ? 1 : false} frames={nearer} duration={200} />
}

const stampedOn = segmentFrames(
  [
    [3.5, 1, 2],
    [1, 1.6, 1],
    [1.6, 1, 1],
    [1, 1.2, 1],
    [1.2, 1, 1],
  ],
  scaled,
)
const stampedOff = segmentFrames([[1, 0, 1]], scaled)

/** Brings its content like a stamp, and lets it shrink away at the end. */
export function StampScale({ phase, children }: { phase: 'START' | 'END'; children: ReactNode }) {
  const landing = phase === 'START'
  return (
    <Played active={landing ? 1 : 2} frames={landing ? stampedOn : stampedOff} duration={landing ? 800 : 300}>
      {children}
    </Played>
  )
}

interface PlayedProps extends MovementProps {
  frames: Keyframe[]
  duration: number
  /** True where it turns around the middle of its lower edge. */
  onFoot?: boolean
}

function Played({ active, onDone, children, frames, duration, onFoot }: PlayedProps) {
  const element = usePlayed(active, box => box.animate(frames, { duration, fill: 'forwards' }), { onDone })
  return (
    <div ref={element} className={onFoot ? 'moving on-foot' : 'moving'}>
      {children}
    </div>
  )
}

interface RowMovementProps {
  active: Trigger
  /** The content's place in a row, whose members come and go one after the other. */
  index: number
  onDone?: (index: number) => void
  children: ReactNode
}

const playRunIn = () => notices.playSound('music/run_in.mp3')

/** Lets its content leave to the left. */
export function SlideOutFade({ active, index, onDone, children }: RowMovementProps) {
  const leave = (box: HTMLElement) =>
    box.animate(
      [
        { opacity: 1, offset: 0.5 },
        // The content is hidden as well, so that it can't be tapped over its neighbour.
        { opacity: 0, translate: '-150%', visibility: 'hidden' },
      ],
      { duration: 200, fill: 'forwards' },
    )
  const element = usePlayed(active, leave, {
    delay: index * 200,
    onStart: playRunIn,
    onDone: () => onDone?.(index),
  })
  return (
    <div ref={element} className="moving">
      {children}
    </div>
  )
}

const settling: readonly Segment[] = [
  [0, -0.03, 4],
  [-0.03, 0.01, 1],
  [0.01, -0.005, 1.5],
  [-0.005, 0.003, 1.5],
  [0.003, 0, 1],
]
const appearing: Keyframe[] = [
  { opacity: 0, offset: 0 },
  { opacity: 1, offset: 0.4 },
]

const slowing = (moment: number) => 1 - (1 - moment) ** 3

/** Brings its content in from the right; until then it is hidden. */
export function CustomAnimSlideIn({
  active,
  index,
  onDone,
  curve = slowing,
  children,
}: RowMovementProps & {
  /** Which part of the way the content has gone at a moment from 0 to 1. */
  curve?: (moment: number) => number
}) {
  const [here, setHere] = useState(false)
  const arrive = (box: HTMLElement) => {
    setHere(true)
    const timing = { duration: 800 }
    box.animate(pathAlong(curve, index + 2), timing)
    box.animate(segmentFrames(settling, turned), timing)
    return box.animate(appearing, timing)
  }
  const delay = index * 400 + 100
  useEffect(() => {
    debugLog(`_startAnim::: ${active}`)
    if (active !== false) debugLog(`_startTimerHandle::: ${delay}`)
  }, [active, delay])
  const element = usePlayed(active, arrive, {
    delay,
    onStart: playRunIn,
    onDone: () => onDone?.(index),
  })
  return (
    <div ref={element} className="moving on-foot" style={{ opacity: here ? undefined : 0 }}>
      {children}
    </div>
  )
}

const steps = 32

/** The keyframes of a movement from the right: `widths` is how many of its own widths the content is away at first. */
function pathAlong(curve: (moment: number) => number, widths: number): Keyframe[] {
  return Array.from({ length: steps + 1 }, (_, step) => ({ translate: `${(1 - curve(step / steps)) * widths * 100}%` }))
}
