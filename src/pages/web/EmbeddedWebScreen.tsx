import { useEffect, useRef } from 'react'
import { useNeed } from '@/core/screens/Arriving'
import { LoadFailedPage } from '@/core/screens/LoadFailedPage'
import type { EmbeddedWebPage } from './EmbeddedWebPage'
import '../host/host.css'

export function EmbeddedWebScreen({ state }: { state: EmbeddedWebPage }) {
  const frame = useRef<HTMLIFrameElement>(null)
  const { address, tries, isThere, isLate } = state
  useNeed(!isThere && !isLate)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another try has another frame
  useEffect(() => {
    return frame.current ? state.begin(frame.current) : undefined
  }, [state, tries])
  return (
    <main className="hosted-game">
      <iframe key={tries} ref={frame} title="活动" src={address} sandbox="allow-scripts allow-forms" allow="autoplay" />
      {isLate && <LoadFailedPage retry={() => state.retry()} />}
    </main>
  )
}
