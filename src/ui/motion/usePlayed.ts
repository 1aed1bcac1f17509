import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'

/** The trigger of a movement: true plays it once, and another number plays it again. */
export type Trigger = boolean | number

interface MovementOptions {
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
  { delay, onStart, onDone }: MovementOptions = {},
): RefObject<HTMLDivElement | null> {
  const element = useRef<HTMLDivElement>(null)
  const running = useRef<Animation>(undefined)
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined)
  const done = useEffectEvent(() => onDone?.())
  const begin = useEffectEvent(() => {
    waiting.current = undefined
    if (!element.current) return
    onStart?.()
    running.current?.cancel()
    running.current = play(element.current)
    running.current.onfinish = () => done()
  })
  const beginAfterDelay = useEffectEvent(() => {
    if (delay === undefined) begin()
    else waiting.current = setTimeout(() => begin(), delay)
  })

  useLayoutEffect(() => {
    if (trigger !== false && !waiting.current) beginAfterDelay()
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
