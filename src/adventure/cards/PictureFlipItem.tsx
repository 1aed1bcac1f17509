/*
 * Draws one picture of a choice as a two-sided card and plays a movement for the tap and for the
 * answer. The hook supplies the state and the tap handler; the current event decides which
 * movement runs, and the end of that movement clears the event and tells the parent what was
 * played.
 */
import { TapHint } from '@/ui/motion/CardEffects'
import { BounceScale, HoldPulse, WobbleShake } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import { isFound, RightAnswer } from './CardFace'
import type { CardEvent, StageCardProps } from './cardEvents'
import { FlipCard } from './FlipCard'
import { useFlipCard } from './useFlipCard'

/** A large picture to choose. All wrong pictures turn over and show the fox on their backs. */
export function PictureFlipItem(props: StageCardProps) {
  const { entry, position, enabled, onItemEvent } = props
  const { event, setEvent, right, turned, tap } = useFlipCard(props, 'NONE')
  // Keeps the name of the movement it was made for, since the event itself is reset here. Back at
  // NONE all three wrappers are inactive, so the same event can set its movement off again later.
  const done = (played: CardEvent) => () => {
    setEvent('NONE')
    onItemEvent(played, position)
  }
  return (
    <WobbleShake active={event === 'FALSE'} onDone={done('FALSE')}>
      <BounceScale active={event === 'TRUE'} onDone={done('TRUE')}>
        <HoldPulse active={event === 'CLICK'} onDone={done('CLICK')}>
          <button type="button" className="bare" aria-label={entry.name} disabled={!enabled} onClick={tap}>
            <FlipCard
              turned={turned}
              front={
                <div className="card-face square" data-found={right || isFound(event)}>
                  <PathImage className="card-picture" path={entry.path} fit="cover" />
                  {enabled && <TapHint />}
                  {right && <RightAnswer />}
                </div>
              }
              back={
                <div className="card-face square">
                  <PathImage className="card-picture" path="assets/kiv/images/bg_fox_head_l.png" fit="cover" />
                </div>
              }
            />
          </button>
        </HoldPulse>
      </BounceScale>
    </WobbleShake>
  )
}
