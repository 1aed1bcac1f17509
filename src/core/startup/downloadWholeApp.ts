import { wait } from '@/platform/clock'
import { watchForeground } from '@/platform/foreground'
import { print } from '@/platform/log'
import { ownFiles } from '@/platform/ownFiles'
import { untilRestedAtHome } from '../routes/homes'
import { checkForPatch } from './checkForPatch'

/** How long the home page must rest first: a child that goes on at once needs the line and the processor for itself. */
const pauseMs = 1500
/**
 * The first pause after a failure, doubled after each further one: the network may be gone, a newer release be on its
 * way, or the device be full.
 */
const firstPauseMs = 60_000

/** Fetches newer releases, and what the device still lacks of this one, while the home page rests. */
export async function downloadWholeApp(): Promise<void> {
  await untilRested()
  const look = () => void checkForPatch().catch(error => print(`update error: ${error}`))
  look()
  // A tablet often keeps the app open for days.
  watchForeground(inFront => {
    if (inFront) look()
  })
  let longPauseMs = firstPauseMs
  for (let isMissing = true; isMissing; await untilRested()) {
    try {
      isMissing = await ownFiles.bringMore()
    } catch {
      await wait(longPauseMs)
      longPauseMs *= 2
    }
  }
}

const untilRested = () => untilRestedAtHome(pauseMs)
