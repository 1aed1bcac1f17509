import { formsInTexts, type Word, words } from '../content'

/**
 * Every word of the vocabulary that is said there, in the form in which it is: "apples" is an "apple". Where two words look
 * the same, one of the `taught` ones is meant.
 */
export function wordsSaidIn(lines: string[], taught: Word[] = []) {
  const heard = ` ${lines
    .join(' ')
    .toLowerCase()
    .replaceAll(/[^a-z'-]+/g, ' ')} `
  const forms = formsInTexts(words, lines)
  const found = new Map<string, { word_id: string; word: string; word_zh: string; image: string }>()
  for (const { id, en, zh } of [...taught, ...words])
    for (const word of [en, ...(forms[en] ?? [])])
      if (!found.has(word) && heard.includes(` ${word.toLowerCase()} `))
        found.set(word, { word_id: id, word, word_zh: zh, image: id })
  return [...found.values()]
}
