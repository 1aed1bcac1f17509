import './microphone.css'
import { PathImage } from '../pictures/PathImage'

const petals = 28

interface MicrophoneTurnProps {
  /** How loud the child is, from 0 to 100. */
  loudness: number
  /** True once somebody has begun to speak: the ring then shows how much time is left. */
  spoken: boolean
  /** How long the microphone listens. */
  seconds: number
}

/** The microphone while it is the child's turn: petals around it grow with the voice. 400 design pixels across. */
export function MicrophoneTurn({ loudness, spoken, seconds }: MicrophoneTurnProps) {
  return (
    <div className="microphone-turn" data-spoken={spoken}>
      <svg viewBox="-200 -200 400 400" aria-hidden="true">
        {Array.from({ length: petals }, (_, index) => {
          const wave = 0.55 + 0.45 * Math.sin(index * 2.4) * Math.cos(index * 1.1)
          const reach = 154 + Math.min(1, loudness / 60) * 44 * wave
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
          return <path key={index} d={`M0 -146 V${-reach}`} transform={`rotate(${(index * 360) / petals})`} />
        })}
        <circle className="face" r="126" />
        <circle className="track" r="112" />
        <circle className="time" r="112" pathLength="1" style={{ animationDuration: `${seconds}s` }} />
      </svg>
      <PathImage path="assets/x/images/mic.png" width={192} />
    </div>
  )
}
