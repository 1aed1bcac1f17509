/** Words, each with all forms that it can have in a text: "go" is also "went". */
type WordForms = Readonly<Record<string, readonly string[]>>

/**
 * What a question is about: the new word that stands in its texts, in whatever form; else the lesson's key sentence.
 */
export function findTestPoint(
  texts: readonly (string | undefined)[],
  newWords: readonly string[],
  forms: WordForms,
  sentence?: string,
): string | undefined {
  const stands = (word: string) => texts.some(text => text?.toLowerCase().includes(word.toLowerCase()))
  for (const word of newWords) {
    const found = [word, ...(forms[word] ?? [])].find(stands)
    if (found) return found
  }
  return sentence
}
