import { useState } from 'react'
import { reportPosition, VectorAnimationView } from '@/media/animation'

interface StarProps {
  /** Called with the place above which the star is, as a share of the shelf's width. */
  onPass(part: number): void
}

/** A star that runs once over the special books. */
export function ShelfStar({ onPass }: StarProps) {
  const [isGone, setGone] = useState(false)
  if (isGone) return null
  return (
    <div className="shelf-star">
      <VectorAnimationView
        file="assets/kiv/flr/teshuhuiben.flr"
        animation="xingxing"
        onLoaded={star =>
          reportPosition(star, 'star', ({ value }) => {
            if (star.frame) onPass((value - star.frame.x) / star.frame.width)
          })
        }
        onFinished={() => setGone(true)}
      />
    </div>
  )
}
