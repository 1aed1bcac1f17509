import './runningStrip.css'
import { type ReactNode, useLayoutEffect, useRef } from 'react'

const pixelsPerSecond = 60

/** A strip that slowly moves to its end by itself, and begins again. Where everything fits, it stands still. */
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
