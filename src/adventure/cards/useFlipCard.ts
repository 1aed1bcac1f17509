import { useState } from 'react'
import type { CardEvent, StageCardProps } from './cardEvents'
import { useNotices } from './useNotices'

/** A card among others, one of which is right: when the right one is shown, all others turn over. */
export function useFlipCard({ entry, notifier, onItemTapped }: StageCardProps, first: CardEvent) {
  const [event, setEvent] = useState(first)
  const [right, setRight] = useState(false)
  const [turned, setTurned] = useState(false)
  useNotices(notifier, ({ event: newEvent, about }) => {
    if (about === entry) {
      if (newEvent === 'TRUE') setRight(true)
      setEvent(newEvent)
    } else if (newEvent === 'TRUE') {
      setTurned(true)
      setEvent('NONE')
    } else if (newEvent === 'END') {
      setEvent(newEvent)
    }
  })
  const tap = () => {
    setEvent('CLICK')
    onItemTapped(entry)
  }
  return { event, setEvent, right, turned, tap }
}
