import type { Page } from 'playwright-core'
import { enterAsGuest, hearAboutIslands, type Journey, node, onPage, tap } from './journey'
import { giveVoice } from './voice'

/** From here on only files of the app itself are answered. */
const loseNetwork = (page: Page) =>
  page.route(
    ({ pathname }) => !/^\/(assets|bundle)\//.test(pathname),
    route => route.abort('internetdisconnected'),
  )

/** Taps the one thing that is lit while Moq has darkened the rest of the page. */
const tapWhatIsLit = (page: Page) => tap(page.locator('.popup[data-state="open"] .light[data-calls="true"]'))

export const journeys: Journey[] = [
  {
    name: 'trial: Moq leads a guest to a lesson, whose story is played without a network',
    async run({ page, address }) {
      await giveVoice(page)
      await enterAsGuest(page, address)
      await hearAboutIslands(page)
      await tap(node(page, 'kyqmd'))
      await onPage(page, '/kiv')
      const guide = page.locator('.popup[data-state="open"]')
      for (const place of ['这里是学习功能区', '这里是神奇大冒险入口']) {
        await guide.getByText(place).waitFor()
        await guide.locator('[data-node="next"]').click()
      }
      await guide.waitFor({ state: 'detached' })
      await page.mouse.move(500, 300)
      await page.mouse.wheel(20_000, 0)
      await tap(node(page, 'bookcase'))

      // Moq explains a book, and the way to more of them.
      for (const thing of ['book_1', 'following']) {
        // The button only works once Moq's text is there, so that no tap for something else closes it.
        await page.locator(`.lit[data-shows="${thing}"] [data-node="said"]`).waitFor()
        await tap(page.locator('.lit [data-node="understood"]'))
      }
      await page.locator('.lit .light[data-calls="true"]').waitFor()
      await loseNetwork(page)
      await tapWhatIsLit(page)
      await onPage(page, '/preLogin')
      await tapWhatIsLit(page)

      await tap(page.getByText('冒险故事'))
      await page.getByText('Meet the animals!').last().waitFor()
      await tap(node(page, 'comp_btn_开始学习'))
      await tap(page.locator('.select .answer').first())
      await page.goBack()
      await page.getByText('确定退出').click()
      await page.getByText('冒险故事').waitFor()
      await page.goBack()
      await page.getByText('再逛逛').click()
      await tap(page.locator('[data-page="/preLogin"] [data-node="song"]'))
      await page.locator('video').waitFor()
    },
  },
]
