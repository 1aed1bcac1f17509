import { cp } from 'node:fs/promises'
import { join } from 'node:path'

/** `make.ts` has made the fonts; here they only go to where the page finds them. */
export async function buildFonts(publicFolder: string): Promise<void> {
  await cp(import.meta.dirname, join(publicFolder, 'assets/fonts'), {
    recursive: true,
    filter: path => !/\.(ts|txt)$/.test(path),
  })
}
