// The vocabulary: every word of the level files, then the words of more-words.txt.
import { readFileSync } from 'node:fs'
import { readLevels, readMoreWords, slug } from './read-levels.mjs'

/**
 * Sounds are looked up by a word's English spelling, so words spelt alike share one.
 */
const ipa = JSON.parse(readFileSync(new URL('ipa.json', import.meta.url), 'utf8'))

/**
 * A course's words don't get their level from the course, so the id of the enclosing level is
 * copied in.
 */
const fromCourses = readLevels().flatMap(level => level.courses.flatMap(course => course.words.map(word => ({ ...word, level: level.id }))))
export const words = [...fromCourses, ...readMoreWords()].map(word => {
  // A missing sound only warns: the word still stays in the list.
  if (!ipa[word.en]) console.warn(`ipa.json has no sound for "${word.en}"`)
  return {
    id: word.id,
    en: word.en,
    zh: word.zh,
    pos: word.pos,
    ipa: `/${ipa[word.en]}/`,
    level: word.level,
    topic: word.topic,
    example: { en: word.example, zh: word.exampleZh },
    picture: word.picture,
  }
})
