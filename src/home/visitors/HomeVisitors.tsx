import { observer } from 'mobx-react-lite'
import { useContext, useEffect, useState } from 'react'
import { OnTopContext } from '@/core/routes/PageContext'
import { isChildAsked } from '@/ui/asksChild'
import { Rest } from './Rest'
import type { Home } from './receive'

/** All that comes by itself to a home page: greetings, offers and campaigns, each alone, and only while the page rests. */
export const HomeVisitors = observer(({ home }: { home: Home }) => {
  const isFree = useContext(OnTopContext) && !isChildAsked()
  const [rest, setRest] = useState<Rest>()
  useEffect(() => {
    const made = new Rest()
    setRest(made)
    void made
      .come()
      .then(() => import('./receive'))
      .then(({ receive }) => receive(home, made))
    return () => made.dispose()
  }, [home])
  useEffect(() => rest?.setFree(isFree), [rest, isFree])
  return null
})
