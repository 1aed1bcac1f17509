import { TypedEventBus } from '@/core/events/appEvents'
import { ProfileSettingsEvent } from '@/core/user/profileSettings'
import { network } from '@/platform/network'
import { quietInBackground } from './quietInBackground'
import { sendSoundChoices, takeSoundChoices } from './soundChoices'
import { loadSound } from './soundFiles'
import { unlockSoundOnTap } from './soundOutput'

/** A tap must sound under the finger, so its sounds are ready before the first one. */
const tapSounds = ['assets/x/music/button.mp3', 'assets/x/music/tap/Click2.mp3']

export async function startSound(): Promise<void> {
  unlockSoundOnTap()
  quietInBackground()
  TypedEventBus.on(ProfileSettingsEvent).listen(({ settings }) => takeSoundChoices(settings))
  network.watch(online => online && sendSoundChoices())
  await Promise.allSettled(tapSounds.map(loadSound))
}
