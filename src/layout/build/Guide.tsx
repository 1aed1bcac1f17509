import { Suspense, useLayoutEffect, useRef, useState } from 'react'
import type { GuideSpec } from '../model/LayoutNode'
import { normaliseNodeName } from '../model/nodeNames'
import { BuildFailure } from './BuildFailure'
import { placeWithin } from './placeWithin'
import { type Point, provided } from './provided'

interface Corners {
  topLeft: Point
  bottomRight: Point
}

/** The guide over a layout. It points at its target as soon as that has a place on the screen, and follows it. */
export function Guide({ guides }: { guides: Readonly<Record<string, GuideSpec>> }) {
  const element = useRef<HTMLDivElement>(null)
  const [corners, setCorners] = useState<Corners>()
  useLayoutEffect(() => {
    const found = element.current && cornersOf(element.current, Object.keys(guides))
    if (found && JSON.stringify(found) !== JSON.stringify(corners)) setCorners(found)
  })
  const [first] = Object.entries(guides)
  const { GuideTip } = provided
  return (
    <div ref={element} className="guided">
      {first && GuideTip && (
        <BuildFailure>
          <Suspense>
            <GuideTip key={first[0]} target={first[0]} {...first[1]} {...corners} />
          </Suspense>
        </BuildFailure>
      )}
    </div>
  )
}

/** The corners of the last target that has a place, within the layout's own box. */
function cornersOf(element: HTMLElement, names: string[]): Corners | undefined {
  const targets = names.map(name =>
    element.parentElement?.querySelector(`[data-node="${CSS.escape(normaliseNodeName(name))}"]`),
  )
  const target = targets.findLast(candidate => candidate?.getBoundingClientRect().width)
  if (!target) return undefined
  const { x, y, width, height } = placeWithin(element, target)
  return { topLeft: { x, y }, bottomRight: { x: x + width, y: y + height } }
}
