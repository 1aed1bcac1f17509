import { randomInt } from 'node:crypto'
import { renameSync, rmSync, writeFileSync } from 'node:fs'

/**
 * Writes the content to a temporary file in the same folder, and gives its path. A crash or a full disk can only harm
 * that file.
 */
export function writeTemporary(path: string, content: string | Uint8Array): string {
  const written = `${path}.${randomInt(2 ** 47)}`
  try {
    writeFileSync(written, content, { flush: true })
    return written
  } catch (error) {
    rmSync(written, { force: true })
    throw error
  }
}

/**
 * Replaces a file's content in one step, so that there is always the old content or the new one. Does nothing where
 * `may` says no, and gives false.
 */
export function writeAtomically(path: string, content: string | Uint8Array, may = () => true): boolean {
  const written = writeTemporary(path, content)
  if (!may()) {
    rmSync(written)
    return false
  }
  renameSync(written, path)
  return true
}
