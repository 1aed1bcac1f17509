import { useEffect, useState } from 'react'
import { fetchThisMonth } from '@/challenge'
import { rewardPuzzle, SkeletonCharacterView, type SkeletonPlayer } from '@/media/animation'

/** A partner that learning brings piece by piece, with the pieces that the child has. */
export function GiftPuzzle({ name }: { name: string }) {
  const [figure, setFigure] = useState<SkeletonPlayer>()
  useEffect(() => {
    let shown: SkeletonPlayer | undefined
    let wanted = true
    const show = (pieces: number) => {
      if (!wanted) return
      shown = rewardPuzzle(name, pieces)
      setFigure(shown)
    }
    fetchThisMonth().then(
      reply => show(reply?.result?.roleNameEn === name ? reply.result.rolePieceCount : 0),
      () => show(0),
    )
    return () => {
      wanted = false
      shown?.dispose()
    }
  }, [name])
  return figure && <SkeletonCharacterView player={figure} fit="contain" />
}
