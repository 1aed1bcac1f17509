import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import { figures } from './figures'
import type { Figure } from './kit/figure'
import { figureFiles } from './kit/figureFiles'

const here = import.meta.dirname

/** Writes the skeletons of all characters and effects, unless their sources haven't changed. */
export async function buildSkeletons(publicFolder: string): Promise<void> {
  const sources = await hashOf([here, join(here, '../characters'), join(here, '../art')])
  const stamp = join(publicFolder, 'assets/skeletons.txt')
  if ((await readFile(stamp, 'utf8').catch(() => '')) === sources) return
  for (const figure of figures) await buildFigure(figure, publicFolder)
  await writeFile(stamp, sources)
}

async function buildFigure(figure: Figure, publicFolder: string): Promise<void> {
  const { path } = figure
  const { atlas, page, skeleton } = await figureFiles(figure, basename(path))
  const file = join(publicFolder, path)
  await mkdir(dirname(file), { recursive: true })
  await writeFile(`${file}.png`, page)
  await writeFile(`${file}.atlas`, atlas)
  await writeFile(`${file}.json`, skeleton)
}

async function hashOf(folders: string[]): Promise<string> {
  const hash = createHash('sha1')
  for (const folder of folders) {
    const entries = await readdir(folder, { recursive: true, withFileTypes: true })
    const files = entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name))
    for (const file of files.sort()) hash.update(file).update(await readFile(file))
  }
  return hash.digest('hex')
}
