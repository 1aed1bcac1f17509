import { type PointerEvent, type ReactNode, useEffect, useRef, useState } from 'react'
import { useLatest } from '@/core/screens/useLatest'
import { BounceTap } from './BounceTap'
import { runTap } from './tapTarget'

interface BounceTapButtonProps {
  children: ReactNode
  onTap: () => unknown
  /** How long the button ignores taps after an action, so that a child's double tap doesn't act twice. */
  busyMs?: number
  /** The label for screen readers, where the content has no text. */
  label?: string
  className?: string
}

/** Wraps any view: it bounces under the finger, and acts once the bounce is over. */
export function BounceTapButton({ children, onTap, busyMs = 2000, label, className = '' }: BounceTapButtonProps) {
  const element = useRef<HTMLButtonElement>(null)
  const [busy, setBusy] = useState(false)
  const action = useLatest(onTap)
  const [press] = useState(() => {
    const run = (scale: number, status: 'completed' | 'dismissed') => {
      const animation = element.current?.animate({ scale: `${scale}` }, { duration: 100, fill: 'forwards' })
      // A later movement takes this one's place.
      animation?.finished.then(
        () => tap.arrived(status),
        () => {},
      )
    }
    const tap: BounceTap = new BounceTap(
      { forward: () => run(1.1, 'completed'), reverse: () => run(1, 'dismissed') },
      () => {
        setBusy(true)
        runTap(() => action.current())
      },
    )
    return tap
  })
  useEffect(() => {
    if (!busy) return
    const timer = setTimeout(() => setBusy(false), busyMs)
    return () => clearTimeout(timer)
  }, [busy, busyMs])

  return (
    <button
      ref={element}
      type="button"
      aria-label={label}
      aria-disabled={busy}
      className={`bounce ${className}`}
      onPointerDown={() => press.tapDown()}
      onPointerUp={event => (isOver(event) ? press.tap() : press.cancel())}
      onPointerLeave={() => press.cancel()}
      onPointerCancel={() => press.cancel()}
      onClick={event => {
        event.stopPropagation()
        // A click without a finger comes from the keyboard or a screen reader.
        if (event.detail > 0 || busy) return
        press.tapDown()
        press.tap()
      }}
    >
      {children}
    </button>
  )
}

/** A finger keeps its events on the element where it came down, also after it has slid off. */
function isOver({ currentTarget, clientX, clientY }: PointerEvent): boolean {
  const { left, right, top, bottom } = currentTarget.getBoundingClientRect()
  return clientX >= left && clientX <= right && clientY >= top && clientY <= bottom
}
