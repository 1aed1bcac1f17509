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

const notice = 'Drawing pictures, screens and figures. The first time takes a minute or two.'

/** Makes everything under `public/assets`, unless nothing has changed since the last time. */
export async function buildDesign(): Promise<void> {
  const sources = await changedSources()
  if (!sources) return
  console.info(notice)
  await buildPart('assets')
  await buildPart('films')
  await writeFile(stamp, sources)
}

/** The films take longest, and the app can start without them. */
type Part = 'assets' | 'films'

export async function buildPart(part: Part): Promise<void> {
  // These imports come late, as drawing everything takes seconds even if nothing is written.
  if (part === 'films') await (await import('./buildFilms')).buildFilms(publicFolder)
  else await (await import('./buildAssets')).buildAssets(publicFolder)
}

/**
 * Builds each part in a process of its own, which gives its memory back at the end: so the first start fits a small
 * machine. It resolves as soon as only films are missing, to the function that makes these. Files that aren't made any
 * more stay there, and so a release begins `anew`.
 */
export async function buildDesignApart({ anew = false } = {}): Promise<() => Promise<void>> {
  if (anew) await rm(join(publicFolder, 'assets'), { recursive: true, force: true })
  const sources = await changedSources()
  if (!sources) return async () => {}
  console.info(notice)
  await buildPartApart('assets')
  return async () => {
    console.info('Making films, which takes another minute or two.')
    await buildPartApart('films')
    await writeFile(stamp, sources)
  }
}

async function buildPartApart(part: Part): Promise<void> {
  const artist = spawn(process.execPath, [...process.execArgv, join(root, 'tools/buildDesign.ts'), part], {
    stdio: 'inherit',
    env: {
      ...process.env,
      // The bundler would add it while other threads read the environment, which now and then ends the process.
      NODE_ENV: 'production',
      // These threads draw, one for each processor, and a few more read and write files meanwhile.
      UV_THREADPOOL_SIZE: `${availableParallelism() + 4}`,
      // Whatever a large picture took goes back at once. In large pages that costs little time.
      GLIBC_TUNABLES: 'glibc.malloc.mmap_threshold=1000000:glibc.malloc.hugetlb=1:glibc.malloc.arena_max=4',
    },
  })
  const [code] = await once(artist, 'exit')
  if (code !== 0) throw new Error("Pictures or films couldn't be made; the lines above tell why.")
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
