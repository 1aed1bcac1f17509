/*
 * Shows a partner as a puzzle with the pieces counted in this month's challenge. If the month has
 * another partner, or the request fails, it shows 0 pieces.
 */
import { useEffect, useState } from 'react'
import { fetchThisMonth } from '@/challenge'
import { rewardPuzzle, SkeletonCharacterView, type SkeletonPlayer } from '@/media/animation'

/** A partner that learning brings piece by piece, with the pieces that the child has. */
export function GiftPuzzle({ name }: { name: string }) {
  const [figure, setFigure] = useState<SkeletonPlayer>()
  useEffect(() => {
    let player: SkeletonPlayer | undefined
    // Turns false at cleanup, so that a late reply creates no player that nobody would dispose.
    let wanted = true
    const show = (pieces: number) => {
      if (!wanted) return
      player = rewardPuzzle(name, pieces)
      setFigure(player)
    }
    fetchThisMonth().then(
      reply => show(reply?.result?.roleNameEn === name ? reply.result.rolePieceCount : 0),
      () => show(0),
    )
    return () => {
      wanted = false
      player?.dispose()
    }
  }, [name])
  return figure && <SkeletonCharacterView player={figure} fit="contain" />
}
