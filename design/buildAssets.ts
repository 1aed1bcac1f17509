import { readdir, writeFile } from 'node:fs/promises'
import { join, relative } from 'node:path'
import { buildAnimations } from './animations/build'
import { buildLayouts } from './buildLayouts'
import { buildFonts } from './fonts/build'
import { buildLanguage } from './language/build'
import { buildLessonTables } from './lessonTables'
import { buildMovingPictures } from './movingPictures'
import { buildSkeletons } from './skeletons/build'
import { buildSounds } from './sounds/build'

/** Makes everything under `public/assets` from the sources in this folder. */
export async function buildAssets(publicFolder: string): Promise<void> {
  await Promise.all([
    buildLanguage(publicFolder),
    buildLessonTables(publicFolder),
    buildFonts(publicFolder),
    buildLayouts(publicFolder),
    buildMovingPictures(publicFolder),
    buildAnimations(publicFolder),
    buildSkeletons(publicFolder),
    buildSounds(publicFolder),
  ])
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
