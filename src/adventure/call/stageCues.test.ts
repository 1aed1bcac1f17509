/*
 * Checks how a table of clip lengths turns into places in a film, with frames, unreadable lengths
 * and both kinds of line ending.
 */
import { expect, test } from 'vitest'
import { cueLengthMillis, parseCueTable, segmentOf } from './stageCues'

test.each([
  ['00:00:05:10', 5400],
  ['01:02:03:04', 3_723_160],
  ['5', 0],
  ['', 0],
  ['a:b:c:d', 0],
])('%j lasts %i ms', (length, milliseconds) => expect(cueLengthMillis(length)).toBe(milliseconds))

const rows = [
  '"video",,length',
  'hello.mp4,,00:00:02:01',
  '',
  ' tiger.big.png ,,"00:00:01:01"',
  'waiting,x,00:00:03:01',
  'odd,,5',
]

test.each(['\r\n', '\n'])('clips lie one after the other, whatever ends the lines: %j', lineEnd => {
  const clips = parseCueTable(rows.join(lineEnd))
  // The first three lengths lose one frame of 40 ms, so tiger ends at 2000 + 1000; waiting begins
  // 320 ms later, yet ends at 3000 + 3000.
  expect(['hello', 'tiger.mp4', 'waiting', 'odd', 'lion'].map(name => segmentOf(clips, name))).toEqual([
    { start: 0, end: 2000 },
    { start: 2000, end: 3000 },
    { start: 3320, end: 6000 },
    undefined,
    undefined,
  ])
})
