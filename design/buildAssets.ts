import { readdir, writeFile } from 'node:fs/promises'
import { join, relative } from 'node:path'
import { buildAnimations } from './animations/build'
import { buildLayouts } from './buildLayouts'
import { buildFirstAdventure, buildIntroductions, buildTrialLesson } from './films/build'
import { buildTrialStory } from './films/trialStory'
import { buildFonts } from './fonts/build'
import { buildGames } from './games/build'
import { buildLanguage } from './language/build'
import { buildLessonTables } from './lessonTables'
import { buildMovingPictures } from './movingPictures'
import { buildSkeletons } from './skeletons/build'
import { buildSounds } from './sounds/build'

/** Whoever waits longer reads how far it is. */
const noticedMs = 3000

/** Makes everything under `public/assets` from the sources in this folder. */
export async function buildAssets(publicFolder: string): Promise<void> {
  const parts = {
    texts: buildLanguage,
    'tables of lessons': buildLessonTables,
    letters: buildFonts,
    screens: buildLayouts,
    'moving pictures': buildMovingPictures,
    buttons: buildAnimations,
    figures: buildSkeletons,
    sounds: buildSounds,
    games: buildGames,
    films: buildTrialLesson,
    'the first adventure': buildFirstAdventure,
    'the play at the fair': buildTrialStory,
    introductions: buildIntroductions,
  }
  const began = performance.now()
  await Promise.all(
    Object.entries(parts).map(async ([name, build]) => {
      await build(publicFolder)
      if (performance.now() - began > noticedMs) console.info(`  ${name} ✓`)
    }),
  )
  await listAssets(publicFolder)
}

/** All built-in files by path, for the pages that let developers choose one. */
async function listAssets(publicFolder: string): Promise<void> {
  const assets = join(publicFolder, 'assets')
  const entries = await readdir(assets, { recursive: true, withFileTypes: true })
  const paths = entries
    .filter(entry => entry.isFile())
    .map(entry => relative(publicFolder, join(entry.parentPath, entry.name)))
  const manifest = Object.fromEntries(paths.sort().map(path => [path, [path]]))
  await writeFile(join(assets, 'AssetManifest.json'), JSON.stringify(manifest))
}
