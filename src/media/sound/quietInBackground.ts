import { watchForeground } from '@/platform/foreground'
import { SoundEffectPlayer } from './SoundEffectPlayer'

/** A tablet that was put away plays no music; it goes on when the app returns, unless a screen has silenced it. */
export function quietInBackground(): () => void {
  let silenced = false
  return watchForeground(inFront => {
    const player = SoundEffectPlayer.instance
    if (!inFront && player.musicPlayer?.state.playing) {
      silenced = true
      player.pauseMusic()
    } else if (inFront && silenced) {
      silenced = false
      player.resume()
    }
  })
}
