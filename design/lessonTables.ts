import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { courses, formsInTexts, words } from '../backend/content'
import { roleTable } from './skeletons/figures/roles'

/** What every lesson looks things up in, made from the curriculum. */
export async function buildLessonTables(publicFolder: string): Promise<void> {
  const folder = join(publicFolder, 'assets/x')
  await Promise.all(['config', 'courses'].map(name => mkdir(join(folder, name), { recursive: true })))
  await writeFile(join(folder, 'config/wordMatching.json'), JSON.stringify(wordForms()))
  await writeFile(join(folder, 'courses/roles.json'), JSON.stringify(roleTable()))
}

/** Words are looked up as they are written, and in small letters. */
function wordForms(): Record<string, string[]> {
  const spoken = courses.flatMap(course => [...course.patterns, ...course.dialogue])
  const texts = [...spoken, ...words.map(word => word.example)].map(({ en }) => en)
  return Object.fromEntries(
    Object.entries(formsInTexts(words, texts)).flatMap(([word, forms]) => [
      [word.toLowerCase(), forms],
      [word, forms],
    ]),
  )
}
