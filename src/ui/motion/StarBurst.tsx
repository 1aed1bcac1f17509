import { useState } from 'react'
import { AnimatedImageView } from '@/media/animation'

/** Stars fly over all that is around it, and are gone. */
export function StarBurst({ times }: { times: number }) {
  const [isOver, setOver] = useState(false)
  if (isOver) return null
  return <AnimatedImageView path="assets/x/images/eff-1.webp" loops={times} onFinished={() => setOver(true)} />
}
