/**
 * Where the caret belongs after a text was corrected while somebody wrote in the middle of it: behind the same
 * characters as before. The corrected text may have other gaps and capitals, and fewer characters.
 */
export function caretIn(ordered: string, typed: string, caret: number): number {
  if (caret === typed.length) return ordered.length
  const text = ordered.toLowerCase()
  let position = 0
  for (const character of typed.slice(0, caret).toLowerCase().replaceAll(' ', ''))
    position = text.indexOf(character, position) + 1 || position
  return position
}
