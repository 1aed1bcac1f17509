import { type CSSProperties, useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { DrawnScale } from '@/layout'
import { SkeletonCanvas, type SkeletonFraming } from './SkeletonCanvas'
import { type SkeletonOptions, SkeletonPlayer } from './SkeletonPlayer'

interface Box extends SkeletonFraming {
  className?: string
  style?: CSSProperties
}

interface PlayerProps extends Box {
  player: SkeletonPlayer
}

interface SkeletonProps extends Box, SkeletonOptions {
  skeleton: string
  player?: undefined
  /** Called once, at the end of the first animation; never where the figure can't be shown. */
  onComplete?: (player: SkeletonPlayer) => void
}

/**
 * Shows a figure in the box that its parent gives it. Either a state class owns the figure, as `player`, or the view
 * makes one itself from `skeleton`, `animation` and `skin`.
 */
export function SkeletonCharacterView(props: PlayerProps | SkeletonProps) {
  return props.player ? <Figure {...props} /> : <OwnFigure {...props} />
}

function Figure({
  player,
  className,
  style,
  boundsOf,
  scale,
  fit,
  clipped,
  mirrored,
}: Box & { player?: SkeletonPlayer | undefined }) {
  const box = useRef<HTMLDivElement>(null)
  const drawnScale = useContext(DrawnScale)
  useLayoutEffect(() => {
    if (!box.current || !player) return
    const canvas = new SkeletonCanvas(box.current, player, { boundsOf, scale, fit, clipped, mirrored }, drawnScale)
    return () => canvas.dispose()
  }, [player, boundsOf, scale, fit, clipped, mirrored, drawnScale])
  return (
    <div ref={box} className={className} style={{ position: 'relative', width: '100%', height: '100%', ...style }} />
  )
}

function OwnFigure({
  skeleton,
  skin,
  animation = [],
  loop = true,
  timeScale,
  onEvent,
  onComplete,
  ...box
}: SkeletonProps) {
  const [player, setPlayer] = useState<SkeletonPlayer>()
  const heard = useEffectEvent((event: string) => onEvent?.(event))
  const completed = useEffectEvent((ended: SkeletonPlayer) => onComplete?.(ended))
  const figure = JSON.stringify([skeleton, skin])
  const animations = JSON.stringify([animation].flat())

  useLayoutEffect(() => {
    const [files, worn]: [string, SkeletonOptions['skin']] = JSON.parse(figure)
    const made = new SkeletonPlayer(files, {
      ...(worn && { skin: worn }),
      ...(timeScale && { timeScale }),
      isOrnament: true,
      onEvent: name => heard(name),
    })
    setPlayer(made)
    return () => made.dispose()
  }, [figure, timeScale])

  useEffect(() => {
    const [first, ...next]: string[] = JSON.parse(animations)
    if (!player || !first) return
    let left = false
    player.play(first, loop && next.length === 0).then(async played => {
      if (left || !(await player.loaded)) return
      completed(player)
      if (played && next.length > 0) await player.playInTurn(...next)
    })
    return () => {
      left = true
    }
  }, [player, animations, loop])

  return <Figure player={player} {...box} />
}
