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

/** From which time on each finished part is logged. */
const noticedMs = 3000

type Parts = Record<string, (publicFolder: string) => Promise<void>>

/** Makes everything under `public/assets` from the sources in this folder. Films take longest, and come last. */
export async function buildAssets(publicFolder: string, onlyFilmsLack: () => void): Promise<void> {
  await make(publicFolder, {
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
  onlyFilmsLack()
  // The films are made in the order in which a new child meets them.
  await make(publicFolder, {
    introductions: buildIntroductions,
    'the first adventure': buildFirstAdventure,
    films: buildTrialLesson,
  })
}

async function make(publicFolder: string, parts: Parts): Promise<void> {
  const began = performance.now()
  await Promise.all(
    Object.entries(parts).map(async ([name, build]) => {
      await build(publicFolder)
      if (performance.now() - began > noticedMs) console.info(`  ${name} ✓`)
    }),
  )
  await listAssets(publicFolder)
}

/** Lists all built-in files by path, for the pages that let developers choose one. */
async function listAssets(publicFolder: string): Promise<void> {
  const assets = join(publicFolder, 'assets')
  const entries = await readdir(assets, { recursive: true, withFileTypes: true })
  const paths = entries
    .filter(entry => entry.isFile())
    .map(entry => relative(publicFolder, join(entry.parentPath, entry.name)))
  const manifest = Object.fromEntries(paths.sort().map(path => [path, [path]]))
  await writeFile(join(assets, 'AssetManifest.json'), JSON.stringify(manifest))
}
