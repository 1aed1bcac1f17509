import { useEffect, useState } from 'react'
import { mapMascot } from '@/media/animation'
import { OneVoice } from '@/media/sound/OneVoice'

/** Moq's figure, which says a sound and then stands still; without a sound it only stands. */
export function useSpeakingMoq(sound?: string, onEnd?: () => void) {
  const [moq] = useState(mapMascot)
  useEffect(() => {
    if (!sound) return
    const voice = new OneVoice()
    let left = false
    const speak = async () => {
      await moq.play('speak1_1')
      if (left) return
      void moq.play('speak1_2', true)
      await voice.say(sound)
      if (left) return
      void moq.playInTurn('speak1_3', 'stand')
      onEnd?.()
    }
    void moq.loaded.then(speak)
    return () => {
      left = true
      voice.stop()
    }
  }, [moq, sound, onEnd])
  useEffect(() => () => moq.dispose(), [moq])
  return moq
}
