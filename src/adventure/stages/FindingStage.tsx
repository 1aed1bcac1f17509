import { type ComponentType, useRef, useState } from 'react'
import { CardRow } from '../cards/CardRow'
import { type CardEvent, CardEventNotifier, type StageCardProps } from '../cards/cardEvents'
import { PreviewClickItem } from '../cards/PreviewClickItem'
import { ScratchItem } from '../cards/ScratchItem'
import { CardRail, cardColour, useShuffledPalette } from './CardRail'
import { type StageProps, useStage } from './useStage'

export const ClickWordsStage = (props: StageProps) => <FindingStage {...props} Card={PreviewClickItem} />
/** Cards under covers that the child rubs away. It may begin at once, since children don't wait when they see a cover. */
export const ScratchStage = (props: StageProps) => <FindingStage {...props} Card={ScratchItem} atOnce />

interface FindingProps extends StageProps {
  Card: ComponentType<StageCardProps & { colour: string }>
  /** Whether the child may begin as soon as the cards are there, without a command. */
  atOnce?: boolean
}

/** Cards that the child finds one after the other. Each one leaves when the next turn begins. */
function FindingStage({ Card, atOnce = false, ...props }: FindingProps) {
  const { host, content } = props
  const [enabled, setEnabled] = useState(false)
  const [notifier] = useState(() => new CardEventNotifier())
  const [row] = useState(() => new CardRow(content.entries.length, host.status))
  useShuffledPalette()
  /** True while a card that was found comes near: after that, Jim says its word and gives the next turn. */
  const comesNear = useRef(false)
  const report = useStage(props, {
    play: () => {
      if (!comesNear.current) setEnabled(true)
    },
    end: () => (row.left ? report('END') : notifier.setEvent('END')),
  })
  const hear = (event: CardEvent, position: number) => {
    if (event === 'START' && atOnce && position === content.entries.length - 1) setEnabled(true)
    if (event === 'CLICK') comesNear.current = false
    row.onItemEvent(event, position)
  }
  return (
    <CardRail turn={enabled} cards={content.entries.length}>
      {content.entries.map((entry, position) => (
        <Card
          key={entry.name}
          entry={entry}
          position={position}
          notifier={notifier}
          enabled={enabled}
          colour={cardColour(position)}
          onItemTapped={() => {
            comesNear.current = true
            setEnabled(false)
          }}
          onItemEvent={hear}
        />
      ))}
    </CardRail>
  )
}
