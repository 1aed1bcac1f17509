import { AppState } from '@/core/startup/AppState'
import { settings } from '@/platform/settings'

/** The pages through which new children are led step by step. */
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

/** Stores that a step of the guide is passed, and gives the next one. */
export function passGuideStep(guide: Guide): number {
  const next = guideStep(guide) + 1
  settings.set(storedAs(guide), next)
  return next
}
