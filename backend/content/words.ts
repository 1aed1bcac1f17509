import type { Word } from '.'
import { moreWords, writtenLevels } from './readLevels'

/** The vocabulary: every word of the level files, then the words of more-words.txt. */
export const words: Word[] = [
  ...writtenLevels.flatMap(level => level.courses.flatMap(course => course.words)),
  ...moreWords,
]
