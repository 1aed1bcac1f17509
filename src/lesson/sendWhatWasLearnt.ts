import { sendDeedsAgain } from '@/core/net/Outbox'
import { sendPlacesAgain } from './settlement/PlaceKeeper'

/** What lessons couldn't tell the server. True where something has arrived, so that cards look different now. */
export async function sendWhatWasLearnt(): Promise<boolean> {
  const arrived = await sendDeedsAgain()
  await sendPlacesAgain()
  return arrived
}
