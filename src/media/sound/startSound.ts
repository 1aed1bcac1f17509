import { TypedEventBus } from '@/core/events/appEvents'
import { ProfileSettingsEvent } from '@/core/user/profileSettings'
import { SignedOutEvent } from '@/core/user/session'
import { watchForeground } from '@/platform/foreground'
import { network } from '@/platform/network'
import { muteInBackground } from './AudioPlayer'
import { SoundEffectPlayer } from './SoundEffectPlayer'
import { sendSoundChoices, takeSoundChoices } from './soundChoices'
import { keepReady } from './soundFiles'
import { unlockSoundOnTap } from './soundOutput'

/** The sounds of a tap, which are loaded at the start so that they are heard without a delay. */
const tapSounds = ['assets/x/music/button.mp3', 'assets/x/music/tap/Click2.mp3']

export async function startSound(): Promise<void> {
  unlockSoundOnTap()
  watchForeground(inFront => muteInBackground(!inFront))
  TypedEventBus.on(ProfileSettingsEvent).listen(({ settings }) => takeSoundChoices(settings))
  TypedEventBus.on(SignedOutEvent).listen(endMusic)
  network.watch(online => {
    if (online) void sendSoundChoices()
  })
  await Promise.allSettled(tapSounds.map(keepReady))
}

/** Pauses the music for good: a page that closes only now must not bring it back over the login. */
function endMusic(): void {
  SoundEffectPlayer.instance.pauseMusic()
  SoundEffectPlayer.instance.stopMusic()
}
