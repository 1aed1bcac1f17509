import { type ReactNode, useCallback, useRef } from 'react'
import { useLatest } from '@/core/screens/useLatest'
import { DragStrip } from './DragStrip'
import { PagedSwipeSnapper } from './PagedSwipeSnapper'
import type { StripMotion } from './StripMotion'

interface PagedStripProps {
  children: ReactNode
  pageWidth: number
  onPage?: (page: number) => void
  /** Called once, with the function that turns to a page. */
  onReady?: (turnTo: (page: number) => void) => void
}

/** Up to four pages side by side, one of which is in sight. */
export function PagedStrip({ children, pageWidth, onPage, onReady }: PagedStripProps) {
  const snapper = useRef<PagedSwipeSnapper>(null)
  const latest = useLatest({ onPage, onReady })
  const ready = useCallback(
    (strip: StripMotion) => {
      const made = new PagedSwipeSnapper(strip, pageWidth, page => latest.current.onPage?.(page))
      snapper.current = made
      latest.current.onReady?.(page => void made.turnTo(page))
    },
    [pageWidth, latest],
  )
  return (
    <DragStrip
      onReady={ready}
      onLetGo={() => void snapper.current?.dragEnded()}
      onWheelTurn={step => void snapper.current?.turnBy(step)}
    >
      {children}
    </DragStrip>
  )
}
