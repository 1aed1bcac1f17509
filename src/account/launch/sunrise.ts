import { assetUrl } from '@/core/resources/ResourceCache'
import { currentColourTheme } from '@/layout'

/** The river at sunrise, in the colours of the app. */
export const sunrise = () =>
  assetUrl(`assets/x/images/splash/bg-${currentColourTheme() === 'blue' ? 'blue' : 'brown'}.webp`)
