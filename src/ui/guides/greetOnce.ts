import { guideVoice } from '@/media/sound/guideVoice'
import { type Guide, guideStep, passGuideStep } from './guideSteps'

/** Plays a greeting when a child comes to a page for the first time. */
export function greetOnce(guide: Guide, clip: string): void {
  if (guideStep(guide)) return
  passGuideStep(guide)
  void guideVoice.say(clip)
}
