import './dimmedPopup.css'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { BounceTapButton } from '@/layout'
import { PathImage } from '../pictures/PathImage'

interface DimmedPopupFrameProps {
  children: ReactNode
  onClose: () => void
}

/** A picture over the darkened screen, as large as there is room. It closes only by the mark on its corner. */
export function DimmedPopupFrame({ children, onClose }: DimmedPopupFrameProps) {
  const room = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const fit = () => {
      if (!room.current || !content.current) return
      const { clientWidth, clientHeight } = room.current
      const { offsetWidth, offsetHeight } = content.current
      content.current.style.scale = `${Math.min(clientWidth / offsetWidth, clientHeight / offsetHeight)}`
    }
    // Pictures bring their size only when they are there.
    const observer = new ResizeObserver(fit)
    for (const element of [room.current, content.current]) if (element) observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return (
    <div className="dimmed-popup">
      <div ref={room} className="room">
        <div ref={content} className="content">
          {children}
          <BounceTapButton className="close" label="关闭" onTap={onClose}>
            <PathImage path="assets/kiv/images/x.png" width={120} />
          </BounceTapButton>
        </div>
      </div>
    </div>
  )
}
