/*
 * Checks on one mixed list which campaigns campaignEntries keeps at a given time, and which values
 * it fills in.
 */
import { expect, test } from 'vitest'
import { campaignEntries } from './campaigns'

test('campaigns of the home page show until they close', () => {
  const at = (given: object) => ({ position: 7, ...given })
  // At time 1000 the first entry stays, since its endDate 2000 outweighs its expireDate 1, while
  // expireDate 999 is over.
  const entries = campaignEntries(
    [
      at({ topUpImg: 'open.png', showType: 2, endDate: 2000, expireDate: 1 }),
      at({ topUpImg: 'over.png', expireDate: 999 }),
      at({ linkUrl: 'https://example.test' }),
      { position: 3 },
    ],
    1000,
    'host/',
  )
  expect(entries).toEqual([
    { image: 'host/open.png', link: undefined, kind: '2', event: undefined, button: '确定' },
    { image: 'host/', link: 'https://example.test', kind: '0', event: undefined, button: '确定' },
  ])
})
