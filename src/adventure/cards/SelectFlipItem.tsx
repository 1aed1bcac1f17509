/*
 * Draws one card of a row and lets its state choose which of the nested movements plays.
 * `useFlipCard` changes that state on a tap or on a notice from the stage. When a movement is
 * over, the card moves on to the follow-up state by itself and tells the stage which event has
 * played, and at which position.
 */
import { BounceScale, CustomAnimSlideIn, HoldPulse, SlideOutFade, SwingLoop, WobbleShake } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import { PreviewCardFace } from './CardFace'
import type { CardEvent, StageCardProps } from './cardEvents'
import { FlipCard } from './FlipCard'
import { useFlipCard } from './useFlipCard'

/** A coloured card to choose, which comes in and leaves together with its row. */
export function SelectFlipItem(props: StageCardProps & { colour: string }) {
  const { entry, position, colour, enabled, onItemEvent } = props
  const { event, setEvent, right, turned, tap } = useFlipCard(props, 'START')
  // The card takes taps only once it has come in.
  const clickable = enabled && event !== 'START'
  // Makes the handler for the end of one movement. After `FALSE` the card shakes, goes back to
  // `WAIT` and swings again, while the stage hears `FALSE` with the position. `CLICK` ends in
  // `NONE` instead, so the card keeps still until the next notice.
  const done = (played: CardEvent, next: CardEvent) => () => {
    setEvent(next)
    onItemEvent(played, position)
  }
  // The state has one value at a time, so at most one of these wrappers is active, and none with
  // `NONE`.
  return (
    <SlideOutFade active={event === 'END'} index={position} onDone={done('END', 'NONE')}>
      <CustomAnimSlideIn active={event === 'START'} index={position} onDone={done('START', 'WAIT')}>
        <SwingLoop active={event === 'WAIT'}>
          <WobbleShake active={event === 'FALSE'} onDone={done('FALSE', 'WAIT')}>
            <BounceScale active={event === 'TRUE'} onDone={done('TRUE', 'WAIT')}>
              <HoldPulse active={event === 'CLICK'} onDone={done('CLICK', 'NONE')}>
                <button type="button" className="bare" aria-label={entry.name} disabled={!clickable} onClick={tap}>
                  <FlipCard
                    turned={turned}
                    front={
                      <PreviewCardFace
                        colour={colour}
                        event={event}
                        right={right}
                        clickable={clickable}
                        path={entry.path}
                      />
                    }
                    back={
                      <div className="card-face">
                        <PathImage className="card-picture" path="assets/kiv/images/bg_fox_card.png" fit="cover" />
                      </div>
                    }
                  />
                </button>
              </HoldPulse>
            </BounceScale>
          </WobbleShake>
        </SwingLoop>
      </CustomAnimSlideIn>
    </SlideOutFade>
  )
}
