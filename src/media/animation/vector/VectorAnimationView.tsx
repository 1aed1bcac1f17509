import { type CSSProperties, useEffect, useRef, useState } from 'react'
import { SkeletonCharacterView } from '../SkeletonCharacterView'
import { SkeletonPlayer } from '../SkeletonPlayer'

interface VectorAnimationProps {
  /** Such as "assets/kiv/flr/envelope.flr". */
  file: string
  /** Nothing is drawn without a name. */
  animation: string
  loop?: boolean
  paused?: boolean
  fit?: 'contain' | 'cover'
  scale?: number
  /** May change pictures, texts and colours of the artwork once it is there. */
  onLoaded?: (artwork: SkeletonPlayer) => void
  /** Called with the animation's name at its end; for a loop, after its first round. */
  onFinished?: (animation: string) => void
  className?: string
  style?: CSSProperties
}

/** How long the artwork waits: the screen itself comes first. */
const delay = 100

/** A clip of the older screens. */
export function VectorAnimationView(props: VectorAnimationProps) {
  const { file, animation, loop = false, paused = false, fit, scale, className, style } = props
  const [artwork, setArtwork] = useState<SkeletonPlayer>()
  const heard = useRef(props)
  heard.current = props
  // For anything else than a file of the app, the last one stays.
  const latest = useRef('')
  if (file.startsWith('assets')) latest.current = file
  const source = latest.current

  useEffect(() => {
    if (!source) return
    let made: SkeletonPlayer | undefined
    const timer = setTimeout(() => {
      made = new SkeletonPlayer(source.replace(/\.flr$/, ''))
      made.loaded.then(found => found && made && heard.current.onLoaded?.(made))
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
    artwork.play(animation, loop).then(() => left || heard.current.onFinished?.(animation))
    return () => {
      left = true
    }
  }, [artwork, animation, loop])

  if (!artwork || !animation) return <div className={className} style={style} />
  return <SkeletonCharacterView player={artwork} fit={fit} scale={scale} className={className} style={style} />
}
