import type { KeyboardEvent, SyntheticEvent } from 'react'
import { notices } from '@/core/notices'
import { reportUncaught } from '@/platform/errors'

export interface TapOptions {
  /** The label for screen readers. */
  label?: string
  /** True where the tap has no press feedback and no sound. */
  quiet?: boolean
}

/** Runs a tap's action. Whatever it throws, now or later, is reported, and leaves the screen usable. */
export function runTap(action: () => unknown): void {
  try {
    Promise.resolve(action()).catch(reportUncaught)
  } catch (error) {
    reportUncaught(error)
  }
}

/** Makes a button of any element: it grows while it is pressed, clicks, and takes the keyboard's Enter and space key, too. */
export function tapTarget(action: () => unknown, { label, quiet }: TapOptions = {}) {
  const tap = (event: SyntheticEvent) => {
    event.stopPropagation()
    if (!quiet) notices.playSound('music/tap/Click2.mp3')
    runTap(action)
  }
  return {
    role: 'button',
    tabIndex: 0,
    'aria-label': label,
    className: quiet ? 'solid' : 'solid press',
    onClick: tap,
    onKeyDown(event: KeyboardEvent) {
      if (event.target !== event.currentTarget || event.repeat || (event.key !== 'Enter' && event.key !== ' ')) return
      event.preventDefault()
      tap(event)
    },
  }
}
