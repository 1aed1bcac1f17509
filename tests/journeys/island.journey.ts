import assert from 'node:assert/strict'
import { backstage, type Journey, node, onPage, openAs, tap } from './journey'

export const journeys: Journey[] = [
  {
    name: 'island: who is five follows Moq from one lesson to the next, and finds it on the jetty tomorrow',
    async run({ page, address, newPhone }) {
      const phone = newPhone()
      const lesson = (id: number, state: string) => page.locator(`[data-lesson="${id}"][data-state="${state}"]`)
      await openAs(page, address, phone, '/kiv')

      // Moq explains the island, also to a child that has scrolled the first lesson out of sight.
      await lesson(1, 'current').waitFor()
      await page.mouse.move(500, 300)
      await page.mouse.wheel(3000, 0)
      const guide = page.locator('.popup[data-state="open"]')
      await guide.getByText('这里是学习功能区').waitFor()
      await guide.locator('[data-node="next"]').click()
      await guide.getByText('这里是神奇大冒险入口').waitFor()
      const light = await guide.locator('.light').boundingBox()
      const card = await lesson(1, 'current').boundingBox()
      assert.ok(light && card && light.x < card.x && light.x + light.width > card.x + card.width)
      await guide.locator('[data-node="next"]').click()
      await guide.waitFor({ state: 'detached' })
      await tap(lesson(2, 'closed'))
      await page.getByText('学完前面的大冒险后开启').waitFor()
      await tap(lesson(1, 'current'))
      await onPage(page, '/LessonContentPage')
      await guide.getByText('小朋友点我开始学习吧~').waitFor()
      await guide.locator('[data-node="next"]').click()
      await onPage(page, '/LessonPreviewTestPage')
      // The child has seen the explanation, so that it doesn't come again.
      await page.reload()
      await tap(lesson(1, 'current'))
      await onPage(page, '/LessonContentPage')
      await backstage(address, 'learn', { phone })
      await tap(node(page, 'btn_back'))
      await lesson(1, 'done').waitFor()
      await lesson(2, 'current').waitFor()

      // The child looks at another world, and goes back to its next lesson.
      await tap(node(page, 'islandlevel'))
      await tap(node(page, 'world_3'))
      await page.getByText('My School Bag').waitFor()
      await page.locator('.clouds').waitFor({ state: 'hidden' })
      await tap(page.getByLabel('回到当前课程'))
      await lesson(2, 'current').waitFor()

      // At the end of the path, the lessons stand as books, and each unit has a page of its own.
      await page.mouse.move(500, 300)
      await page.mouse.wheel(20_000, 0)
      await tap(node(page, 'bookcase'))
      await tap(node(page, 'plate'))
      await page.getByText('Words to know').first().waitFor()
      // The child has won cards, and a red dot says so until it has looked at them.
      const cards = page.getByRole('button', { name: '单词卡' })
      await cards.locator('img').nth(1).waitFor()
      await tap(cards)
      await node(page, 'challenge').waitFor()
      await tap(page.locator('[data-node="btn_back"]').last())
      await cards.locator('img').nth(1).waitFor({ state: 'detached' })

      await page.goto(address)
      await onPage(page, '/basiclevels_stage')
      await tap(node(page, 'frame_1171279447'))
      await onPage(page, '/kiv')
      await lesson(2, 'current').waitFor()

      // A child that has finished the island's lessons is led on to the next home.
      await backstage(address, 'learn', { phone, cards: 29 })
      await page.goto(address)
      await onPage(page, '/basiclevels_stage')
      await tap(node(page, 'frame_1171279447'))
      await tap(node(page, 'next'))
      await page.locator('[data-page="/kiv"]').waitFor({ state: 'detached' })
      await onPage(page, '/basiclevels_stage')
    },
  },
]
