import type { CSSProperties } from 'react'
import type { SkeletonFiles, SkeletonOptions, SkeletonPlayer } from './SkeletonPlayer'

interface Framing {
  /** The animation whose bounds fill the view; without it, the frame in which the figure was drawn. */
  boundsOf?: string
  /** Smaller or larger than what fits the view. */
  scale?: number
  fit?: 'contain' | 'cover'
  /** For figures that fill the screen: nothing is drawn beyond the view. Others may reach out of it. */
  clipped?: boolean
  className?: string
  style?: CSSProperties
}

interface Shown extends Framing {
  player: SkeletonPlayer
}

interface OwnFigure extends Framing, SkeletonOptions {
  skeleton: SkeletonFiles
  /** Told once, when the first animation has come to its end. */
  onComplete?: (player: SkeletonPlayer) => void
}

/**
 * Shows a figure in the box that its parent gives it. Either a state class owns the figure, as `player`, or the view
 * makes one itself from `skeleton`, `animation` and `skin`.
 */
export function SkeletonView({ className, style }: Shown | OwnFigure) {
  return <div className={className} style={{ width: '100%', height: '100%', ...style }} />
}
