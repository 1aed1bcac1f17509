import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import { wait } from '@/platform/clock'
import { nextFrame } from '@/platform/frames'
import { secondTapMs } from '../events/guardedTap'
import { untilPagesAreThere } from '../screens/arrivals'
import type { PageStack } from './PageStack'

/**
 * A child that taps twice means the page that it saw, and most pages have their way back in the same place: where the
 * finger was, the next page hears nothing for a moment after it has been drawn. On a slow tablet, where nothing seems to
 * happen, the child taps on and on until then.
 */
export function SecondTap({ stack }: { stack: PageStack }) {
  const [place, setPlace] = useState<{ left: number; top: number }>()
  useEffect(() => {
    let last: MouseEvent | undefined
    let heardAt = 0
    let changes = 0
    const note = (event: MouseEvent) => {
      // The keyboard's have no place.
      if (!event.detail) return
      last = event
      heardAt = performance.now()
    }
    const cover = async () => {
      if (!last || performance.now() - heardAt > secondTapMs) return
      const change = ++changes
      setPlace({ left: last.clientX, top: last.clientY })
      await untilPagesAreThere()
      await nextFrame()
      await nextFrame()
      await wait(secondTapMs)
      if (change === changes) setPlace(undefined)
    }
    document.addEventListener('click', note, true)
    const unwatch = reaction(() => stack.front, cover)
    return () => {
      document.removeEventListener('click', note, true)
      unwatch()
    }
  }, [stack])
  return place && <div className="second-tap" style={place} />
}
