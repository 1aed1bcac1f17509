// Word albums and their packs. A pack in packs.txt names topics and levels and gets every word that fits.
import { readFileSync } from 'node:fs'
import { words } from './words.mjs'

const range = text => { const [from, to = from] = text.split('-').map(Number); return { from, to } }
const difficulty = ({ level }) => (level <= 11 ? 'A1' : level <= 18 ? 'A2' : 'B1')

/**
 * How many of the words are on each level from "A1" to "C2". @param {{ level: number }[]} words @returns
 * {Record<string, number>}
 */
export function difficultyLevelsOf(words) {
  const counts = {}
  for (const word of words) counts[difficulty(word)] = (counts[difficulty(word)] ?? 0) + 1
  return counts
}

const numbers = `one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen
  nineteen twenty thirty forty fifty sixty seventy eighty ninety hundred thousand`.split(/\s+/)
/** A word's place in the order: numbers are learnt as one counts, all other words in the order of their courses. */
const turn = ({ en }) => (numbers.includes(en) ? numbers.indexOf(en) : numbers.length)

export const albums = []
for (const line of readFileSync(new URL('packs.txt', import.meta.url), 'utf8').split('\n').filter(Boolean)) {
  const fields = line.slice(2).split('|').map(text => text.trim())
  if (line.startsWith('# ')) {
    const [title, description, abilities, grades, picture, scene] = fields
    albums.push({ id: albums.length + 1, title, description, abilities: abilities.split('／'), grades: range(grades), picture, scene, packs: [] })
    continue
  }
  const album = albums.at(-1)
  const [title, description, picture, topics, levels, scene] = fields
  const { from, to } = range(levels)
  const chosen = words.filter(word => topics.split(', ').includes(word.topic) && word.level >= from && word.level <= to).sort((one, other) => turn(one) - turn(other))
  album.packs.push({ id: album.id * 100 + album.packs.length + 1, title, description, picture, scene, difficultyLevels: difficultyLevelsOf(chosen), wordIds: chosen.map(word => word.id) })
}
