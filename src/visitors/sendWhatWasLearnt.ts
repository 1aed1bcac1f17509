import { formOutbox, sendDeedsAgain } from '@/core/net/Outbox'
import { untilRestedAtHome } from '@/core/routes/homes'
import { forgetSavePoints, sendSavePointsAgain } from '@/core/study/savePoints'

const restMs = 10_000

/**
 * Sends the results of lessons that are still on the device. True where some have arrived, so that the cards have to be
 * renewed.
 */
export async function sendWhatWasLearnt(): Promise<boolean> {
  void sendRecordings()
  const ended = await formOutbox.ended()
  if (ended.length) await forgetSavePoints(ended)
  const arrived = await sendDeedsAgain()
  await sendSavePointsAgain()
  return arrived
}

let awaitsRest = false

/**
 * Sends the recordings, once the home page rests: they are large, and leave the line to the page that has just come,
 * and to the next lesson.
 */
async function sendRecordings(): Promise<void> {
  if (awaitsRest) return
  awaitsRest = true
  await untilRestedAtHome(restMs)
  awaitsRest = false
  const { retryPendingVoiceUploads } = await import('@/media/speech/voiceUploads')
  await retryPendingVoiceUploads()
}
