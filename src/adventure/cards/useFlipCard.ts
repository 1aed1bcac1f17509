import { useState } from 'react'
import type { CardEvent, StageCardProps } from './cardEvents'
import { useNotices } from './useNotices'

/** A card among others, one of which is right: when the right one is shown, all others turn over. */
export function useFlipCard({ entry, notifier, onItemTapped }: StageCardProps, first: CardEvent) {
  const [event, setEvent] = useState(first)
  const [right, setRight] = useState(false)
  const [turned, setTurned] = useState(false)
  useNotices(notifier, ({ event: told, about }) => {
    if (about === entry) {
      if (told === 'TRUE') setRight(true)
      setEvent(told)
    } else if (told === 'TRUE') {
      setTurned(true)
      setEvent('NONE')
    } else if (told === 'END') {
      setEvent(told)
    }
  })
  const tap = () => {
    setEvent('CLICK')
    onItemTapped(entry)
  }
  return { event, setEvent, right, turned, tap }
}
