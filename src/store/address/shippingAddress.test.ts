/*
 * Tests how a stored address is split at the "|" into region and street, and that a street of
 * blanks leaves the address incomplete.
 */
import { expect, test } from 'vitest'
import { isComplete, shippingAddressOf } from './shippingAddress'

test.each([
  [{ receiverAddress: '浙江杭州|一号' }, '浙江杭州', '一号'],
  [{ receiverAddress: '浙江杭州' }, '浙江杭州', ''],
  [undefined, '', ''],
])('an address %o has a region and a street', (extra, region, street) => {
  expect(shippingAddressOf(extra)).toMatchObject({ region, street })
})

test('blanks complete no address', () => {
  expect(isComplete({ receiver: 'a', phone: '1', region: 'b', street: ' ' })).toBe(false)
})
