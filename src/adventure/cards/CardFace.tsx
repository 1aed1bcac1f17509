import './cardFace.css'
import type { ReactNode } from 'react'
import { StarBurst, TapHint } from '@/ui/motion/CardEffects'
import { PathImage } from '@/ui/pictures/PathImage'
import type { CardEvent } from './cardEvents'

interface CardFaceProps {
  colour: string
  path: string
  event: CardEvent
  /** Whether the card is the right one. */
  right?: boolean
  /** The content that lies over the picture. */
  children?: ReactNode
}

/** A picture on coloured paper, with a lime rim once it is found. */
export function CardFace({ colour, path, event, right = false, children }: CardFaceProps) {
  return (
    <div className="card-face" data-found={right || isFound(event)}>
      <div className="card-ground" style={{ backgroundColor: colour }}>
        <PathImage path={path} fit="contain" />
      </div>
      {children}
    </div>
  )
}

export const isFound = (event: CardEvent) => event === 'CLICK' || event === 'SHOW'

interface PreviewCardFaceProps extends CardFaceProps {
  clickable: boolean
}

export function PreviewCardFace({ clickable, ...face }: PreviewCardFaceProps) {
  return (
    <CardFace {...face}>
      {clickable && <TapHint />}
      {face.right && <RightAnswer />}
    </CardFace>
  )
}

export const RightAnswer = () => (
  <>
    <PathImage className="right-mark" path="assets/kiv/images/complete.png" />
    <StarBurst />
  </>
)
