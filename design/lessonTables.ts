import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { wordForms } from '../backend/lessons/wordForms'
import { moleProps } from './moleProps'
import { roleTable } from './skeletons/figures/roles'

/** What every lesson looks things up in, made from the curriculum. */
export async function buildLessonTables(publicFolder: string): Promise<void> {
  const folder = join(publicFolder, 'assets/x')
  await Promise.all(['config', 'courses'].map(name => mkdir(join(folder, name), { recursive: true })))
  await writeFile(join(folder, 'config/wordMatching.json'), JSON.stringify(wordMatching()))
  await mkdir(join(folder, 'games/beat_words'), { recursive: true })
  await writeFile(join(folder, 'games/beat_words/test.json'), JSON.stringify(practiceQuestions))
  await mkdir(join(folder, 'games/whack_a_mole/json'), { recursive: true })
  const props = moleProps.map(({ drawing, ...prop }) => prop)
  await writeFile(join(folder, 'games/whack_a_mole/json/props.json'), JSON.stringify({ props }))
  await writeFile(join(folder, 'courses/roles.json'), JSON.stringify(roleTable()))
}

/** For the practice of the rhythm game: words that every child knows by then. The right answer stands first. */
const practiceQuestions = [
  { question_type_id: 7, text: 'otter', image: 'otter', options: ['otter', 'boy', 'hello'] },
  { question_type_id: 7, text: 'boy', image: 'boy', options: ['boy', 'otter', 'yes'] },
  { question_type_id: 7, text: 'hello', image: 'hello', options: ['hello', 'no', 'boy'] },
]

/** Words are looked up as they are written, and in small letters. */
function wordMatching(): Record<string, string[]> {
  return Object.fromEntries(
    [...wordForms].flatMap(([word, forms]) => [
      [word.toLowerCase(), forms],
      [word, forms],
    ]),
  )
}
