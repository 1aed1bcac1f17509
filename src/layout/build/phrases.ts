/**
 * The pieces of a text that stay whole: Chinese may break anywhere, even within a word. Where there is room, a new line
 * begins with a phrase or a title. `room` is how many characters a line holds.
 */
export function phrasesOf(text: string, lines: number, room: number): string[] {
  const phrases = text.split(/(?<=[，。！？；：])|(?=《)/)
  return !text.includes('\n') && linesFor(phrases, room) <= lines ? phrases : [text]
}

let chinese: Intl.Segmenter | undefined

/** The words of a text, so that a line ends at least with a whole word where whole phrases don't fit. */
export function wordsOf(text: string): string[] {
  chinese ??= new Intl.Segmenter('zh', { granularity: 'word' })
  return Array.from(chinese.segment(text), ({ segment }) => segment)
}

/** How many lines a text takes, by what its letters measure; endless where a word is longer than any line. */
export function linesTaken(text: string, room: number, widthOf: (text: string) => number): number {
  const isLonger = (words: string) => widthOf(words.trimEnd()) > room
  let lines = 1
  let line = ''
  for (const word of withPunctuation(wordsOf(text))) {
    if (isLonger(word)) return Number.POSITIVE_INFINITY
    if (isLonger(line + word)) {
      lines++
      line = ''
    }
    line += word
  }
  return lines
}

/** Joins punctuation to the piece before it, so that no line begins with a blank or a comma. */
function withPunctuation(pieces: readonly string[]): string[] {
  const words = ['']
  for (const piece of pieces) {
    if (/^[\p{L}\p{N}]/u.test(piece)) words.push(piece)
    else words[words.length - 1] += piece
  }
  return words
}

/** Joins short phrases that fit into one line. */
function linesFor(phrases: readonly string[], room: number): number {
  let lines = 1
  let filled = 0
  for (const phrase of phrases) {
    const width = [...phrase].reduce((sum, letter) => sum + (letter < '\u2e80' ? 0.6 : 1), 0)
    if (width > room) return Number.POSITIVE_INFINITY
    if (filled + width > room) {
      lines++
      filled = 0
    }
    filled += width
  }
  return lines
}
