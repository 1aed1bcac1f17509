import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import { secondTapMs } from '../events/guardedTap'
import type { PageStack } from './PageStack'

/**
 * A child that taps twice means the page that it saw, and most pages have their way back in the same place: where the
 * finger was, the next page hears nothing for a moment.
 */
export function SecondTap({ stack }: { stack: PageStack }) {
  const [place, setPlace] = useState<{ left: number; top: number }>()
  useEffect(() => {
    let last: MouseEvent | undefined
    let ending: ReturnType<typeof setTimeout>
    const note = (event: MouseEvent) => {
      // The keyboard's have no place.
      if (event.detail) last = event
    }
    document.addEventListener('click', note, true)
    const unwatch = reaction(
      () => stack.top?.inside?.top ?? stack.top,
      () => {
        const left = last ? last.timeStamp + secondTapMs - performance.now() : 0
        if (!last || left <= 0) return
        clearTimeout(ending)
        setPlace({ left: last.clientX, top: last.clientY })
        ending = setTimeout(() => setPlace(undefined), left)
      },
    )
    return () => {
      document.removeEventListener('click', note, true)
      unwatch()
      clearTimeout(ending)
    }
  }, [stack])
  return place && <div className="second-tap" style={place} />
}
