import { microphone } from '@/platform/microphone'
import { SpeechEvaluator } from './SpeechEvaluator'

/**
 * For every screen on which a child speaks, when it opens: the first words of a reading would be lost while the microphone
 * opens and the engine gets ready. Gives the function that lets go of it, for when the screen is left.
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
