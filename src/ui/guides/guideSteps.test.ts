import { expect, test } from 'vitest'
import { UserAccount } from '@/core/user/UserAccount'
import { guideStep, passGuideStep } from './guideSteps'
import { stepAside } from './highlightRect'

test('a passed guide stays passed, for that child alone', () => {
  UserAccount.instance.setInfo({ id: 7 })
  passGuideStep('storeGuideStep')
  UserAccount.instance.setInfo({ id: 8 })
  expect(guideStep('storeGuideStep')).toBe(0)
  UserAccount.instance.setInfo({ id: 7 })
  expect([guideStep('storeGuideStep'), guideStep('levelSelectGuideStep')]).toEqual([1, 0])
})

test.each([
  ['beside it', { x: 0, y: 500, width: 200, height: 100 }, 0],
  ['over a button at the foot', { x: 300, y: 650, width: 200, height: 80 }, -50],
  ['over what fills the top', { x: 300, y: 0, width: 200, height: 620 }, 20],
])('words that would stand %s step aside', (_, target, way) => {
  expect(stepAside({ x: 250, y: 600, width: 300, height: 100 }, target, 768)).toBe(way)
})
