import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import type { GuideEntry } from '../model/LayoutNode'
import { normaliseNodeName } from '../model/nodeNames'
import { type Point, provided } from './provided'

interface Corners {
  topLeft: Point
  bottomRight: Point
}

/** A layout with a guide over it. The guide points at its target as soon as that has a place on the screen. */
export function Guided({ guides, children }: { guides: Readonly<Record<string, GuideEntry>>; children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null)
  const [corners, setCorners] = useState<Corners>()
  useLayoutEffect(() => {
    if (corners) return
    for (const name of Object.keys(guides)) {
      const target = place.current?.querySelector(`[data-node="${CSS.escape(normaliseNodeName(name))}"]`)
      const box = target?.getBoundingClientRect()
      if (box?.width) setCorners({ topLeft: { x: box.left, y: box.top }, bottomRight: { x: box.right, y: box.bottom } })
    }
  }, [guides, corners])
  const [first] = Object.entries(guides)
  const { GuideTip } = provided
  return (
    <div ref={place} className="guided">
      {children}
      {first && GuideTip && <GuideTip target={first[0]} {...first[1]} {...corners} />}
    </div>
  )
}
