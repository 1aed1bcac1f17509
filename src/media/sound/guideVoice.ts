import { OneVoice } from './OneVoice'

/** Explains the app to a new child. */
export const guideVoice = new OneVoice()

export async function playGuideVoice(path: string, onDone?: () => void): Promise<void> {
  if (await guideVoice.say(path)) onDone?.()
}
