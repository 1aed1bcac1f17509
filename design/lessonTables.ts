import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { wordForms } from '../backend/lessons/wordForms'
import { roleTable } from './skeletons/figures/roles'

/** What every lesson looks things up in, made from the curriculum. */
export async function buildLessonTables(publicFolder: string): Promise<void> {
  const folder = join(publicFolder, 'assets/x')
  await Promise.all(['config', 'courses'].map(name => mkdir(join(folder, name), { recursive: true })))
  await writeFile(join(folder, 'config/wordMatching.json'), JSON.stringify(wordMatching()))
  await writeFile(join(folder, 'courses/roles.json'), JSON.stringify(roleTable()))
}

/** Words are looked up as they are written, and in small letters. */
function wordMatching(): Record<string, string[]> {
  return Object.fromEntries(
    [...wordForms].flatMap(([word, forms]) => [
      [word.toLowerCase(), forms],
      [word, forms],
    ]),
  )
}
