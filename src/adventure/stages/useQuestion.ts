import { useEffect, useRef, useState } from 'react'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { type CardEvent, CardEventNotifier, type ContentEntry } from '../cards/cardEvents'
import { type StageProps, useStage } from './useStage'

/** How long the child sees which card was right, in milliseconds. */
const shownMs = 1500

export const sound = (name: string) => void SoundEffectPlayer.instance.playEffect(`music/${name}.mp3`)

/** A question that is answered with one of its cards. Each turn takes one tap. */
export function useQuestion(props: StageProps, answer: ContentEntry | undefined, leave: () => void) {
  const [enabled, setEnabled] = useState(false)
  const [notifier] = useState(() => new CardEventNotifier())
  const tapped = useRef<ContentEntry>(undefined)
  const revealing = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(revealing.current), [])
  const report = useStage(props, {
    play() {
      // The card that was shown as the right answer goes back among the others.
      if (tapped.current) notifier.setEvent('WAIT', answer)
      setEnabled(true)
    },
    end: leave,
  })
  const wrong = () => {
    sound('deng')
    notifier.setEvent('SHOW', answer)
    revealing.current = setTimeout(() => report('FALSE'), shownMs)
  }
  return {
    enabled,
    notifier,
    report,
    wrong,
    onItemTapped(entry: ContentEntry) {
      sound('button')
      tapped.current = entry
      setEnabled(false)
    },
    onItemEvent(event: CardEvent) {
      if (event === 'CLICK') {
        const right = tapped.current === answer
        if (right) sound('card_right')
        notifier.setEvent(right ? 'TRUE' : 'FALSE', tapped.current)
      }
      if (event === 'TRUE') report('TRUE')
      if (event === 'FALSE') wrong()
    },
  }
}
