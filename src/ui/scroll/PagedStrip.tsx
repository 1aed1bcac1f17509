import { type ReactNode, useCallback, useRef } from 'react'
import { DragStrip } from './DragStrip'
import { PagedSwipeSnapper } from './PagedSwipeSnapper'
import type { StripMotion } from './StripMotion'

interface PagedStripProps {
  children: ReactNode
  pageWidth: number
  onPage?: (page: number) => void
}

/** Up to four pages beside each other, one of which is shown. */
export function PagedStrip({ children, pageWidth, onPage }: PagedStripProps) {
  const snapper = useRef<PagedSwipeSnapper>(null)
  const heard = useRef(onPage)
  heard.current = onPage
  const ready = useCallback(
    (strip: StripMotion) => {
      snapper.current = new PagedSwipeSnapper(strip, pageWidth, page => heard.current?.(page))
    },
    [pageWidth],
  )
  return (
    <DragStrip onReady={ready} onLetGo={() => void snapper.current?.dragEnded()}>
      {children}
    </DragStrip>
  )
}
