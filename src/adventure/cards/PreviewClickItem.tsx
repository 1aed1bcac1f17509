/*
 * Shows a card of a row as a picture or, where the entry has no path, as its name. A tap tells the
 * parent at once which entry was chosen; the CLICK event follows when the card has come near.
 */
import { useEffect } from 'react'
import { debugLog } from '@/platform/log'
import { PreviewCardFace } from './CardFace'
import type { StageCardProps } from './cardEvents'
import { FoundCard, useFoundCard } from './FoundCard'
import { TipCard } from './TipCard'

/** A card that the child taps. */
export function PreviewClickItem(props: StageCardProps & { colour: string }) {
  const { entry, colour, enabled, onItemTapped } = props
  const card = useFoundCard(props)
  useEffect(() => debugLog(`PreviewSubStatus::: ${card.event}`), [card.event])
  // Finding a card sets CLICK, which disables the button, so one card isn't found twice.
  const clickable = enabled && !['START', 'CLICK', 'END', 'NONE'].includes(card.event)
  const tap = () => {
    card.found()
    onItemTapped(entry)
  }
  return (
    <FoundCard card={card} swings>
      <button type="button" className="bare" aria-label={entry.name} disabled={!clickable} onClick={tap}>
        {entry.path ? (
          <PreviewCardFace colour={colour} clickable={clickable} path={entry.path} event={card.event} />
        ) : (
          <TipCard text={entry.name} event={card.event} hint={clickable} />
        )}
      </button>
    </FoundCard>
  )
}
