import { childSettings } from '@/core/user/childSettings'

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

export const guideStep = (guide: Guide): number => childSettings.getNumber(guide) ?? 0

/** Stores that a step of the guide is passed, and gives the next one. */
export function passGuideStep(guide: Guide): number {
  const next = guideStep(guide) + 1
  childSettings.set(guide, next)
  return next
}
