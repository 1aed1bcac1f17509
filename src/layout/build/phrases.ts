/**
 * Chinese may break anywhere, even within a word. Where there is room, a new line begins with a phrase: the pieces that
 * stay whole. `room` is how many characters a line holds.
 */
export function phrasesOf(text: string, lines: number, room: number): string[] {
  const phrases = text.split(/(?<=[，。！？；：])/)
  return !text.includes('\n') && linesFor(phrases, room) <= lines ? phrases : [text]
}

let chinese: Intl.Segmenter | undefined

/** Where whole phrases don't fit, a line ends at least with a whole word. */
export function wordsOf(text: string): string[] {
  chinese ??= new Intl.Segmenter('zh', { granularity: 'word' })
  return Array.from(chinese.segment(text), ({ segment }) => segment)
}

/** Several short phrases share a line. */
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
