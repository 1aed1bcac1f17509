import { expect, test } from 'vitest'
import { AssessView } from './AssessView'

test.each([
  ['Can I taste it? ... Wow!', ['Can ', 'I ', 'taste ', 'it? ... ', 'Wow!']],
  ['"A T-shirt?"', ['"A ', 'T-', 'shirt?"']],
  ['It’s a café.', ['It’s ', 'a ', 'café.']],
])('%s: each word shows how it was read, and none how its neighbour was', (text, pieces) => {
  const view = new AssessView(text, 'left')
  const last = pieces.length - 1
  const words = pieces.map((word, index) => ({ word, score: index === last ? 1 : 9 }))
  view.grade({ score: 8, passed: true, words, voicePath: '', result: '' })
  expect(view.parts.map(part => part.text)).toEqual(pieces)
  expect(view.parts.findIndex(({ mark }) => mark === 'badly')).toBe(last)
})
