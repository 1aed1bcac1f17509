import { useLayoutEffect, useRef } from 'react'
import { reportUncaught } from '@/platform/errors'

/** Shows a stage, as large as what holds this view. */
export function StageView({ stage }: { stage: { open(element: HTMLElement): Promise<void> } }) {
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (place.current) stage.open(place.current).catch(reportUncaught)
  }, [stage])
  return <div ref={place} style={{ width: '100%', height: '100%' }} />
}
