/*
 * Checks that started minutes don't count: five minutes and 59 seconds give N5.
 */
import { expect, test } from 'vitest'
import { serialOf } from './ReportPoster'

test('posters are numbered by the minute', () => {
  expect(serialOf(new Date(2024, 7, 1, 0, 5, 59).getTime())).toBe('N5')
})
