import { AppState } from '@/core/startup/AppState'
import { settings } from '@/platform/settings'

/** How far a new child has been led through a page. */
export type Guide =
  | 'islandGuide'
  | 'homeGuide'
  | 'homeGuideStep'
  | 'descriptionGuideStep'
  | 'lessonResultGuideStep'
  | 'learnChooseGuideStep'
  | 'beatMyWordsGuideStep'
  | 'levelSelectGuideStep'
  | 'storeGuideStep'
  | 'schoolCourseGuideStep'
  | 'wordPackGuideStep'
  | 'albumGuideStep'

const storedAs = (guide: Guide) => AppState.instance.settingKeyPrefix + guide

export const guideStep = (guide: Guide): number => settings.getNumber(storedAs(guide)) ?? 0

/** Each step is stored as soon as it is passed. Gives the next one. */
export function passGuideStep(guide: Guide): number {
  const next = guideStep(guide) + 1
  settings.set(storedAs(guide), next)
  return next
}
