import { microphone } from '@/platform/microphone'
import { SpeechEvaluator } from './SpeechEvaluator'

/**
 * Opens the microphone and prepares the engine. Each screen on which a child speaks calls this when it opens, as the
 * first words of a reading would be lost otherwise. Gives the function that releases the microphone when the screen is
 * left.
 */
export function openMicrophone(): () => void {
  let letGo = () => {}
  let left = false
  void SpeechEvaluator.instance.initialise().then(allowed => {
    if (allowed && !left) letGo = microphone.open()
  })
  return () => {
    left = true
    letGo()
  }
}
