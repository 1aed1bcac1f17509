import type { SkeletonPlayer } from './SkeletonPlayer'

interface PositionEvent {
  type: 'pos'
  value: number
}

/** Tells where a part of a figure is across, at every frame in which the figure moves. Gives the function that ends it. */
export function reportPosition(player: SkeletonPlayer, bone: string, sink: (event: PositionEvent) => void): () => void {
  return player.show({
    seen: true,
    place() {},
    draw() {
      const at = player.bonePosition(bone)
      if (at) sink({ type: 'pos', value: at.x })
    },
  })
}
