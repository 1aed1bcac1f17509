import './course.css'
import { LayoutScreen } from '@/layout'
import { cardMovement } from '@/ui/motion/cardMovement'
import type { StepState } from './cardRules'

interface StepCardProps {
  title: string
  /** "ready": it can be played, but something else comes first. */
  state: StepState | 'ready'
  /** The picture of the step; without one, the teacher in her classroom. */
  picture?: string
  /** The picture of the star that the step has brought; some steps bring none. */
  star?: string
  refused: boolean
  onTap: () => unknown
}

/** The card of a step to a lesson; the card of the next step beats. */
export function StepCard({ title, state, picture, star, refused, onTap }: StepCardProps) {
  const isCurrent = state === 'current'
  const movement = cardMovement({ isRefused: refused, isCurrent })
  return (
    <div className={`course-step ${isCurrent ? 'current' : ''} ${movement}`} data-step={state}>
      <LayoutScreen
        layout="compTask1"
        texts={{ title }}
        pictures={{ img_step: picture, img_star1: star }}
        shown={{
          img_star1: star !== undefined,
          current: isCurrent,
          done: state === 'done',
          locked: state === 'locked',
        }}
        taps={{ compTask1: onTap }}
      />
    </div>
  )
}
