import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { readdir, readFile, rm, stat, writeFile } from 'node:fs/promises'
import { availableParallelism } from 'node:os'
import { join, resolve } from 'node:path'

const root = resolve(import.meta.dirname, '..')
const publicFolder = join(root, 'public')
/**
 * Notes the state of the sources at the last build. It is in the built folder, so that nothing is skipped once that is
 * removed.
 */
const stamp = join(publicFolder, 'assets/.sources')

/**
 * Makes everything under `public/assets`, unless nothing has changed since the last time. Files that aren't made any
 * more stay there, and so a release begins `anew`.
 */
export async function buildDesign({ anew = false, onlyFilmsLack = () => {} } = {}): Promise<void> {
  if (anew) await rm(join(publicFolder, 'assets'), { recursive: true, force: true })
  const sources = await changedSources()
  if (!sources) return
  console.info('Drawing pictures, screens and figures. The first time may take a minute.')
  // This import comes late, as drawing everything takes seconds even if nothing is written.
  const { buildAssets } = await import('./buildAssets')
  await buildAssets(publicFolder, onlyFilmsLack)
  await writeFile(stamp, sources)
}

/**
 * Builds in a process of its own: a server that runs for hours needn't keep the two gigabytes that all the pictures
 * take. It resolves as soon as only films are missing; `films` resolves when these are there, too.
 */
export async function buildDesignApart(): Promise<{ films: Promise<void> }> {
  if (!(await changedSources())) return { films: Promise.resolve() }
  const artist = spawn(process.execPath, [...process.execArgv, join(root, 'tools/buildDesign.ts')], {
    stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
    // Each picture is drawn by one of these threads.
    env: { ...process.env, UV_THREADPOOL_SIZE: `${availableParallelism()}` },
  })
  const films = once(artist, 'exit').then(([code]) => {
    if (code !== 0) throw new Error("Pictures or films couldn't be made; the lines above tell why.")
  })
  await Promise.race([once(artist, 'message'), films])
  return { films }
}

/**
 * The folders from which the assets are made. The backend's are among them for the lesson and the adventure that come
 * with the app.
 */
const sourceFolders = ['design', 'backend/content', 'backend/lessons', 'backend/resources']

async function changedSources(): Promise<string | undefined> {
  const sources = await stateOf(sourceFolders)
  return sources === (await readFile(stamp, 'utf8').catch(() => '')) ? undefined : sources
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
