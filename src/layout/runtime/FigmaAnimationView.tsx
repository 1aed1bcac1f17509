/*
 * Draws a controller's component on a canvas and turns pointer events into triggers. The layout
 * effect ties both together: the controller's notifications repaint the canvas, and the canvas has
 * the controller paint. Its cleanup disposes the controller, so a controller is handed over to
 * this view for good.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { paintSoon } from '@/platform/frames'
import { PaintedCanvas } from '../paint/PaintedCanvas'
import type { LayoutController } from './LayoutController'

interface FigmaAnimationViewProps {
  controller: LayoutController
  /** Called once the component has been painted. */
  onReady?: (controller: LayoutController) => void
  /** Called whenever a movement has ended. */
  onComplete?: () => void
}

/** Shows a component in the box around it and hands it what a finger does. The component ends with its view. */
export function FigmaAnimationView({ controller, onReady, onComplete }: FigmaAnimationViewProps) {
  const element = useRef<HTMLCanvasElement>(null)
  // Effect events call the newest callbacks without being dependencies. As dependencies, a new
  // callback would rerun the effect and dispose the controller.
  const painted = useEffectEvent(() => onReady?.(controller))
  const completed = useEffectEvent(() => onComplete?.())

  useLayoutEffect(() => {
    if (!element.current) return
    const canvas = new PaintedCanvas(element.current, (target, size) => controller.paint(target, size))
    controller.listen(() => canvas.repaint())
    controller.onComplete = () => completed()
    controller.attach()
    const callOffReady = paintSoon(() => painted())
    return () => {
      // A view that goes before its first paint must not report ready. The controller ends before
      // the canvas, so its listeners are gone when the canvas is disposed.
      callOffReady()
      controller.dispose()
      canvas.dispose()
    }
  }, [controller])

  const pressed = useRef(false)
  const press = () => {
    pressed.current = true
    controller.handleTrigger('MOUSE_DOWN')
  }
  const release = () => {
    // Lifting a finger can raise both pointer up and pointer leave; only the first one after a
    // press counts, and a pointer just passing over sends nothing.
    if (!pressed.current) return
    pressed.current = false
    controller.handleTrigger('MOUSE_UP')
  }
  return (
    <canvas
      ref={element}
      style={{ display: 'block', width: '100%', height: '100%', touchAction: 'manipulation' }}
      onPointerDown={press}
      onPointerUp={release}
      onPointerLeave={release}
      onPointerCancel={release}
      onClick={() => controller.handleTrigger('ON_CLICK')}
    />
  )
}
