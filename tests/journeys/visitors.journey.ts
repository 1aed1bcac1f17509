/*
 * Plays what comes to the child on the home page unasked: posters of campaigns, a broadcast and a
 * piece of the puzzle. Both journeys prepare the state of a new phone through `backstage`, let
 * days pass for it, and open the app again to see what appears. That state builds up from step to
 * step, so each expectation depends on the days and visits before it.
 */
import assert from 'node:assert/strict'
import { backstage, type Journey, node, onPage, openAs, tap } from './journey'

const home = '/basiclevels_stage'
/**
 * With this `showType` a poster shown today is still missing after six days and back after eight;
 * with 3 it comes at every opening.
 */
const weekly = 1
const always = 3
const poster = (words: string, showType: number, picture = 'week') => ({
  position: 7,
  event: words,
  btnText: words,
  showType,
  topUpImg: `posters/${picture}.svg`,
})

export const journeys: Journey[] = [
  {
    name: 'home: posters come one after the other while the page rests, and a weekly one stays away for a week',
    hasVisitors: true,
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, home, 'mid')
      // The poster without a picture is first in the list but never expected: if it were shown,
      // the wait for the next one would fail.
      const campaigns = [poster('没有图', weekly, 'none'), poster('每周', weekly), poster('每次', always)]
      await backstage(address, 'campaigns', { phone, campaigns })
      const popup = page.locator('.popup[data-state="open"]')
      // Expected words must stand in the order in which their posters come. Each one is closed
      // before the next is awaited, and a poster after the last expected one stays open.
      const openAgain = async (days: number, ...expected: string[]) => {
        await backstage(address, 'days', { phone, days })
        // Going to an address that differs only after the # would not load the page again, so an
        // empty page comes in between.
        await page.goto('about:blank')
        await page.goto(`${address}?as=${phone}#${home}`)
        for (const words of expected) {
          await popup.getByText(words).waitFor()
          await popup.locator('[data-node="btn_tcgb"]').click()
          await popup.waitFor({ state: 'detached' })
        }
      }
      await openAgain(0, '每周', '每次')
      await openAgain(6, '每次')
      // Six and two days make eight since the weekly poster was last seen. The other one is not
      // closed here, as the next steps look for it.
      await openAgain(2, '每周')

      // Campaigns that haven't come yet wait until the child is back on the home page.
      await tap(node(page, 'frame_1171279094'))
      await onPage(page, '/Setting_stage')
      await tap(node(page, 'comp_btn_back'))
      await onPage(page, home)
      await popup.getByText('每次').waitFor()

      // A broadcast is shown on the page itself, and can be closed.
      await backstage(address, 'live', { phone, isOnAir: true })
      await openAgain(0, '每次')
      await tap(page.locator('.live-entry [data-node="close"]'))
      await page.locator('.live-entry').waitFor({ state: 'detached' })

      // A campaign on another server opens in the browser, which hears nothing of the child.
      const linkUrl = 'https://elsewhere.example/campaign?id=7'
      // The route belongs to the context, as the campaign opens in a new page that a route of this
      // page would not cover.
      await page.context().route(linkUrl, route => route.fulfill({ body: '' }))
      await backstage(address, 'campaigns', { phone, campaigns: [{ ...poster('别处', always), linkUrl }] })
      await openAgain(0)
      await tap(popup.getByText('别处'))
      // The wait begins before the tap, or the new page could open unnoticed.
      const opened = page.context().waitForEvent('page')
      await tap(popup.getByText('确认'))
      // The address must match exactly, so anything added to it about the child would fail here.
      await (await opened).waitForURL(linkUrl)
      await onPage(page, home)
    },
  },
  {
    name: 'home: the seventh day of learning brings a piece of the puzzle, once',
    hasVisitors: true,
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, home)
      await backstage(address, 'campaigns', { phone, campaigns: [] })
      // Six rounds of learning and moving on leave the phone on its seventh day, with nothing
      // learned yet that day.
      for (let day = 1; day < 7; day++) {
        await backstage(address, 'learn', { phone })
        await backstage(address, 'days', { phone, days: 1 })
      }
      const comeBack = async () => {
        await page.goto('about:blank')
        await page.goto(`${address}?as=${phone}#${home}`)
      }
      // The home page has already asked for campaigns when the child goes and learns.
      const lastVisitor = page.waitForResponse(/onlineQyvMax/)
      await comeBack()
      await lastVisitor
      await tap(node(page, 'frame_1171279094'))
      await onPage(page, '/Setting_stage')
      await backstage(address, 'learn', { phone })
      // Before it is home again, the child has begun the next seven days.
      await backstage(address, 'days', { phone, days: 1 })
      await backstage(address, 'learn', { phone })
      await tap(node(page, 'comp_btn_back'))
      const popup = page.locator('.popup[data-state="open"]')
      await popup.getByText('新拼图！').waitFor()
      await popup.locator('[data-node="go"]').click()
      await onPage(page, '/continuousLearningDetails')
      await backstage(address, 'campaigns', { phone, campaigns: [poster('每次', always)] })
      await comeBack()
      await popup.waitFor()
      // The first popup is now the poster, so the piece has not come a second time.
      assert.equal(await popup.getByText('每次').count(), 1)
    },
  },
]
