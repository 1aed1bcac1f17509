import type { LessonWord } from '@/core/script/lessonWords'

/** A piece of a sentence between two blanks, and the word or phrase to which it belongs. */
export interface SentencePart {
  text: string
  word?: LessonWord
}

const bare = (text: string) => text.toLowerCase().replaceAll(/[^\p{L}\p{N}' -]/gu, '')

/** Finds the words of a sentence that can be learnt. A phrase comes before the words in it. */
export function findWordsInSentence(sentence: string, words: readonly LessonWord[]): SentencePart[] {
  const parts: SentencePart[] = sentence.split(' ').flatMap(text => (text ? { text } : []))
  const written = parts.map(({ text }) => bare(text))
  const sought = words.map(word => ({ word, pieces: bare(word.word).split(' ') }))
  sought.sort((one, other) => other.pieces.length - one.pieces.length)
  for (const { word, pieces } of sought) {
    for (const start of parts.keys()) {
      const place = parts.slice(start, start + pieces.length)
      const stands = pieces.every((piece, offset) => written[start + offset] === piece)
      if (stands && place.every(part => !part.word)) for (const part of place) part.word = word
    }
  }
  return parts
}
