import { readdir, writeFile } from 'node:fs/promises'
import { join, relative } from 'node:path'

/** From which time on each finished part is logged. */
const noticedMs = 3000

type Parts = Record<string, (publicFolder: string) => Promise<void>>

/** Makes some parts of the design side by side. */
export async function makeParts(publicFolder: string, parts: Parts): Promise<void> {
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
