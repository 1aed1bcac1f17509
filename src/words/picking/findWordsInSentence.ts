import type { LessonWord } from '@/core/script/lessonWords'

/** A piece of a sentence between two blanks, and the word or phrase to which it belongs. */
export interface SentencePart {
  text: string
  word?: LessonWord
}

/** A text as it is compared: "Hot-dog" is also "hot dog". */
const bare = (text: string) =>
  text
    .toLowerCase()
    .replaceAll('-', ' ')
    .replaceAll(/[^\p{L}\p{N}' ]/gu, '')

/** Finds the words of a sentence that can be learnt. A phrase comes before the words in it. */
export function findWordsInSentence(sentence: string, words: readonly LessonWord[]): SentencePart[] {
  const texts = sentence.split(' ').filter(text => text !== '')
  const parts: SentencePart[] = texts.map(text => ({ text }))
  const bareTexts = parts.map(({ text }) => bare(text))
  const sought = words.map(word => ({ word, text: bare(word.word), count: bare(word.word).split(' ').length }))
  sought.sort((one, other) => other.count - one.count)
  for (const { word, text, count } of sought) {
    for (const start of parts.keys()) {
      // "Hot-dog" is one part of a sentence, and "hot dog" two.
      for (let end = start + 1; end <= start + count; end++) {
        const phrase = parts.slice(start, end)
        if (bareTexts.slice(start, end).join(' ') !== text || phrase.some(part => part.word)) continue
        for (const part of phrase) part.word = word
      }
    }
  }
  return parts
}
