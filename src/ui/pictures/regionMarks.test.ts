import { expect, test } from 'vitest'
import { markBox } from './regionMarks'

const photo = { width: 4000, height: 3000 }
const shownSize = { width: 1000, height: 1500 }
const mark = { width: 50, height: 100 }

test.each([
  ['a word', [400, 600, 1200, 600, 1200, 900, 400, 900], { left: 200, top: 300, width: 75, height: 150 }],
  ['one point', [400, 600], { left: 100, top: 300, width: 0, height: 0 }],
])('%s is ticked off', (_, numbers, box) => {
  const vertices = numbers.flatMap((x, index) => (index % 2 ? [] : [{ x, y: numbers[index + 1] ?? 0 }]))
  expect(markBox({ vertices }, photo, shownSize, mark)).toEqual(box)
})
