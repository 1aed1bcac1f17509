import { type Explanation, GuideNarrator } from '@/ui/guides/GuideNarrator'

/**
 * An explanation that points at nothing. Its button posts the event "guide" with the value "spineMask", upon which the
 * screen ends it.
 */
export const TutorialWidget = (explanation: Explanation) => (
  <GuideNarrator guide="spineMask" raised={0.45} {...explanation} />
)
