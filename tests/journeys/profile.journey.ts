/*
 * Changes a setting and a profile by taps on one tablet and checks where the change has to show.
 * The music is switched off on the first tablet, and a second one, opened for the same phone, must
 * show the switch off too. The first tablet then goes back home, from where a face is chosen and
 * the name replaced.
 */
import assert from 'node:assert/strict'
import { type Journey, node, onPage, openAs, tap } from './journey'

export const journeys: Journey[] = [
  {
    name: 'profile: with three taps from home the music is off, on every tablet; the name is changed where it stands',
    async run({ page, address, otherTablet, newPhone }) {
      const phone = newPhone()
      const home = '/basiclevels_stage'
      await openAs(page, address, phone, home, 'mid')
      await tap(node(page, 'frame_1171279094'))
      // Listening begins before the click so that the answer can't be missed, and the second
      // tablet opens only after it.
      const saved = page.waitForResponse(/saveSetting/)
      await page.getByRole('switch', { name: '背景音乐' }).click()
      await saved
      const other = await otherTablet()
      await other.goto(`${address}?as=${phone}#/user_setting`)
      await onPage(other, '/user_setting')
      // The app starts as for a child who has signed in before.
      await other.goto(address)
      await onPage(other, home)
      await tap(node(other, 'frame_1171279094'))
      assert.equal(await other.getByRole('switch', { name: '背景音乐' }).getAttribute('aria-checked'), 'false')

      await page.goBack()
      await onPage(page, home)
      await tap(node(page, 'frame_1171278386'))
      await onPage(page, '/user_stage')
      await tap(node(page, 'edit'))
      await tap(node(page, 'face_2'))
      await node(page, 'face_2_chosen').waitFor()
      await page.locator('.profile-edit [data-node="name"]').click()
      await onPage(page, '/nick_name')
      await page.getByLabel('英文名').fill('Ruby')
      await tap(node(page, 'next'))
      await page.locator('.profile-edit').getByText('Ruby').waitFor()
    },
  },
]
