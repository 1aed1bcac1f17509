import { useEffect, useRef, useState } from 'react'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { ScratchHint, StarBurst } from '@/ui/motion/CardEffects'
import { ScratchCard, type ScratchCardHandle } from '@/ui/scratch/ScratchCard'
import { CardFace } from './CardFace'
import type { StageCardProps } from './cardEvents'
import { FoundCard, useFoundCard } from './FoundCard'

/**
 * The share of the cover, in percent, that the child has to rub away: the rest then goes by itself when the finger is
 * lifted.
 */
const enoughRubbed = 85

/** The colour of the cover until its picture is there: the child mustn't see what is below. */
const coverColour = '#d8cbb4'

function useCoverPicture(): ImageBitmap | undefined {
  const [picture, setPicture] = useState<ImageBitmap>()
  useEffect(() => {
    void ResourceCache.instance.loadImage('assets/kiv/images/scratch_cover.png').then(setPicture)
  }, [])
  return picture
}

/** A card under a grey cover that the child rubs away. */
export function ScratchItem(props: StageCardProps & { colour: string }) {
  const { entry, colour, enabled, onItemTapped } = props
  const card = useFoundCard(props)
  const cover = useRef<ScratchCardHandle>(null)
  const rubbed = useRef(0)
  const picture = useCoverPicture()
  const find = () => {
    void SoundEffectPlayer.instance.playEffect('music/card_right.mp3')
    card.found()
    onItemTapped(entry)
  }
  const lift = () => {
    if (rubbed.current < enoughRubbed) card.setEvent('WAIT')
    else if (rubbed.current < 100) cover.current?.reveal(500)
  }
  return (
    <FoundCard card={card}>
      <CardFace colour={colour} path={entry.path} event={card.event}>
        <div className="card-cover" style={{ pointerEvents: enabled && card.event !== 'START' ? undefined : 'none' }}>
          <ScratchCard
            ref={cover}
            cover={picture ?? coverColour}
            onProgress={percent => {
              rubbed.current = percent
            }}
            onDone={find}
            onScratchStart={() => card.setEvent('SCRATCH')}
            onScratchEnd={lift}
          >
            {null}
          </ScratchCard>
        </div>
        {card.event === 'WAIT' && <ScratchHint />}
        {card.event === 'CLICK' && <StarBurst />}
      </CardFace>
    </FoundCard>
  )
}
