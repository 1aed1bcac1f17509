import { useEffect, useRef } from 'react'
import type { EventStream } from '@/core/events/EventBus'

/** Darkens what lies below. The stream tells how much, from 0 to 255. */
export function StreamFadeOverlay({ stream }: { stream: EventStream<number> }) {
  const shade = useRef<HTMLDivElement>(null)
  useEffect(
    () =>
      stream.listen(darkness => {
        // Values come at every frame; the page around stays as it is.
        if (shade.current) shade.current.style.opacity = `${(darkness & 255) / 255}`
      }),
    [stream],
  )
  return (
    <div
      ref={shade}
      style={{ position: 'absolute', inset: 0, background: '#000', opacity: 0, pointerEvents: 'none' }}
    />
  )
}
