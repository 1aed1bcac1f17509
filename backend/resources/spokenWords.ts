import { formsInTexts, type Word, words } from '../content'

/**
 * The words of the vocabulary that are said in these lines, in the form in which they are said: "apples" belongs to
 * "apple". Where two words look the same, one of the `taught` ones is meant.
 */
export function wordsSaidIn(lines: string[], taught: Word[] = []) {
  const text = ` ${lines
    .join(' ')
    .toLowerCase()
    .replaceAll(/[^a-z'-]+/g, ' ')} `
  const forms = formsInTexts(words, lines)
  const foundWords = new Map<string, { word_id: string; word: string; word_zh: string; image: string }>()
  for (const { id, en, zh } of [...taught, ...words]) {
    for (const word of [en, ...(forms[en] ?? [])]) {
      if (!foundWords.has(word) && text.includes(` ${word.toLowerCase()} `))
        foundWords.set(word, { word_id: id, word, word_zh: zh, image: id })
    }
  }
  return [...foundWords.values()]
}
