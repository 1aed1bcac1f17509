import { formOutbox, sendDeedsAgain } from '@/core/net/Outbox'
import { forgetPlaces, sendPlacesAgain } from './settlement/PlaceKeeper'

/** What lessons couldn't tell the server. True where something has arrived, so that cards look different now. */
export async function sendWhatWasLearnt(): Promise<boolean> {
  const ended = await formOutbox.ended()
  if (ended.length) await forgetPlaces(ended)
  const arrived = await sendDeedsAgain()
  await sendPlacesAgain()
  return arrived
}
