/*
 * Checks that from page 1 only ways beyond 5 turn, by one page.
 */
import { expect, test } from 'vitest'
import { pageAfterDrag } from './pageAfterDrag'

test('a short way turns the page, a stray finger does not', () => {
  expect([4, 6, -200, 0].map(way => pageAfterDrag(1, way, 5))).toEqual([1, 2, 0, 1])
})
