import { AppState } from '@/core/startup/AppState'
import { OneVoice } from './OneVoice'

const profileVoice = new OneVoice()
/** Explains the app to a new child. */
export const guideVoice = new OneVoice()

/** On the pages of the profile, at the speed that the child has chosen. */
export async function playVoiceClip(path: string): Promise<void> {
  await profileVoice.say(path, AppState.instance.globalSpeed)
}

export async function playGuideVoice(path: string, onDone?: () => void): Promise<void> {
  if (await guideVoice.say(path)) onDone?.()
}
