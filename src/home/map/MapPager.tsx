/*
 * Turns the pages of a level by finger and keeps the strip in line with `state.index`. Letting go
 * only asks the state for another page; once the index changes, an effect glides the strip there.
 * A new level changes the key, so the pager is mounted afresh and measures its width again.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { DragStrip } from '@/ui/scroll/DragStrip'
import type { StripMotion } from '@/ui/scroll/StripMotion'
import type { CourseMap } from './CourseMap'
import { MapPageView } from './MapPageView'
import { pageAfterDrag } from './mapRules'

/** Another level comes in from the side on which it lies. */
export const MapLevel = observer(({ state }: { state: CourseMap }) => (
  <div key={state.level} className="map-level" data-from={state.cameFrom}>
    <MapPager state={state} />
  </div>
))

/** Pages as wide as the screen, turned by finger; only the one in sight and its neighbours exist. */
const MapPager = observer(({ state }: { state: CourseMap }) => {
  const { pages, index } = state
  const place = useRef<HTMLDivElement>(null)
  const [strip, setStrip] = useState<StripMotion>()
  const [width, setWidth] = useState(0)
  useLayoutEffect(() => {
    const element = place.current
    if (!element) return
    const observer = new ResizeObserver(() => setWidth(element.offsetWidth))
    observer.observe(element)
    // Measured before the first paint; while the width is 0 the strip is not moved.
    setWidth(element.offsetWidth)
    return () => observer.disconnect()
  }, [])

  const settled = useRef(0)
  useEffect(() => {
    if (!strip || !width) return
    // An unchanged width means that a page was turned, so the strip glides. The first measure or a
    // resize jumps instead: going from 1000 to 800 wide on page 2 puts it at 1600 at once.
    const turned = settled.current === width
    settled.current = width
    if (turned) void strip.glideTo(index * width)
    else strip.jumpTo(index * width)
  }, [strip, width, index])

  // Quick swipes begin while the last page still comes: only the finger's own way counts.
  const grabbedAt = useRef(0)
  const grab = () => {
    grabbedAt.current = strip?.position ?? 0
  }
  const letGo = () => {
    if (!strip) return
    // The way is counted in pages: from 1000 to 1300 at a width of 1000 is 0.3.
    const next = pageAfterDrag(index, (strip.position - grabbedAt.current) / width)
    // Goes back first, because a turn that the state declines leaves the index alone and no effect
    // would bring the strip home.
    void strip.glideTo(index * width)
    if (next !== index) void state.turnTo(next)
  }
  return (
    <div ref={place} className="map-pager" onPointerDownCapture={grab}>
      <DragStrip onReady={setStrip} onLetGo={letGo}>
        <div style={{ width: pages.length * width }}>
          {pages.map(
            (page, at) =>
              Math.abs(at - index) <= 1 && (
                <div
                  key={page.items[0].courseId}
                  className="map-page"
                  style={{ left: at * width, width }}
                  inert={at !== index}
                >
                  <MapPageView state={state} page={page} />
                </div>
              ),
          )}
        </div>
      </DragStrip>
    </div>
  )
})
