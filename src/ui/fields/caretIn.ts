/**
 * Where the caret belongs in a text that was put in order while somebody wrote in the middle of it: behind what stood
 * before the caret. The text in order may have other gaps, capitals, and less in it.
 */
export function caretIn(ordered: string, typed: string, caret: number): number {
  if (caret === typed.length) return ordered.length
  const text = ordered.toLowerCase()
  let place = 0
  for (const character of typed.slice(0, caret).toLowerCase().replaceAll(' ', ''))
    place = text.indexOf(character, place) + 1 || place
  return place
}
