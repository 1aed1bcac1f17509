/** Hides all but the first and last letter of a phone number or a name. */
export function maskMiddleOfText(text: string): string {
  const letters = [...text]
  if (letters.length < 2) return text
  return `${letters[0]}${'*'.repeat(letters.length - 2)}${letters.at(-1)}`
}

/** The name without the number that tells recordings of one word apart: "apple~2" is "apple". */
export function stripTildeSuffix(name: unknown): string {
  return `${name ?? ''}`.replace(/~.+/g, '')
}

/** The picture of one star; those with "_in" and "_out" appended are its animations. */
export function starImageName(value: number): 'full_of_star' | 'half_star' | 'space' {
  if (value === 1) return 'full_of_star'
  return value === 0.5 ? 'half_star' : 'space'
}

/** How a line is written in the name of its sound: "Hello, Jim!" is "hello_jim". */
export function wordToFileStem(text: string): string {
  return text
    .replaceAll(/[^a-z0-9~']+/gi, ' ')
    .trim()
    .toLowerCase()
    .replaceAll(' ', '_')
}

/** What stands before the first such sign, and what behind it. Without the sign, all stands before it. */
export function cutAt(text: string, sign: string): [before: string, behind: string] {
  const index = text.indexOf(sign)
  return index < 0 ? [text, ''] : [text.slice(0, index), text.slice(index + sign.length)]
}

/** Cuts at every match of a global pattern; the matches stay as pieces. Those without a letter or digit are dropped. */
export function splitIntoWords(sentence: string, separator: RegExp): string[] {
  const pieces: string[] = []
  let from = 0
  for (const match of sentence.matchAll(separator)) {
    pieces.push(sentence.slice(from, match.index), match[0])
    from = match.index + match[0].length
  }
  return [...pieces, sentence.slice(from)].filter(piece => piece && !/^[\W_]+$/.test(piece))
}

/** Splits a text in two at the blank that is nearest to its middle; undefined where it has none. */
export function splitInTwo(text: string): [string, string] | undefined {
  const middle = text.length / 2
  let nearest: number | undefined
  for (const { index } of text.matchAll(/ /g)) {
    if (nearest === undefined || Math.abs(index - middle) < Math.abs(nearest - middle)) nearest = index
  }
  return nearest === undefined ? undefined : [text.slice(0, nearest), text.slice(nearest + 1)]
}

/** A share from 0 to 1 as percent, rounded down. 29 of 50 are 58, though 0.58 x 100 is a little less. */
export const wholePercent = (share: number): number => Math.floor(share * 100 + 1e-9)
export const percentOf = (share: number): string => `${wholePercent(share)}%`

/** A time in minutes and seconds: "01:05". */
export const formatMinutesSeconds = (seconds: number): string =>
  [seconds / 60, seconds % 60].map(part => `${Math.floor(part)}`.padStart(2, '0')).join(':')

/** A day such as "2026-05-04", in the time zone of the device. */
export function dayText(time: number): string {
  const date = new Date(time)
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => `${part}`.padStart(2, '0')).join('-')
}
