import { TypedEventBus } from '@/core/events/appEvents'
import { type ProfileSettings, ProfileSettingsEvent } from '@/core/user/profileSettings'
import { quietInBackground } from './quietInBackground'
import { SoundEffectPlayer } from './SoundEffectPlayer'
import { loadSound } from './soundFiles'
import { unlockSoundOnTap } from './soundOutput'

/** A tap must sound under the finger, so its sounds are ready before the first one. */
const tapSounds = ['assets/x/music/button.mp3', 'assets/x/music/tap/Click2.mp3']

export async function startSound(): Promise<void> {
  unlockSoundOnTap()
  quietInBackground()
  TypedEventBus.on(ProfileSettingsEvent).listen(({ settings }) => applySettings(settings))
  await Promise.allSettled(tapSounds.map(loadSound))
}

/** What a parent has chosen on any device. */
function applySettings({ pageMusic, bgMusicVolume }: ProfileSettings): void {
  const player = SoundEffectPlayer.instance
  // Music that the child has switched off itself stays off.
  if (pageMusic === false) {
    player.musicMuted = true
    player.pauseMusic()
  }
  player.saveMusicSetting()
  if (typeof bgMusicVolume === 'number') player.setVolume(bgMusicVolume)
}
