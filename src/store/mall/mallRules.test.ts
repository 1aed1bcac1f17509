/*
 * Pins down when a prize may be had and which reason is given first, and which parts of an address
 * must be filled in. Both rules are plain functions that return a message, or undefined where
 * nothing stands in the way.
 */
import { expect, test } from 'vitest'
import { missingIn, obstacle } from './mallRules'

// Exactly 600 coins are enough for a price of 600. With 0 coins and a prize already taken, the
// lack of coins is the reason given.
test.each([
  [{ score: 600 }, 600, undefined],
  [{ score: 600 }, 599, '团獭币不足，无法兑换'],
  [{ score: 600, isExchanged: true, isRepeatable: false }, 600, '已经兑换，无法重复兑换'],
  [{ score: 600, isExchanged: true, isRepeatable: false }, 0, '团獭币不足，无法兑换'],
  // Where it isn't known whether a prize can be had twice, it can.
  [{ score: 600, isExchanged: true, isRepeatable: undefined }, 600, undefined],
  [{ score: undefined }, 600, '暂时无法兑换'],
])('what may be had: %j with %i coins', (goods, coins, reason) => {
  expect(obstacle({ id: 1, ...goods }, coins)).toBe(reason)
})

test('where it goes must be known', () => {
  const address = { receiver: '李女士', phone: '13800138000', region: '浙江省杭州市西湖区', street: '文三路90号' }
  expect(missingIn(address)).toBeUndefined()
  expect(missingIn({ ...address, receiver: '' })).toBe('缺少兑换用户姓名，请编辑')
  expect(missingIn({ ...address, region: '' })).toBe('缺少兑换用户地址，请编辑')
  // A missing phone number gives the same message as a missing region; only the receiver has one
  // of its own.
  expect(missingIn({ ...address, phone: '' })).toBe('缺少兑换用户地址，请编辑')
})
