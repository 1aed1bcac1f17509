/*
 * Asks a question with a row of cards, in a small and a large form. Both deal the cards once
 * through `useShuffled` and leave turns and answers to `useQuestion`. They differ in how the cards
 * go: the small ones are told by the notifier and report back through `hear`, the large ones
 * shrink by a CSS animation whose end is reported.
 */
import { useState } from 'react'
import { shuffled } from '@/platform/clock'
import type { CardEvent } from '../cards/cardEvents'
import { PictureFlipItem } from '../cards/PictureFlipItem'
import { SelectFlipItem } from '../cards/SelectFlipItem'
import { CardRail, cardColour, useShuffledPalette } from './CardRail'
import { useQuestion } from './useQuestion'
import type { StageProps } from './useStage'

/** A question with cards, such as "Where is the monkey?" The first card in the page's list is right. */
export function SelectStage(props: StageProps) {
  const { entries, answer } = useShuffled(props)
  useShuffledPalette()
  // The callback names `question` before it has its value, which works as long as `useQuestion`
  // calls it later and not during this first call.
  const question = useQuestion(props, answer, () => question.notifier.setEvent('END'))
  const hear = (event: CardEvent, position: number) => {
    // All cards come and go, but the page should report this once, so the last place speaks for
    // the row: of three cards, only position 2 is passed on. Other events are passed on from any
    // card.
    if (event !== 'START' && event !== 'END') question.onItemEvent(event)
    else if (position === entries.length - 1) question.report(event)
  }
  return (
    <CardRail turn={question.enabled} cards={entries.length}>
      {entries.map((entry, position) => (
        <SelectFlipItem
          key={entry.name}
          entry={entry}
          position={position}
          {...question}
          colour={cardColour(position)}
          onItemEvent={hear}
        />
      ))}
    </CardRail>
  )
}

/** The same question with large pictures, which grow out of their places. */
export function PictureChoiceStage(props: StageProps) {
  const { entries, answer } = useShuffled(props)
  const [leaves, setLeaves] = useState(false)
  const question = useQuestion(props, answer, () => setLeaves(true))
  return (
    <CardRail turn={question.enabled} cards={entries.length} large>
      {entries.map((entry, position) => (
        <div
          key={entry.name}
          className="growing"
          data-leaves={leaves}
          onAnimationEnd={({ animationName }) => {
            // Ends of animations bubble up from the picture inside, so the name is checked;
            // otherwise one of those could end the page too early.
            if (animationName === 'call-shrink') question.report('END')
          }}
        >
          <PictureFlipItem entry={entry} position={position} {...question} />
        </div>
      ))}
    </CardRail>
  )
}

function useShuffled({ content }: StageProps) {
  // The initializer of `useState` runs once per mount, so the cards keep their places when the
  // turn changes. The answer comes from the page's own list, not the dealt one, and relies on
  // `shuffled` leaving that list as it is. For an empty list it is undefined.
  const [choice] = useState(() => ({ entries: shuffled(content.entries), answer: content.entries[0] }))
  return choice
}
