import { useState } from 'react'
import { AnimatedImageView } from '@/media/animation'

/** Stars that fly over everything around them, `times` times, and are then gone. */
export function FlyingStars({ times }: { times: number }) {
  const [isOver, setOver] = useState(false)
  if (isOver) return null
  return <AnimatedImageView path="assets/x/images/eff-1.webp" loops={times} onFinished={() => setOver(true)} />
}
