/*
 * Draws a web page's frame and, by the flags of its state, a way out or a failure page with a
 * retry. A retry raises tries, which is the frame's key, so React builds a new frame and the
 * effect connects that one.
 */
import { useEffect, useRef } from 'react'
import { useNeed } from '@/core/screens/Arriving'
import { LoadFailedPage } from '@/core/screens/LoadFailedPage'
import { LayoutScreen } from '@/layout'
import type { EmbeddedWebPage } from './EmbeddedWebPage'
import '../host/host.css'

export function EmbeddedWebScreen({ state }: { state: EmbeddedWebPage }) {
  const frame = useRef<HTMLIFrameElement>(null)
  const { address, tries, isThere, isLate, isStranger } = state
  // A late page ends the need as well.
  useNeed(!isThere && !isLate)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another try has another frame
  useEffect(() => {
    // The returned function disposes the old port before the next frame is connected.
    return frame.current ? state.begin(frame.current) : undefined
  }, [state, tries])
  return (
    <main className="hosted-game">
      <iframe key={tries} ref={frame} title="活动" src={address} sandbox="allow-scripts allow-forms" allow="autoplay" />
      {isStranger && <LayoutScreen layout="wayOut" fit="fitHeight" taps={{ btn_back: () => state.closePage() }} />}
      {isLate && <LoadFailedPage retry={() => state.retry()} />}
    </main>
  )
}
