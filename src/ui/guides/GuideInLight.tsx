import { useLayoutEffect, useRef, useState } from 'react'
import { type GuideTipProps, placeWithin } from '@/layout'
import { GuideWidget, type GuideWidgetProps } from './GuideWidget'
import { watchSize } from './watchSize'

/** Moq explains something on the page, which stays light: everything that matches the selector `shows`. */
export function GuideInLight({ shows, ...guide }: GuideWidgetProps & { shows: string }) {
  const element = useRef<HTMLDivElement>(null)
  const [corners, setCorners] = useState<Pick<GuideTipProps, 'topLeft' | 'bottomRight'>>()
  useLayoutEffect(() => {
    const measure = () => {
      if (element.current) setCorners(cornersOf(shows, element.current))
    }
    measure()
    return watchSize(measure)
  }, [shows])
  return (
    <div ref={element} className="guide-in-light">
      {corners && <GuideWidget {...guide} {...corners} />}
    </div>
  )
}

function cornersOf(shows: string, around: HTMLElement): Pick<GuideTipProps, 'topLeft' | 'bottomRight'> {
  const lit = [...document.querySelectorAll(shows)].map(element => placeWithin(around, element))
  if (!lit.length) return {}
  const topLeft = { x: Math.min(...lit.map(({ x }) => x)), y: Math.min(...lit.map(({ y }) => y)) }
  const right = Math.max(...lit.map(({ x, width }) => x + width))
  const bottom = Math.max(...lit.map(({ y, height }) => y + height))
  return { topLeft, bottomRight: { x: right, y: bottom } }
}
