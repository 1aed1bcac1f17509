/** A pattern for whole words: "he" isn't in "the", and "ice cream" comes before "ice". */
export function wholeWords(words: readonly string[]): RegExp {
  const longestFirst = words.toSorted((one, other) => other.length - one.length)
  const escaped = longestFirst.map(word => word.replaceAll(/[.*+?^${}()|[\]\\]/g, '\\$&'))
  return new RegExp(`\\b(?:${escaped.join('|')})\\b`, 'gi')
}
