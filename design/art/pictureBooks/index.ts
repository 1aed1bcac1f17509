import { elephantWantsARide } from './elephantWantsARide'
import { goodNightNoisyHouse } from './goodNightNoisyHouse'
import type { Story } from './page'
import { theGirlWhoMendedTheNight } from './theGirlWhoMendedTheNight'
import { theHatThatFlew } from './theHatThatFlew'
import { theOctopusCafe } from './theOctopusCafe'
import { theSmallestFireEngine } from './theSmallestFireEngine'
import { theSnowmansHoliday } from './theSnowmansHoliday'
import { tooManyDucks } from './tooManyDucks'

export { pageSize, type Scene, type Story } from './page'

/** The stories by the ids of their picture books. */
export const stories: Record<string, Story> = {
  'too-many-ducks': tooManyDucks,
  'the-hat-that-flew': theHatThatFlew,
  'goodnight-noisy-house': goodNightNoisyHouse,
  'elephant-wants-a-ride': elephantWantsARide,
  'the-octopus-cafe': theOctopusCafe,
  'the-snowmans-holiday': theSnowmansHoliday,
  'the-smallest-fire-engine': theSmallestFireEngine,
  'the-girl-who-mended-the-night': theGirlWhoMendedTheNight,
}
