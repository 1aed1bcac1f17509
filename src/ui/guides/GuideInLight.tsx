import { useLayoutEffect, useRef, useState } from 'react'
import { type GuideTipProps, placeWithin } from '@/layout'
import { GuideWidget, type GuideWidgetProps } from './GuideWidget'

/** Moq explains what is on the page in one light: all that matches the selector `shows`. */
export function GuideInLight({ shows, ...guide }: GuideWidgetProps & { shows: string }) {
  const place = useRef<HTMLDivElement>(null)
  const [corners, setCorners] = useState<Pick<GuideTipProps, 'topLeft' | 'bottomRight'>>()
  useLayoutEffect(() => {
    const around = place.current
    if (!around) return
    const lit = [...document.querySelectorAll(shows)].map(element => placeWithin(around, element))
    if (!lit.length) return setCorners({})
    const topLeft = { x: Math.min(...lit.map(({ x }) => x)), y: Math.min(...lit.map(({ y }) => y)) }
    const right = Math.max(...lit.map(({ x, width }) => x + width))
    const bottom = Math.max(...lit.map(({ y, height }) => y + height))
    setCorners({ topLeft, bottomRight: { x: right, y: bottom } })
  }, [shows])
  return (
    <div ref={place} className="guide-in-light">
      {corners && <GuideWidget {...guide} {...corners} />}
    </div>
  )
}
