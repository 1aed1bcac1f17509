/*
 * Checks how many texts land in each row, and that joining the rows gives back all texts in their
 * order.
 */
import { expect, test } from 'vitest'
import { splitIntoRows } from './splitIntoRows'

const long = 'Unit 1 Hello, Miss Green, and welcome'

// Ten and ten characters share a row, but a third ten would make 30, past the limit of 28. No
// texts still give one empty row.
test.each([
  [['0123456789', '0123456789', '0123456789'], undefined, [2, 1]],
  [['a', 'b', 'c', 'd', 'e'], undefined, [4, 1]],
  [['a', 'b', 'c', 'd', 'e'], 3, [3, 2]],
  [[long, 'a'], undefined, [1, 1]],
  [['a', long, long], undefined, [1, 1, 1]],
  [[], undefined, [0]],
])('%j, %s in a row: %j', (texts, perRow, lengths) => {
  const rows = splitIntoRows(texts, perRow)
  expect(rows.map(row => row.length)).toEqual(lengths)
  expect(rows.flat()).toEqual(texts)
})
