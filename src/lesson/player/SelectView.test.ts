import { expect, test } from 'vitest'
import { SelectView } from './SelectView'

test('a choice that was written twice is there once, and right', () => {
  const { options } = new SelectView({ type: 'select', options: ['cat', 'dog', 'cat', 'cow'] }, 'left')
  expect(options.map(({ index }) => index).sort()).toEqual([0, 1, 3])
})
