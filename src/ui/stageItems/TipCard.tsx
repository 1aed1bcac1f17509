import { useLayoutEffect, useRef } from 'react'
import { isFound } from './CardFace'
import type { CardEvent } from './cardEvents'
import { StarBurst, TapHint } from './effects'

interface TipCardProps {
  text: string
  event: CardEvent
  /** The hint to tap; shown unless told otherwise. */
  hint?: boolean
  bursting?: boolean
}

/** Design pixels that a line may take; longer ones are drawn smaller. */
const lineWidth = 300

/** A card with words that wants to be tapped. */
export function TipCard({ text, event, hint = true, bursting = false }: TipCardProps) {
  const line = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    if (line.current) line.current.style.scale = `${Math.min(1, lineWidth / (line.current.offsetWidth || 1))}`
  }, [])
  return (
    <div className="card-face tip" data-found={isFound(event)}>
      <span ref={line}>{text}</span>
      {hint && <TapHint />}
      {bursting && <StarBurst />}
    </div>
  )
}
