import { expect, test } from 'vitest'
import { UserAccount } from '@/core/user/UserAccount'
import { guideStep, passGuideStep } from './guideSteps'

test('a passed guide stays passed, for that child alone', () => {
  UserAccount.instance.setInfo({ id: 7 })
  passGuideStep('rhythmPartnerGuideStep')
  UserAccount.instance.setInfo({ id: 8 })
  expect(guideStep('rhythmPartnerGuideStep')).toBe(0)
  UserAccount.instance.setInfo({ id: 7 })
  expect([guideStep('rhythmPartnerGuideStep'), guideStep('levelSelectGuideStep')]).toEqual([1, 0])
})
