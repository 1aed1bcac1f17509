import { type Explanation, GuideNarrator } from './GuideNarrator'

/** For screens that point at nothing. The event "guide" with the value "spineMask" asks them to end it. */
export const TutorialWidget = (explanation: Explanation) => (
  <GuideNarrator guide="spineMask" raised={0.45} {...explanation} />
)
