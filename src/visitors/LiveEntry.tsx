import './liveEntry.css'
import { useEffect, useState } from 'react'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { openLiveMiniProgram } from '@/social'
import type { Home } from './receive'
import { canBeDrawn } from './showVisitor'
import { fetchLiveStatus } from './visitorsApi'

const onAir = 2

/** The small television on the home page while there is a broadcast. It doesn't come back once it was closed. */
export default function LiveEntry({ home }: { home: Home }) {
  const [cover, setCover] = useState<string>()
  useEffect(() => void coverOnAir().then(setCover), [])
  if (cover === undefined) return null
  const watch = () => {
    debugLog('open showLives xxxxx')
    trackAnalyticsEvent('home_live_entry_click', {})
    void openLiveMiniProgram()
  }
  const close = () => {
    debugLog('showLives xxxxx')
    setCover(undefined)
  }
  return (
    <div className="live-entry" data-home={home}>
      <LayoutScreen
        layout="liveEntry"
        nodes={{ scene: () => cover && <img src={cover} alt="" /> }}
        taps={{ watch, close }}
      />
    </div>
  )
}

/** The cover of the current broadcast; nothing where there is none. */
async function coverOnAir(): Promise<string | undefined> {
  const [first] = (await fetchLiveStatus())?.result ?? []
  if (first?.liveStatus !== onAir) return undefined
  return first.coverUrl && (await canBeDrawn(first.coverUrl)) ? first.coverUrl : ''
}
