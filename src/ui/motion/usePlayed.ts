import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'

/** The trigger of a movement: true plays it once, and another number plays it again. */
export type Trigger = boolean | number

export interface MovementOptions {
  delay?: number
  /** Called when the delay is over. */
  onStart?: () => void
  onDone?: () => void
}

/**
 * Plays a movement of an element whenever its trigger is set. One that is under way ends by itself, or makes way for the
 * next; it goes with the view.
 */
export function usePlayed(
  trigger: Trigger,
  play: (element: HTMLElement) => Animation,
  options: MovementOptions = {},
): RefObject<HTMLDivElement | null> {
  const element = useRef<HTMLDivElement>(null)
  const running = useRef<Animation>(undefined)
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latest = useRef({ play, ...options })
  latest.current = { play, ...options }

  useLayoutEffect(() => {
    if (trigger === false || waiting.current) return
    const begin = () => {
      waiting.current = undefined
      if (!element.current) return
      latest.current.onStart?.()
      running.current?.cancel()
      const movement = latest.current.play(element.current)
      movement.onfinish = () => latest.current.onDone?.()
      running.current = movement
    }
    const { delay } = latest.current
    if (delay === undefined) begin()
    else waiting.current = setTimeout(begin, delay)
  }, [trigger])

  useEffect(
    () => () => {
      clearTimeout(waiting.current)
      waiting.current = undefined
      running.current?.cancel()
    },
    [],
  )
  return element
}
