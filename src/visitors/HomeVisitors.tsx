import { observer } from 'mobx-react-lite'
import { type ComponentType, useContext, useEffect, useState } from 'react'
import { waitForNetwork } from '@/core/net/waitForNetwork'
import { OnTopContext } from '@/core/routes/PageContext'
import { reportUncaught } from '@/platform/errors'
import { isChildAsked } from '@/ui/asksChild'
import { Rest } from './Rest'
import type { Home } from './receive'

interface HomeVisitorsProps {
  home: Home
  /** Scrolls the page to the child's next lesson. */
  leadBack?: () => Promise<void>
}

/** Shows greetings, offers and campaigns over a home page: one at a time, and only while the page rests. */
export const HomeVisitors = observer(({ home, leadBack }: HomeVisitorsProps) => {
  const isOnTop = useContext(OnTopContext)
  const isFree = isOnTop && !isChildAsked()
  const [rest, setRest] = useState<Rest>()
  const [LiveEntry, setLiveEntry] = useState<ComponentType<{ home: Home }>>()
  useEffect(() => {
    const newRest = new Rest()
    setRest(newRest)
    const come = async () => {
      await newRest.come()
      await waitForNetwork()
      const [{ receive }, liveEntry] = await Promise.all([import('./receive'), import('./LiveEntry')])
      setLiveEntry(() => liveEntry.default)
      await receive(home, newRest, leadBack)
    }
    // A failure is only reported: without visitors the page is as good as before.
    come().catch(reportUncaught)
    return () => newRest.dispose()
  }, [home, leadBack])
  useEffect(() => rest?.setFree(isFree), [rest, isFree])
  useEffect(() => rest?.setLeft(!isOnTop), [rest, isOnTop])
  return LiveEntry && home !== 'shelf' && <LiveEntry home={home} />
})
