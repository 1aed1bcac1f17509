import { buildAnimations } from './animations/build'
import { buildLayouts } from './buildLayouts'
import { buildTrialStory } from './films/trialStory'
import { buildFonts } from './fonts/build'
import { buildGames } from './games/build'
import { buildLanguage } from './language/build'
import { buildLessonTables } from './lessonTables'
import { makeParts } from './makeParts'
import { buildMovingPictures } from './movingPictures'
import { buildSkeletons } from './skeletons/build'
import { buildSounds } from './sounds/build'

/** Makes everything under `public/assets` but the films. */
export async function buildAssets(publicFolder: string): Promise<void> {
  await makeParts(publicFolder, {
    texts: buildLanguage,
    'tables of lessons': buildLessonTables,
    letters: buildFonts,
    screens: buildLayouts,
    'moving pictures': buildMovingPictures,
    buttons: buildAnimations,
    figures: buildSkeletons,
    sounds: buildSounds,
    games: buildGames,
    'the play at the fair': buildTrialStory,
  })
}
