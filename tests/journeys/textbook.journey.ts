/*
 * A child chooses a unit of its textbook and works on it: it listens to a text, opens the unit
 * offline, and dubs a talk. The first two journeys share `findKitchen`, which goes from the
 * islands through the choice of book to the page with the unit's steps. The third opens its unit
 * from a test page, and takes the lines to speak from the backend's own content, so that voice and
 * lesson agree.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { textbooks } from '../../backend/content'
import { hearAboutIslands, type Journey, node, onPage, openAs, tap } from './journey'
import { giveVoice, repeat } from './voice'

const card = (page: Page, name: string) => page.locator('.path-card', { hasText: name })

const dubbed = textbooks[0]!
/**
 * The first two lines of the first dialogue in the fifth unit. The journey below shortens the same
 * dialogue in the server's answer.
 */
const talk = dubbed.units[4]!.dialogues[0]!.lines.slice(0, 2)

/** Goes from the islands to a unit that the child chooses. */
async function findKitchen(page: Page): Promise<void> {
  await hearAboutIslands(page)
  await tap(node(page, 'jctpd'))
  await onPage(page, '/LearnStart_stage')
  // Taps wait until the clouds have gone from the page.
  await page.locator('.clouds').waitFor({ state: 'hidden' })
  await tap(page.getByText('选择课本'))
  // Some words stand on the page more than once, also hidden, so the last visible one is taken.
  // The order matters, as the choices build on each other up to the confirming 确定.
  for (const choice of ['三年级', '上册', '晨溪教育出版社', '彩虹桥英语', '确定'])
    await tap(page.getByText(choice, { exact: true }).filter({ visible: true }).last())
  await tap(page.getByText('Unit 4 In the Kitchen'))
  await tap(node(page, 'frame_1171278700'))
  await onPage(page, '/learns_stage')
}

export const journeys: Journey[] = [
  {
    name: 'textbook: a child finds its unit from the islands and listens to its text; its stars are there on every tablet',
    async run({ page, otherTablet, address, newPhone }) {
      const phone = newPhone()
      await openAs(page, address, phone, '/choose_page')
      await findKitchen(page)
      // The first step is the suggested one, but this child chooses another.
      assert.equal(await card(page, '单词学习').getAttribute('data-next'), 'true')
      await tap(card(page, '课文熏听').locator('[data-node="img_xt"]'))
      await onPage(page, '/teach_page')
      await tap(page.getByText('完成', { exact: true }))
      // Counted from 0, so this waits for the third star.
      await page.locator('.won-star').nth(2).waitFor()
      await tap(node(page, 'right_btn'))
      // Both locators must match the same element: the suggestion has moved on to the step after
      // the one just done.
      await card(page, '课文跟读').and(page.locator('[data-next="true"]')).waitFor()

      const other = await otherTablet()
      // The address names no page: the app has to find the chosen unit by itself from what the
      // server knows of this child.
      await other.goto(`${address}?as=${phone}`)
      await onPage(other, '/learns_stage')
      await card(other, '课文跟读').and(other.locator('[data-next="true"]')).waitFor()
    },
  },
  {
    name: 'textbook: the unit that was just chosen is there without a network, too',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/choose_page')
      await findKitchen(page)
      // The unit must have loaded before the network goes, as the rest relies on what is kept.
      await card(page, '课文熏听').waitFor()
      await page.locator('.clouds').waitFor({ state: 'hidden' })
      await page.context().setOffline(true)
      await tap(node(page, 'frame_1171279277'))
      await onPage(page, '/choose_page')
      await page.locator('.clouds').waitFor({ state: 'hidden' })
      await tap(node(page, 'jctpd'))
      // With a unit chosen, the same tap leads straight to its steps and no longer to the choice
      // of a book.
      await onPage(page, '/learns_stage')
      await card(page, '课文熏听').waitFor()
      // Another unit can't be loaded now: the child is told so, and no other page comes later by itself.
      await page.locator('.clouds').waitFor({ state: 'hidden' })
      await tap(node(page, 'frame_11712781400'))
      await tap(page.getByText('Unit 5 Hot and Cold Days'))
      await tap(node(page, 'frame_1171278700'))
      await page.getByText('网络异常').waitFor()
    },
  },
  {
    name: 'textbook: a child dubs a talk, and hears it again with its own voice',
    async run({ page, address, newPhone }) {
      await giveVoice(page)
      // Two lines of the dialogue are enough.
      await page.route('**/v1/book/getUnits*', async route => {
        const reply = await (await route.fetch()).json()
        const [dialogue] = reply.result[4].dialogues
        // Keeps three scripts for the two lines in `talk`, one more than the child speaks.
        dialogue.scripts = dialogue.scripts.slice(0, 1 + talk.length)
        await route.fulfill({ json: reply })
      })
      await openAs(page, address, newPhone(), '/coursesTest_page', 'mid')
      const act = (name: string) => page.getByRole('button', { name, exact: true }).click()
      // The last button shows its progress in its label. It is empty now and has to reach 100%
      // before the lesson is entered.
      for (const choice of ['对话', dubbed.id, 'Unit 5', '加载()']) await act(choice)
      await page.getByRole('button', { name: '加载(100%)' }).waitFor()
      await act('进入')
      const yourTurn = page.getByText('请语音输入为角色配音')
      // Before the child's very first line, Moq explains the microphone.
      await tap(page.getByText('下一步'))
      for (const { en } of talk) {
        await repeat(page, en)
        // The prompt must go before the next line is spoken, or the one for this line could be
        // taken for the next.
        await yourTurn.waitFor({ state: 'hidden' })
      }
      // Now the child isn't asked to speak again, and the result comes back after the replay.
      const again = page.getByText('语音回放')
      await tap(again)
      // The button has to vanish first. Otherwise it would still be visible below, and count as
      // the end of the replay at once.
      await again.waitFor({ state: 'hidden' })
      const asked = yourTurn.waitFor().then(() => 'asked')
      // Whichever comes first decides: a prompt to speak would give asked and fail the journey.
      assert.equal(await Promise.race([asked, again.waitFor().then(() => 'heard')]), 'heard')
      await tap(page.getByText('完成', { exact: true }))
      await onPage(page, '/coursesTest_page')
    },
  },
]
