import './scratch.css'
import {
  type PointerEvent,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { brushRadius, ScratchCoverage } from './ScratchCoverage'

export interface ScratchCardHandle {
  /** Fades the rest of the cover away, which then counts as rubbed. */
  reveal(fadeMs: number): void
}

interface ScratchCardProps {
  children: ReactNode
  /** What the child rubs away: a colour or a picture. */
  cover: string | CanvasImageSource
  enabled?: boolean
  /** How long the content takes to appear when everything is rubbed away. */
  revealMs?: number
  onScratchStart?: () => void
  onScratchEnd?: () => void
  /** Called with the rubbed part from 0 to 100, at steps of at least 0.1. */
  onProgress?: (percent: number) => void
  onDone?: () => void
  ref?: Ref<ScratchCardHandle>
}

/** A cover that the child rubs away with a finger. */
export function ScratchCard(props: ScratchCardProps) {
  const { children, cover, enabled = true, revealMs = 0, ref } = props
  const canvas = useRef<HTMLCanvasElement>(null)
  const coverage = useRef<ScratchCoverage>(undefined)
  const toldProgress = useRef(0)
  const [fade, setFade] = useState<number>()

  useLayoutEffect(() => {
    const element = canvas.current
    const pen = element?.getContext('2d')
    if (!element || !pen) return
    if (coverage.current) {
      // The cover's picture may come late: what the child has rubbed by then stays clear.
      pen.globalCompositeOperation = 'source-atop'
    } else {
      element.width = element.offsetWidth
      element.height = element.offsetHeight
      coverage.current = new ScratchCoverage(element.width, element.height)
    }
    if (typeof cover === 'string') {
      pen.fillStyle = cover
      pen.fillRect(0, 0, element.width, element.height)
    } else {
      pen.drawImage(cover, 0, 0, element.width, element.height)
    }
    pen.globalCompositeOperation = 'destination-out'
    pen.lineCap = 'round'
    pen.lineJoin = 'round'
    pen.lineWidth = 2 * brushRadius
  }, [cover])

  const finish = (fadeMs: number) => {
    // The finger often moves on before the card is drawn again.
    if (toldProgress.current === 100) return
    toldProgress.current = 100
    setFade(fadeMs)
    props.onProgress?.(100)
    props.onDone?.()
  }
  useImperativeHandle(ref, () => ({ reveal: finish }))

  const rub = (event: PointerEvent<HTMLCanvasElement>) => {
    const element = event.currentTarget
    if (!enabled || !coverage.current || !element.hasPointerCapture(event.pointerId)) return
    // The screen may be drawn at another size than it was designed in.
    const box = element.getBoundingClientRect()
    const x = ((event.clientX - box.left) / box.width) * element.width
    const y = ((event.clientY - box.top) / box.height) * element.height
    const pen = element.getContext('2d')
    pen?.lineTo(x, y)
    pen?.stroke()
    coverage.current.rub({ x, y })
    const { progress } = coverage.current
    if (progress >= 100) return finish(revealMs)
    if (progress - toldProgress.current < 0.1) return
    toldProgress.current = progress
    props.onProgress?.(progress)
  }
  const press = (event: PointerEvent<HTMLCanvasElement>) => {
    event.currentTarget.setPointerCapture(event.pointerId)
    event.currentTarget.getContext('2d')?.beginPath()
    // Where the tablet was locked, the end of the last touch was never reported.
    coverage.current?.lift()
    props.onScratchStart?.()
    rub(event)
  }
  const lift = () => {
    coverage.current?.lift()
    props.onScratchEnd?.()
  }
  return (
    <div className="scratch-card">
      {children}
      <canvas
        ref={canvas}
        data-bare={fade !== undefined}
        style={{ transitionDuration: `${fade ?? 0}ms` }}
        onPointerDown={press}
        onPointerMove={rub}
        onPointerUp={lift}
        onPointerCancel={lift}
      />
    </div>
  )
}
