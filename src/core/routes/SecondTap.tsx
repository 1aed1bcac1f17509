import { observable, reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type CSSProperties, useEffect, useState } from 'react'
import { wait } from '@/platform/clock'
import { nextFrame } from '@/platform/frames'
import { TypedEventBus } from '../events/appEvents'
import { secondTapMs, UncoveredEvent } from '../events/guardedTap'
import { untilPagesAreThere } from '../screens/arrivals'
import type { PageStack } from './PageStack'

const everywhere: CSSProperties = { inset: 0, width: 'auto', height: 'auto', translate: 'none' }

/**
 * A child that taps twice means the page that it saw, and most pages have their way back in the same place: where the
 * finger was, the next page hears nothing for a moment after it has been drawn. On a slow tablet, where nothing seems to
 * happen, the child taps on and on until then. So it is where a dialog closes over a page.
 */
export const SecondTap = observer(({ stack }: { stack: PageStack }) => {
  // An observable, so that it changes together with the page stack.
  const [area] = useState(() => observable.box<CSSProperties | undefined>(undefined, { deep: false }))
  useEffect(() => {
    let last: MouseEvent | undefined
    let heardAt = 0
    let changes = 0
    const note = (event: MouseEvent) => {
      // A click made with the keyboard has no place.
      if (!event.detail) return
      last = event
      heardAt = performance.now()
    }
    const cover = async (isFramed = false) => {
      const recent = performance.now() - heardAt <= secondTapMs ? last : undefined
      if (!isFramed && !recent) return
      const change = ++changes
      area.set(isFramed ? everywhere : { left: recent?.clientX, top: recent?.clientY })
      await untilPagesAreThere()
      await nextFrame()
      await nextFrame()
      await wait(secondTapMs)
      if (change === changes) area.set(undefined)
    }
    document.addEventListener('click', note, true)
    // Clicks inside a frame aren't heard here, so that any place may have been tapped.
    const unwatch = reaction(
      () => stack.front,
      () => cover(document.querySelector('.page iframe') !== null),
    )
    const unheard = TypedEventBus.on(UncoveredEvent).listen(() => cover())
    return () => {
      document.removeEventListener('click', note, true)
      unwatch()
      unheard()
    }
  }, [stack, area])
  const style = area.get()
  return style && <div className="second-tap" style={style} />
})
