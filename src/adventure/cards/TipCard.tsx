import { StarBurst, TapHint } from '@/ui/motion/CardEffects'
import { isFound } from './CardFace'
import type { CardEvent } from './cardEvents'

interface TipCardProps {
  text: string
  event: CardEvent
  /** Whether the card moves to invite a tap. */
  hint: boolean
}

/** Words that are wider than this are written smaller. */
const wordWidth = 350

/** A card with a word and no picture. */
export const TipCard = ({ text, event, hint }: TipCardProps) => (
  <div className="card-face tip" data-found={isFound(event)}>
    <b style={{ fontSize: Math.min(92, wordWidth / (0.6 * text.length)) }}>{text}</b>
    {hint && <TapHint />}
    {isFound(event) && <StarBurst />}
  </div>
)
