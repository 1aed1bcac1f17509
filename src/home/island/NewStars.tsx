import { useEffect, useState } from 'react'
import { SkeletonCharacterView } from '@/media/animation'

const clips = { 1: ['star_in', 'star_idle'], 0.5: ['halfstar_in', 'halfstar_idle'], 0: ['graystar_idle'] } as const

/** Stars that were just earned fly in, one after the other. */
export const NewStars = ({ stars }: { stars: readonly (1 | 0.5 | 0)[] }) => (
  <div className="new-stars">
    {stars.map((star, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a star is known by its place
      <NewStar key={index} star={star} afterMs={(index + 1) * 100} />
    ))}
  </div>
)

function NewStar({ star, afterMs }: { star: 1 | 0.5 | 0; afterMs: number }) {
  const [isThere, setThere] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setThere(true), afterMs)
    return () => clearTimeout(timer)
  }, [afterMs])
  return (
    <div>
      {isThere && <SkeletonCharacterView skeleton="assets/kiv/spine/unit_start/skeleton" animation={clips[star]} />}
    </div>
  )
}
