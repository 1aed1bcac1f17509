import { expect, test } from 'vitest'
import { AppState } from '@/core/startup/AppState'
import { putInUse } from './inUse'

test.each([
  [false, false, 'fox'],
  [true, false, 'bear'],
  [false, true, 'cat'],
])('of two quick choices, saved: %s and %s, the child keeps the %s', async (first, second, partner) => {
  AppState.instance.gameSettings = { rhythmPartner: { nameEn: 'fox' }, gemCount: 5 }
  const choose = (nameEn: string, ok: boolean) => putInUse({ rhythmPartner: { nameEn } }, async () => ({ ok }))
  await Promise.all([choose('bear', first), choose('cat', second)])
  expect(AppState.instance.gameSettings).toEqual({ rhythmPartner: { nameEn: partner }, gemCount: 5 })
})
