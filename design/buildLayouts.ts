import { join } from 'node:path'
import { deflateSync } from 'node:zlib'
import { callPictures } from './callPictures'
import { drawPictures } from './drawPictures'
import type { Layout } from './kit'
import * as layouts from './layouts'
import { withLivingFigures } from './livingFigures'
import { olderPictures } from './olderPictures'
import { pictures } from './pictures'
import { putFile } from './putFile'

export const allLayouts: readonly Layout[] = Object.values(layouts)

/** Writes every layout of `layouts/` as the app reads it, and draws all pictures. */
export async function buildLayouts(publicFolder: string): Promise<void> {
  const living = await Promise.all(allLayouts.map(withLivingFigures))
  const folder = join(publicFolder, 'assets/x/layouts')
  await Promise.all(
    living.map(({ file, root }) => putFile(join(folder, `${file}.jzst`), deflateSync(JSON.stringify(root.json)))),
  )
  await drawPictures(
    [
      ...pictures,
      ...olderPictures,
      ...callPictures,
      ...living.flatMap(({ root, pictures }) => [...root.pictures, ...pictures]),
    ],
    publicFolder,
  )
}
