import { readdir } from 'node:fs/promises'
import { join } from 'node:path'
import { deflateSync } from 'node:zlib'
import { drawPictures } from './drawPictures'
import type { Layout } from './kit'
import { withLivingFigures } from './livingFigures'
import { olderPictures } from './olderPictures'
import { pictures } from './pictures'
import { putFile } from './putFile'

/** Writes every layout of `layouts/` as the app reads it, and draws all pictures. */
export async function buildLayouts(publicFolder: string): Promise<void> {
  const layouts = await Promise.all((await allLayouts()).map(withLivingFigures))
  const folder = join(publicFolder, 'assets/x/layouts')
  await Promise.all(
    layouts.map(({ file, root }) => putFile(join(folder, `${file}.jzst`), deflateSync(JSON.stringify(root.json)))),
  )
  await drawPictures(
    [...pictures, ...olderPictures, ...layouts.flatMap(({ root, pictures }) => [...root.pictures, ...pictures])],
    publicFolder,
  )
}

export async function allLayouts(): Promise<Layout[]> {
  const folder = join(import.meta.dirname, 'layouts')
  const files = (await readdir(folder)).filter(file => file.endsWith('.ts'))
  const modules: Record<string, Layout>[] = await Promise.all(
    files.map(file => import(/* @vite-ignore */ join(folder, file))),
  )
  return modules.flatMap(module => Object.values(module))
}
