import { useEffect, useLayoutEffect, useRef } from 'react'
import { PaintedCanvas, type Size } from './PaintedCanvas'

/** Draws into whatever box it is given. */
export interface Painter {
  paint(context: CanvasRenderingContext2D, size: Size): void
}

/** Fills its parent with what a painter draws; a new painter draws anew. */
export function PaintedBox({ painter }: { painter: Painter }) {
  const element = useRef<HTMLCanvasElement>(null)
  const current = useRef(painter)
  const shown = useRef<PaintedCanvas>(undefined)

  useLayoutEffect(() => {
    if (!element.current) return
    const canvas = new PaintedCanvas(element.current, ({ context }, size) => current.current.paint(context, size))
    shown.current = canvas
    return () => canvas.dispose()
  }, [])

  useEffect(() => {
    if (current.current === painter) return
    current.current = painter
    shown.current?.repaint()
  }, [painter])

  return <canvas ref={element} style={{ display: 'block', width: '100%', height: '100%' }} />
}
