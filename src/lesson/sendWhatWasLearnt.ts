import { formOutbox, sendDeedsAgain } from '@/core/net/Outbox'
import { wait } from '@/platform/clock'
import { forgetPlaces, sendPlacesAgain } from './settlement/PlaceKeeper'

/** Recordings are large, and nobody waits for them: first the page comes to rest. */
const restMs = 10_000

/** What lessons couldn't tell the server. True where something has arrived, so that cards look different now. */
export async function sendWhatWasLearnt(): Promise<boolean> {
  void wait(restMs).then(sendRecordings)
  const ended = await formOutbox.ended()
  if (ended.length) await forgetPlaces(ended)
  const arrived = await sendDeedsAgain()
  await sendPlacesAgain()
  return arrived
}

async function sendRecordings(): Promise<void> {
  const { retryPendingVoiceUploads } = await import('@/media/speech/voiceUploads')
  await retryPendingVoiceUploads()
}
