import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'

/** Writes a file, unless it has this content already: so nothing that watches it has to react. */
export async function putFile(path: string, content: Uint8Array): Promise<void> {
  const present = await readFile(path).catch(() => undefined)
  if (!present?.equals(content)) await keepFile(path, content)
}

const cache = join(import.meta.dirname, '../.cache')

/** Takes a result from the cache, or makes it when `from`, which has everything that goes into it, has changed. */
export async function madeOnce(
  folder: string,
  from: string,
  ending: string,
  make: () => Promise<Buffer>,
): Promise<Buffer> {
  const path = join(cache, folder, createHash('sha1').update(from).digest('hex') + ending)
  const known = await readFile(path).catch(() => undefined)
  if (known) return known
  const made = await make()
  await keepFile(path, made)
  return made
}

/** Writes a file in one step: it is complete or not there at all, also where the work is broken off. */
export async function keepFile(path: string, content: string | Uint8Array): Promise<void> {
  await mkdir(dirname(path), { recursive: true })
  const written = `${path}.${randomUUID()}`
  await writeFile(written, content)
  await rename(written, path)
}
