import { randomInt } from 'node:crypto'
import { renameSync, rmSync, writeFileSync } from 'node:fs'

/** Beside the file's place, where a sudden end or a full disk can leave half of it without harm. Gives the name there. */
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

/** Whatever happens meanwhile, the old content is there or the new one. False where it may no longer take its place. */
export function writeAtomically(path: string, content: string | Uint8Array, may = () => true): boolean {
  const written = writeTemporary(path, content)
  if (!may()) {
    rmSync(written)
    return false
  }
  renameSync(written, path)
  return true
}
