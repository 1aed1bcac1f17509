/*
 * Lays a tappable part over a scaled picture and takes it through a cycle: it bounces in, waits,
 * is tapped, and shakes or bounces when a notice about its entry brings the answer. The end of a
 * movement returns it to waiting and is reported to the parent.
 */
import { useState } from 'react'
import { clock } from '@/platform/clock'
import { BounceScale, WobbleShake } from '@/ui/motion/movements'
import { PathImage } from '@/ui/pictures/PathImage'
import { RightAnswer } from './CardFace'
import type { CardEvent, StageCardProps } from './cardEvents'
import { regionPlace } from './regionPlace'
import { useNotices } from './useNotices'

/** Taps that come sooner than this after the picture are ignored, in milliseconds: they were meant for the page before. */
const tooSoonMs = 1000

/** A part of a large picture, which can be tapped. `scale` is the scale of the large picture. */
export function PictureRegionItem({
  scale,
  entry,
  position,
  notifier,
  enabled,
  onItemTapped,
  onItemEvent,
}: StageCardProps & { scale: number }) {
  const [event, setEvent] = useState<CardEvent>('START')
  const [drawnAt] = useState(() => clock.elapsed())
  const [right, setRight] = useState(false)
  useNotices(notifier, notice => {
    if (notice.about !== entry) return
    setRight(notice.event === 'TRUE' || notice.event === 'SHOW')
    setEvent(notice.event)
  })
  const tap = () => {
    // Only a waiting part takes a tap. After one, the event stays CLICK until a notice about this
    // entry changes it, so a second tap does nothing. At exactly 1000 ms a tap is still ignored.
    if (!enabled || event !== 'WAIT' || clock.elapsed() - drawnAt <= tooSoonMs) return
    setEvent('CLICK')
    onItemTapped(entry)
    onItemEvent('CLICK', position)
  }
  const done = (played: CardEvent) => () => {
    setEvent('WAIT')
    onItemEvent(played, position)
  }
  const path = entry.path.endsWith('.png') ? entry.path : `${entry.path}.png`
  const place = regionPlace(path)
  // The offsets are scaled too, and the part is scaled from the corner they place, so it keeps its
  // spot: at scale 0.5, a left of 100 becomes 50.
  return (
    <div
      style={{
        position: 'absolute',
        transform: `scale(${scale})`,
        ...(place
          ? { left: place.left * scale, bottom: place.bottom * scale, transformOrigin: 'left bottom' }
          : { left: 0, top: 0, transformOrigin: 'left top' }),
      }}
    >
      <WobbleShake active={event === 'FALSE'} onDone={done('FALSE')}>
        <BounceScale active={event === 'START' || event === 'TRUE'} onDone={done(event)}>
          <button type="button" className="bare picture-region" aria-label={entry.name} onClick={tap}>
            <PathImage path={path} />
            {right && <RightAnswer />}
          </button>
        </BounceScale>
      </WobbleShake>
    </div>
  )
}
