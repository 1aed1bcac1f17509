import { expect, test } from 'vitest'
import { ScratchCoverage } from './ScratchCoverage'

test('a card is as bare as its rubbed part', () => {
  const card = new ScratchCoverage(400, 400)
  card.rub({ x: 200, y: 200 })
  expect(card.progress).toBeCloseTo((Math.PI * 30.5 ** 2) / 1600, 0)
  const once = card.progress
  card.rub({ x: 200, y: 200 })
  expect(card.progress).toBe(once)

  card.lift()
  // The device only reports the two ends of a quick stroke.
  card.rub({ x: 0, y: 100 })
  card.rub({ x: 400, y: 100 })
  expect(card.progress - once).toBeGreaterThan(14)

  for (let y = 0; y <= 400; y += 40) {
    card.lift()
    card.rub({ x: 0, y })
    card.rub({ x: 400, y })
  }
  expect(card.progress).toBe(100)
})
