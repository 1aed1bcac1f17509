import { type CSSProperties, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { type AnimatedImageOptions, AnimatedImagePlayer } from './AnimatedImagePlayer'

interface Box {
  className?: string
  style?: CSSProperties
}

interface PlayerProps extends Box {
  player: AnimatedImagePlayer
}

interface ImageProps extends Box, AnimatedImageOptions {
  path: string
  player?: undefined
}

/**
 * Shows an animated picture in the box that its parent gives it. Either a state class owns the `player`, or the view
 * makes one.
 */
export function AnimatedImageView(props: PlayerProps | ImageProps) {
  const { player, className, style } = props
  const canvas = useRef<HTMLCanvasElement>(null)
  const finished = useEffectEvent(() => {
    if (!props.player) props.onFinished?.()
  })
  const image: Partial<ImageProps> = player ? {} : props
  const { path = '', loops, frame, paused } = image

  useLayoutEffect(() => {
    const own = player
      ? undefined
      : new AnimatedImagePlayer(path, { loops, frame, paused, onFinished: () => finished() })
    const shown = player ?? own
    const context = canvas.current?.getContext('2d')
    if (shown) {
      shown.onFrame = image => {
        if (!context) return
        const { width, height } = image
        // Setting the size also empties the canvas, as frames may be transparent.
        context.canvas.width = width
        context.canvas.height = height
        context.drawImage(image, 0, 0)
      }
    }
    return () => {
      if (player) player.onFrame = undefined
      own?.dispose()
    }
  }, [player, path, loops, frame, paused])

  return (
    <canvas
      ref={canvas}
      width={1}
      height={1}
      className={className}
      style={{ display: 'block', width: '100%', height: '100%', objectFit: 'contain', ...style }}
    />
  )
}
