import { useSyncExternalStore } from 'react'
import type { ScreenState } from '@/core/screens/ScreenState'
import { alwaysLies } from '@/core/startup/environment'
import { display } from '@/platform/display'
import { logFailure } from '@/platform/errors'
import { wholeWindow } from '../fields/keepInSight'

let uprightPages = 0

/** Turns the device where it can be turned; the last upright page turns it back, whichever way it is left. */
export function holdUpright(page: ScreenState): void {
  if (alwaysLies()) return
  if (!uprightPages++) display.preferPortrait().catch(logFailure)
  page.atRelease('switches', () => {
    if (!--uprightPages) display.preferLandscape().catch(logFailure)
  })
}

/** For a visit to a page that lies down, from an upright one. */
export async function lieDownFor(visit: Promise<unknown>): Promise<void> {
  display.preferLandscape().catch(logFailure)
  await visit
  if (uprightPages) display.preferPortrait().catch(logFailure)
}

const lying = matchMedia('(orientation: landscape)')
const watch = (changed: () => void) => {
  lying.addEventListener('change', changed)
  return () => lying.removeEventListener('change', changed)
}

const isLying = () => {
  const { width, height } = wholeWindow()
  return width > height
}

/** The device can't be turned, or its owner doesn't. A keyboard that makes the window lower changes nothing. */
export const useLying = (): boolean => useSyncExternalStore(watch, isLying)
