import { useContext, useEffect, useLayoutEffect, useRef } from 'react'
import { DrawnScale } from '../build/DrawnScale'
import { PaintedCanvas, type Size } from './PaintedCanvas'

/** Draws into any box. */
export interface Painter {
  /** How far the painter draws beyond the edges of the box. */
  readonly bleed?: number
  paint(context: CanvasRenderingContext2D, size: Size): void
}

/** Fills its parent with what a painter draws; a new painter draws anew. */
export function PaintedBox({ painter }: { painter: Painter }) {
  const element = useRef<HTMLCanvasElement>(null)
  const current = useRef(painter)
  const paintedCanvas = useRef<PaintedCanvas>(undefined)
  const drawnScale = useContext(DrawnScale)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen takes its new size a moment after the window
  useLayoutEffect(() => {
    if (!element.current) return
    const canvas = new PaintedCanvas(element.current, ({ context }, { width, height }) => {
      const { bleed = 0 } = current.current
      const room = { width: width - 2 * bleed, height: height - 2 * bleed }
      context.translate(bleed, bleed)
      if (room.width > 0 && room.height > 0) current.current.paint(context, room)
    })
    paintedCanvas.current = canvas
    return () => canvas.dispose()
  }, [drawnScale])

  useEffect(() => {
    if (current.current === painter) return
    current.current = painter
    paintedCanvas.current?.repaint()
  }, [painter])

  const { bleed = 0 } = painter
  const length = `calc(100% + ${2 * bleed}px)`
  return (
    <div style={{ position: 'relative', width: '100%', height: '100%' }}>
      <canvas ref={element} style={{ position: 'absolute', inset: -bleed, width: length, height: length }} />
    </div>
  )
}
