import { expect, test } from 'vitest'
import { pageAfterDrag } from './pageAfterDrag'

test('a short way turns the page, a stray finger does not', () => {
  expect([0.03, 0.1, -0.2, 0].map(way => pageAfterDrag(1, way))).toEqual([1, 2, 0, 1])
})
