import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { DrawnScale } from '@/layout'

/** The height of every screen in design pixels. */
const designHeight = 1242

interface DesignCanvasProps {
  className?: string
  /** The least width in design pixels. Where the place is narrower, everything gets smaller, and the canvas higher. */
  leastWidth?: number
  children: ReactNode
}

/** A page that is laid out by hand in design pixels. It fills its place, and is as wide as that allows. */
export function DesignCanvas({ className, leastWidth, children }: DesignCanvasProps) {
  const container = useRef<HTMLDivElement>(null)
  const [size, setSize] = useState<{ scale: number; width: number; height: number }>()
  useLayoutEffect(() => {
    const element = container.current
    if (!element) return
    const measure = () => {
      const { clientWidth, clientHeight } = element
      const scale = Math.min(
        clientHeight / designHeight,
        leastWidth ? clientWidth / leastWidth : Number.POSITIVE_INFINITY,
      )
      if (scale) setSize({ scale, width: clientWidth / scale, height: clientHeight / scale })
    }
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    return () => observer.disconnect()
  }, [leastWidth])
  return (
    <div ref={container} style={{ position: 'relative', width: '100%', height: '100%', overflow: 'hidden' }}>
      {size && (
        <div
          className={className}
          style={{
            position: 'absolute',
            width: size.width,
            height: size.height,
            transform: `scale(${size.scale})`,
            transformOrigin: '0 0',
          }}
        >
          <DrawnScale value={size.scale}>{children}</DrawnScale>
        </div>
      )}
    </div>
  )
}
