import { type ReactNode, useState } from 'react'
import { ComeNear, CustomAnimSlideIn, SlideOutFade, SwingLoop } from '@/ui/motion/movements'
import type { CardEvent, StageCardProps } from './cardEvents'
import { useNotices } from './useNotices'

interface FoundCardProps {
  card: ReturnType<typeof useFoundCard>
  /** Whether the card sways while it waits. */
  swings?: boolean
  children: ReactNode
}

/** A card of a row. It comes in, gets larger when the child has found it, and leaves when its stage goes on. */
export function FoundCard({ card, swings = false, children }: FoundCardProps) {
  const { event, way, position, entered, nearOrBack, left } = card
  return (
    <SlideOutFade active={event === 'END'} index={position} onDone={left}>
      <CustomAnimSlideIn active={event === 'START'} index={position} onDone={entered}>
        <SwingLoop active={swings && event === 'WAIT'}>
          <ComeNear way={way} onDone={nearOrBack}>
            {children}
          </ComeNear>
        </SwingLoop>
      </CustomAnimSlideIn>
    </SlideOutFade>
  )
}

export function useFoundCard({ notifier, enabled, position, onItemEvent }: StageCardProps) {
  const [event, setEvent] = useState<CardEvent>('START')
  const [way, setWay] = useState<'near' | 'back'>()
  useNotices(notifier, notice => setEvent(own => (own === 'NONE' ? own : notice.event)))

  // When the stage takes answers again, the card that was found makes room.
  const [wasEnabled, setWasEnabled] = useState(enabled)
  if (enabled !== wasEnabled) {
    setWasEnabled(enabled)
    if (enabled && event === 'CLICK') setWay('back')
  }
  return {
    event,
    setEvent,
    way,
    position,
    found() {
      setEvent('CLICK')
      setWay('near')
    },
    entered() {
      onItemEvent('START', position)
      setEvent('WAIT')
    },
    nearOrBack() {
      if (way === 'near') onItemEvent('CLICK', position)
      else setEvent('END')
    },
    left() {
      setEvent('NONE')
      onItemEvent('END', position)
    },
  }
}
