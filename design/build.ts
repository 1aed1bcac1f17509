import { createHash } from 'node:crypto'
import { readdir, readFile, rm, stat, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const publicFolder = join(root, 'public')
/** Lies with what was built, so that nothing is skipped when that is thrown away. */
const stamp = join(publicFolder, 'assets/.sources')

/**
 * Makes everything under `public/assets`, unless nothing has changed since the last time. What isn't made any more stays
 * there, and so a release begins `anew`.
 */
export async function buildDesign({ anew = false } = {}): Promise<void> {
  if (anew) await rm(join(publicFolder, 'assets'), { recursive: true, force: true })
  const sources = await stateOf(['design', 'backend/content'])
  if ((await readFile(stamp, 'utf8').catch(() => '')) === sources) return
  console.info('Drawing pictures, screens and figures. The first time may take a minute.')
  // Loaded only now: drawing everything takes seconds even if nothing is written.
  const { buildAssets } = await import('./buildAssets')
  await buildAssets(publicFolder)
  await writeFile(stamp, sources)
}

async function stateOf(folders: readonly string[]): Promise<string> {
  const state = createHash('sha1')
  for (const folder of folders) {
    const entries = await readdir(join(root, folder), { recursive: true, withFileTypes: true })
    const files = entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name))
    const stats = await Promise.all(files.sort().map(file => stat(file)))
    for (const [index, { mtimeMs, size }] of stats.entries()) state.update(`${files[index]} ${mtimeMs} ${size}\n`)
  }
  return state.digest('hex')
}
