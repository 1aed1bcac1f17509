/*
 * Plays the medal animation once its artwork has been given the metal of the medal won, and
 * reports the end through onEnd.
 */
import { useState } from 'react'
import { applyRank, VectorAnimationView } from '@/media/animation'
import type { MedalType } from './shelfRules'

/**
 * The order matters, since the index is passed to applyRank: gold is 0, silver 1 and bronze 2.
 */
const ranks: readonly MedalType[] = ['gold', 'silver', 'bronze']

/** The medal that a lesson has just brought, over the lesson's book. */
export function MedalAnimation({ medal, onEnd }: { medal: MedalType; onEnd: () => void }) {
  // Holds the animation until applyRank has settled. A failure releases it too, as otherwise onEnd
  // would never come and the book would wait for its medal.
  const [hasMetal, setHasMetal] = useState(false)
  return (
    <div className="new-medal">
      <VectorAnimationView
        file="assets/kiv/flr/medal.flr"
        animation="medal"
        paused={!hasMetal}
        onLoaded={artwork => void applyRank(artwork, ranks.indexOf(medal)).finally(() => setHasMetal(true))}
        onFinished={onEnd}
      />
    </div>
  )
}
