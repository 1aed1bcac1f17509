import { renameSync, writeFileSync } from 'node:fs'

/** Beside the file's place, where a sudden end can leave half of it without harm. Gives the name there. */
export function writeBeside(path: string, content: string | Uint8Array): string {
  const written = `${path}.${process.pid}`
  writeFileSync(written, content, { flush: true })
  return written
}

/** Whatever happens meanwhile, the old content is there or the new one. */
export function writeWhole(path: string, content: string | Uint8Array): void {
  renameSync(writeBeside(path, content), path)
}
