import './runningStrip.css'
import { type ReactNode, useLayoutEffect, useRef } from 'react'

const pixelsPerSecond = 60

/** Goes to its end by itself, slowly enough to be looked at, and begins anew. What fits stands still. */
export function RunningStrip({ children }: { children: ReactNode }) {
  const strip = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const { current: items } = strip
    const beyond = (items?.scrollWidth ?? 0) - (items?.clientWidth ?? 0)
    if (!items || beyond <= 0) return
    const run = items.animate(
      { translate: ['0', `${-beyond}px`] },
      { duration: (beyond / pixelsPerSecond) * 1000, iterations: Number.POSITIVE_INFINITY },
    )
    return () => run.cancel()
  }, [])
  return (
    <div className="running-strip">
      <div ref={strip}>{children}</div>
    </div>
  )
}
