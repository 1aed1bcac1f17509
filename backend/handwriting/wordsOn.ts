/** A line as it was read, with its place on the photo. */
export interface Line {
  text: string
  x: number
  y: number
  width: number
  height: number
}

export interface ReadWord {
  word: string
  vertices: { x: number; y: number }[]
}

/** A number before a word, such as "3", "3." or "12)". Written by hand, its figures may look like letters: "Il.", "S.". */
const number = /^(?:\d+[.,、:)]*|[\dIl|!iSsOoZzBG]{1,2}[.、:)])$/
const numberBefore = /^\d+[.,、:)]*(?=\p{L})/u

/** Each word with the four corners of its place. */
export function wordsOn(lines: readonly Line[]): ReadWord[] {
  return inReadingOrder(lines).flatMap(line => {
    const letterWidth = line.width / Math.max(1, line.text.length)
    return [...line.text.matchAll(/\S+/g)].flatMap(({ 0: written, index }) => {
      const before = written.match(numberBefore)?.[0].length ?? 0
      const word = written.slice(before)
      if (number.test(word)) return []
      const left = line.x + (index + before) * letterWidth
      const right = left + word.length * letterWidth
      const foot = line.y + line.height
      const corners = [
        [left, line.y],
        [right, line.y],
        [right, foot],
        [left, foot],
      ]
      return { word, vertices: corners.map(([x = 0, y = 0]) => ({ x: Math.round(x), y: Math.round(y) })) }
    })
  })
}

/** Sorts lines from top to bottom, and those side by side from left to right, also where the paper lies a little askew. */
function inReadingOrder(lines: readonly Line[]): Line[] {
  const middle = ({ y, height }: Line) => y + height / 2
  const rows: Line[][] = []
  for (const line of [...lines].sort((one, other) => middle(one) - middle(other))) {
    const beside = rows.at(-1)
    const last = beside?.at(-1)
    if (beside && last && middle(line) - middle(last) < last.height / 2) beside.push(line)
    else rows.push([line])
  }
  return rows.flatMap(row => row.sort((one, other) => one.x - other.x))
}
