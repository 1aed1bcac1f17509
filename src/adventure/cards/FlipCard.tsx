import './flipCard.css'
import type { ReactNode } from 'react'

interface FlipCardProps {
  front: ReactNode
  back: ReactNode
  turned: boolean
}

/** A card with two faces. It turns over a moment late, so that the child sees the right card first. */
export function FlipCard({ front, back, turned }: FlipCardProps) {
  return (
    <div className="flip-card" data-turned={turned}>
      <div className="face">{front}</div>
      <div className="face back">{back}</div>
    </div>
  )
}
