import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { readHandwriting } from '../../backend/handwriting'
import { type Journey, node, onPage, openAs, paperBeforeCamera, tap } from './journey'

/** Brings a course onto the device, as developers do. */
async function loadCourse(page: Page, id: string): Promise<void> {
  await page.getByRole('textbox', { name: 'ID(必填)' }).fill(id)
  await page.getByRole('button', { name: '加载()' }).click()
  await page.getByRole('button', { name: '加载(100%)' }).waitFor()
}

export const journeys: Journey[] = [
  {
    name: 'lesson words: what was dictated is ticked on a photo of the paper, and the misspelt word is named',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/coursesTest_page', 'mid')
      const words = ['dog', 'restaurant', 'snake'].map(word => ({ word, wordZh: '词' }))
      await page.route('**/v1/word/wordBase', route => route.fulfill({ json: { status: 0, result: words } }))
      await loadCourse(page, '1.1')
      await page.getByRole('button', { name: '听写' }).click()
      // Before its first dictation the child is shown how it works.
      await tap(page.getByText('准备好了'))
      await onPage(page, '/teach_page')
      for (const index of words.keys()) {
        const line = page.locator('.writing-sheet [data-current="true"]', { hasText: `${index + 1}` })
        await line.waitFor()
        await tap(page.getByText('下一个'))
      }
      await page.getByText('拍照检查').click({ force: true })
      await onPage(page, '/camera_screen')
      await page.waitForFunction(() => document.querySelector('video')?.videoWidth)
      // The first photo takes long, as the program that reads it has to start, or even to be installed.
      await readHandwriting(await readFile(paperBeforeCamera))
      await tap(node(page, 'shutter'))
      await tap(node(page, 'use'))
      await page.locator('.ticked-photo canvas').waitFor()
      assert.equal(await node(page, 'correct_text').innerText(), '2')
      assert.equal(await node(page, 'rectangle').innerText(), 'snake')
      await tap(node(page, 'finish_btn'))
      await onPage(page, '/coursesTest_page')
    },
  },
  {
    name: 'lesson words: a child picks words out of a paused lesson, and finds them among its own',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), '/coursesTest_page', 'mid')
      await loadCourse(page, '3.1')
      // Once the second line begins, the first one stays in its bubble.
      let lines = 0
      const answered = page.waitForEvent(
        'console',
        message => message.text().includes('"type":"dialogue"') && ++lines === 2,
      )
      await page.getByRole('button', { name: '进入' }).click()
      await answered
      await tap(node(page, 'pause_btn'))
      // Any line will do: on a busy machine the talk has gone on.
      const word = page.locator('.said-line .word').first()
      const said = await word.innerText()
      // The faces of those who speak end above the lines.
      const board = await page.locator('.said-words').boundingBox()
      assert.ok(board && board.y > 0.58 * (page.viewportSize()?.height ?? 0))
      await tap(word)
      await tap(page.locator('.drum', { hasText: '1' }))
      assert.ok(said.toLowerCase().startsWith((await page.locator('.picked-words').innerText()).toLowerCase()))
      const kept = page.waitForResponse(/addSelfChoiceWords/)
      await tap(page.locator('[data-node="btn_back"]').last())
      assert.equal((await (await kept).json()).result, 'success')
      await page.evaluate(() => window.moq?.go('/word_pack'))
      await page.getByText('我选的单词').first().waitFor()
    },
  },
]
