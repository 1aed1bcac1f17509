import './scroll.css'
import { type Key, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { DragStrip } from './DragStrip'
import { pageAfterDrag } from './pageAfterDrag'
import type { StripMotion } from './StripMotion'

interface PagerProps<Page> {
  pages: readonly Page[]
  /** The number of the page in sight. */
  index: number
  keyOf: (page: Page) => Key
  /** Called when the finger turns to another page, which may be before the first one or after the last. */
  turnTo: (index: number) => unknown
  view: (page: Page) => ReactNode
}

/** How far a finger may move without turning a page, in design pixels. Beyond the ends it is more, as that must be meant. */
const slack = { within: 5, pastEnds: 10 }

/** Pages as wide as their place, which the finger turns; only the one in sight and its neighbours exist. */
export function Pager<Page>({ pages, index, keyOf, turnTo, view }: PagerProps<Page>) {
  const container = useRef<HTMLDivElement>(null)
  const [strip, setStrip] = useState<StripMotion>()
  const [width, setWidth] = useState(0)
  useLayoutEffect(() => {
    const element = container.current
    if (!element) return
    const observer = new ResizeObserver(() => setWidth(element.offsetWidth))
    observer.observe(element)
    setWidth(element.offsetWidth)
    return () => observer.disconnect()
  }, [])

  const settled = useRef(0)
  useEffect(() => {
    if (!strip || !width) return
    const turned = settled.current === width
    settled.current = width
    if (turned) void strip.glideTo(index * width)
    else strip.jumpTo(index * width)
  }, [strip, width, index])

  // A quick swipe may begin while the last page still comes in: only the finger's own way counts.
  const grabbedAt = useRef(0)
  const grab = () => {
    grabbedAt.current = strip?.position ?? 0
  }
  const letGo = () => {
    if (!strip) return
    const isPast = strip.position < 0 || strip.position > strip.end
    const way = strip.position - grabbedAt.current
    const next = pageAfterDrag(index, way, isPast ? slack.pastEnds : slack.within)
    void strip.glideTo(index * width)
    if (next !== index) turnTo(next)
  }
  return (
    <div ref={container} className="pager" onPointerDownCapture={grab}>
      <DragStrip
        onReady={setStrip}
        onLetGo={letGo}
        onWheelTurn={step => {
          if (pages[index + step]) turnTo(index + step)
        }}
      >
        <div style={{ width: pages.length * width }}>
          {pages.map(
            (page, at) =>
              Math.abs(at - index) <= 1 && (
                <div key={keyOf(page)} className="pager-page" style={{ left: at * width, width }} inert={at !== index}>
                  {view(page)}
                </div>
              ),
          )}
        </div>
      </DragStrip>
    </div>
  )
}
