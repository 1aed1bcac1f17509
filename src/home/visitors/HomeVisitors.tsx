import { observer } from 'mobx-react-lite'
import { lazy, Suspense, useContext, useEffect, useState } from 'react'
import { OnTopContext } from '@/core/routes/PageContext'
import { isChildAsked } from '@/ui/asksChild'
import { Rest } from './Rest'
import type { Home } from './receive'

const LiveEntry = lazy(() => import('./LiveEntry'))

/** All that comes by itself to a home page: greetings, offers and campaigns, each alone, and only while the page rests. */
export const HomeVisitors = observer(({ home }: { home: Home }) => {
  const isFree = useContext(OnTopContext) && !isChildAsked()
  const [rest, setRest] = useState<Rest>()
  const [hasRested, setHasRested] = useState(false)
  useEffect(() => {
    const made = new Rest()
    setRest(made)
    void made
      .come()
      .then(() => {
        setHasRested(true)
        return import('./receive')
      })
      .then(({ receive }) => receive(home, made))
    return () => made.dispose()
  }, [home])
  useEffect(() => rest?.setFree(isFree), [rest, isFree])
  return (
    hasRested &&
    home !== 'shelf' && (
      <Suspense>
        <LiveEntry home={home} />
      </Suspense>
    )
  )
})
