import { Suspense, useLayoutEffect, useRef, useState } from 'react'
import type { GuideEntry } from '../model/LayoutNode'
import { normaliseNodeName } from '../model/nodeNames'
import { BuildFailure } from './BuildFailure'
import { type Point, provided } from './provided'

interface Corners {
  topLeft: Point
  bottomRight: Point
}

/** The guide over a layout. It points at its target as soon as that has a place on the screen, and follows it there. */
export function Guide({ guides }: { guides: Readonly<Record<string, GuideEntry>> }) {
  const place = useRef<HTMLDivElement>(null)
  const [corners, setCorners] = useState<Corners>()
  useLayoutEffect(() => {
    const found = place.current && cornersOf(place.current, Object.keys(guides))
    if (found && JSON.stringify(found) !== JSON.stringify(corners)) setCorners(found)
  })
  const [first] = Object.entries(guides)
  const { GuideTip } = provided
  return (
    <div ref={place} className="guided">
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

/** Of the last target that has a place, within the layout's own. */
function cornersOf(place: HTMLElement, names: string[]): Corners | undefined {
  const { left, top } = place.getBoundingClientRect()
  const boxes = names.map(name =>
    place.parentElement?.querySelector(`[data-node="${CSS.escape(normaliseNodeName(name))}"]`)?.getBoundingClientRect(),
  )
  const box = boxes.findLast(candidate => candidate?.width)
  return (
    box && {
      topLeft: { x: box.left - left, y: box.top - top },
      bottomRight: { x: box.right - left, y: box.bottom - top },
    }
  )
}
