// Word albums and their packs. A pack in packs.txt names topics and levels and gets every word that fits.
import type { Album, Word } from '.'
import { fieldsOf, linesOf } from './lines'
import { words } from './words'

/** The two ends of "3-5"; "3" alone is both. */
function rangeOf(text = ''): { from: number; to: number } {
  const [from = 0, to = from] = text.split('-').map(Number)
  return { from, to }
}

function difficultyOf({ level }: Pick<Word, 'level'>): string {
  if (level <= 11) return 'A1'
  return level <= 18 ? 'A2' : 'B1'
}

/** How many of the words are on each level from "A1" to "C2". */
export function difficultyLevelsOf(words: Pick<Word, 'level'>[]): Record<string, number> {
  const counts: Record<string, number> = {}
  for (const word of words) counts[difficultyOf(word)] = (counts[difficultyOf(word)] ?? 0) + 1
  return counts
}

const numbers =
  `one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen
  eighteen nineteen twenty thirty forty fifty sixty seventy eighty ninety hundred thousand`.split(/\s+/)

/** A word's place in the order: numbers are learnt as one counts, all other words in the order of their courses. */
const turnOf = ({ en }: Word) => (numbers.includes(en) ? numbers.indexOf(en) : numbers.length)

export const albums: Album[] = []
for (const line of linesOf('packs.txt')) {
  if (line.startsWith('# ')) {
    const [title = '', description = '', abilities = '', grades, picture = '', scene = ''] = fieldsOf(line)
    albums.push({
      id: albums.length + 1,
      title,
      description,
      abilities: abilities.split('／'),
      grades: rangeOf(grades),
      picture,
      scene,
      packs: [],
    })
    continue
  }
  const album = albums.at(-1)!
  const [title = '', description = '', picture = '', topics = '', levels, scene = ''] = fieldsOf(line)
  const { from, to } = rangeOf(levels)
  const chosen = words
    .filter(({ topic, level }) => topics.split(', ').includes(topic) && level >= from && level <= to)
    .sort((one, other) => turnOf(one) - turnOf(other))
  album.packs.push({
    id: album.id * 100 + album.packs.length + 1,
    title,
    description,
    picture,
    scene,
    difficultyLevels: difficultyLevelsOf(chosen),
    wordIds: chosen.map(({ id }) => id),
  })
}
