import { expect, test } from 'vitest'
import { faults } from './check'

test('the curriculum is whole: every word, drawing, speaker and answer that it names is there', () => {
  expect(faults).toEqual([])
})
