import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { DrawnScale } from '@/layout'

/** Screens are drawn this high. */
const designHeight = 1242

/** A page that is laid out in design pixels by hand. It fills its place, and is as wide as that asks. */
export function DesignCanvas({ className, children }: { className?: string; children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null)
  const [size, setSize] = useState<{ scale: number; width: number }>()
  useLayoutEffect(() => {
    const element = place.current
    if (!element) return
    const measure = () => {
      const scale = element.clientHeight / designHeight
      if (scale) setSize({ scale, width: element.clientWidth / scale })
    }
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return (
    <div ref={place} style={{ position: 'relative', width: '100%', height: '100%', overflow: 'hidden' }}>
      {size && (
        <div
          className={className}
          style={{
            position: 'absolute',
            width: size.width,
            height: designHeight,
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
