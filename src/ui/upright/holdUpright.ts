import { useSyncExternalStore } from 'react'
import type { ScreenState } from '@/core/screens/ScreenState'
import { isLandscapeOnlyChannel } from '@/core/startup/environment'
import { display } from '@/platform/display'
import { logFailure } from '@/platform/errors'
import { wholeWindow } from '../fields/keepInSight'

let uprightPages = 0

/** Turns the screen to portrait, where the device allows it; the last upright page turns it back, however it is left. */
export function holdUpright(page: ScreenState): void {
  if (isLandscapeOnlyChannel()) return
  if (uprightPages === 0) display.preferPortrait().catch(logFailure)
  uprightPages++
  page.atRelease('switches', () => {
    uprightPages--
    if (uprightPages === 0) display.preferLandscape().catch(logFailure)
  })
}

/** Turns the screen to landscape for a visit from an upright page to another one. */
export async function turnToLandscapeFor(visit: Promise<unknown>): Promise<void> {
  display.preferLandscape().catch(logFailure)
  await visit
  if (uprightPages) display.preferPortrait().catch(logFailure)
}

const landscape = matchMedia('(orientation: landscape)')
const watch = (changed: () => void) => {
  landscape.addEventListener('change', changed)
  return () => landscape.removeEventListener('change', changed)
}

const isLandscape = () => {
  const { width, height } = wholeWindow()
  return width > height
}

/**
 * True where an upright page is shown in landscape: the device can't be turned, or its owner doesn't. A keyboard that
 * makes the window lower changes nothing.
 */
export const useIsLandscape = (): boolean => useSyncExternalStore(watch, isLandscape)
