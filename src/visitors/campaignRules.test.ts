/*
 * Checks which campaigns are shown, when one may come again and which links lead to the chat. The
 * first test sends raw entries through the same schema helpers before openCampaigns filters and
 * maps them.
 */
import { parse } from 'valibot'
import { expect, test } from 'vitest'
import { listOf } from '@/core/net/listOf'
import { addressOnHost } from '@/core/startup/serverConfig'
import { isDue, leadsToChat, openCampaigns } from './campaignRules'
import { campaign } from './visitorsApi'

const at = (given: object) => ({ position: 7, topUpImg: 'a.webp', ...given })

test('campaigns of the home pages show until they close, and a broken one costs only itself', () => {
  // At time 1000 the first entry stays because its endDate of 2000 goes before its expireDate of
  // 1; the second ended at 999. The last has no date and so counts as open, and its null event is
  // replaced by the picture's name as it was given.
  const open = openCampaigns(
    parse(listOf(campaign), [
      at({ showType: '2', endDate: 2000, expireDate: 1, event: 'SUMMER', btnText: '去看看' }),
      at({ expireDate: 999 }),
      at({ endDate: 'tomorrow' }),
      at({ topUpImg: null }),
      { topUpImg: 'elsewhere.webp', position: 3 },
      'nonsense',
      at({ topUpImg: 'b.webp', linkUrl: 'https://example.test', event: null }),
    ]),
    1000,
  )
  expect(open).toEqual([
    { picture: addressOnHost('a.webp'), link: '', kind: 2, event: 'SUMMER', button: '去看看' },
    { picture: addressOnHost('b.webp'), link: 'https://example.test', kind: 0, event: 'b.webp', button: '确定' },
  ])
})

const day = 86_400_000

// The pause must be exceeded, not just reached: exactly seven days isn't enough for kind 1. NaN
// has no entry among the pauses and gets the usual day.
test.each([
  ['a weekly one', 1, 7 * day, false],
  ['a weekly one, a moment later', 4, 7 * day + 1, true],
  ['one for each visit', 3, 1, true],
  ['any other', 2, day, false],
  ['one of a kind that nobody knows', Number.NaN, day + 1, true],
])('%s comes again when its time has passed', (_, kind, passed, due) => {
  expect(isDue(kind, 1000, 1000 + passed)).toBe(due)
})

test.each([
  ['https://help.test/kf/1?scene=2', 'https://help.test/kf', true],
  ['https://help.test.elsewhere.test/kf', 'https://help.test/kf', false],
  ['https://help.test/kf', '', false],
])('%s with the service at "%s" leads to the chat: %s', (link, service, leads) => {
  expect(leadsToChat(link, service)).toBe(leads)
})
