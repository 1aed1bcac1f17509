import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react'
import { SkeletonCharacterView } from '../SkeletonCharacterView'
import { SkeletonPlayer } from '../SkeletonPlayer'

interface VectorAnimationProps {
  /** The path of the clip's file, such as "assets/kiv/flr/envelope.flr". */
  file: string
  /** The name of the animation to play; nothing is drawn while it is empty. */
  animation: string
  loop?: boolean
  paused?: boolean
  fit?: 'contain' | 'cover'
  scale?: number
  /** Called once the clip is loaded; may change its pictures, texts and colours. */
  onLoaded?: (artwork: SkeletonPlayer) => void
  /** Called with the animation's name at its end; for a loop, after its first round. */
  onFinished?: (animation: string) => void
  className?: string
  style?: CSSProperties
}

/** How long the clip waits before it is loaded, in milliseconds: the screen itself comes first. */
const delay = 100

/** Shows an animated clip of the older screens. */
export function VectorAnimationView({
  file,
  animation,
  loop = false,
  paused = false,
  fit,
  scale,
  onLoaded,
  onFinished,
  className,
  style,
}: VectorAnimationProps) {
  const [artwork, setArtwork] = useState<SkeletonPlayer>()
  const loaded = useEffectEvent((clip: SkeletonPlayer) => onLoaded?.(clip))
  const finished = useEffectEvent((played: string) => onFinished?.(played))
  // Where `file` isn't a file of the app, the last clip stays.
  const latest = useRef('')
  if (file.startsWith('assets')) latest.current = file
  const source = latest.current

  useEffect(() => {
    if (!source) return
    let made: SkeletonPlayer | undefined
    const timer = setTimeout(() => {
      made = new SkeletonPlayer(source.replace(/\.flr$/, ''))
      made.loaded.then(found => {
        if (found && made) loaded(made)
      })
      setArtwork(made)
    }, delay)
    return () => {
      clearTimeout(timer)
      made?.dispose()
    }
  }, [source])

  useEffect(() => {
    if (artwork) artwork.timeScale = paused ? 0 : 1
  }, [artwork, paused])

  useEffect(() => {
    if (!artwork || !animation) return
    let left = false
    artwork.play(animation, loop).then(() => {
      if (!left) finished(animation)
    })
    return () => {
      left = true
    }
  }, [artwork, animation, loop])

  if (!artwork || !animation) return <div className={className} style={style} />
  return <SkeletonCharacterView player={artwork} fit={fit} scale={scale} className={className} style={style} />
}
