/** More characters would be too wide for one row. */
const charactersInRow = 28

/** Groups texts into rows that hold at most `perRow` of them, and no more than fit beside each other. */
export function splitIntoRows(texts: readonly string[], perRow = 4): string[][] {
  const rows: string[][] = [[]]
  let characters = 0
  for (const text of texts) {
    const row = rows.at(-1)
    // A text that is too long for any row has one of its own.
    if (row?.length && (characters + text.length >= charactersInRow || row.length >= perRow)) {
      rows.push([text])
      characters = text.length
    } else {
      row?.push(text)
      characters += text.length
    }
  }
  return rows
}

/** Few rows stand wide apart, in design pixels. */
export function gapBetweenRows(rows: number): number {
  return [0, 0, 150, 115][rows] ?? 80
}
