import { readdir, readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { putFile } from '../putFile'

/** Copies the fonts to where the page finds them; `make.ts` has made them. */
export async function buildFonts(publicFolder: string): Promise<void> {
  const files = (await readdir(import.meta.dirname)).filter(file => /\.(css|woff2)$/.test(file))
  await Promise.all(
    files.map(async file =>
      putFile(join(publicFolder, 'assets/fonts', file), await readFile(join(import.meta.dirname, file))),
    ),
  )
}
