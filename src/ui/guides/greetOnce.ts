import { guideVoice } from '@/media/sound/guideVoice'
import { type Guide, guideStep, passGuideStep } from './guideSteps'

/** What a child hears when it comes to a page for the first time. */
export function greetOnce(guide: Guide, clip: string): void {
  if (guideStep(guide)) return
  passGuideStep(guide)
  void guideVoice.say(clip)
}
