import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'

/** Leaves a file alone that is already so: whoever watches it has nothing to do. */
export async function putFile(path: string, content: Uint8Array): Promise<void> {
  const present = await readFile(path).catch(() => undefined)
  if (!present?.equals(content)) await keepFile(path, content)
}

const cache = join(import.meta.dirname, '../.cache')

/** What takes long to make comes from the cache until `from`, all that goes into it, changes. */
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

/** It is there as a whole or not at all, also while it is being made, and wherever that is broken off. */
export async function keepFile(path: string, content: string | Uint8Array): Promise<void> {
  await mkdir(dirname(path), { recursive: true })
  const written = `${path}.${randomUUID()}`
  await writeFile(written, content)
  await rename(written, path)
}
