import { type Journey, node, openAs, tap } from './journey'
import { giveVoice } from './voice'

const library = `/mine_page?${encodeURIComponent('"library"')}`
const voiceOf = (page: number) => `/resources/books/too-many-ducks/page-${page}-1.mp3`

export const journeys: Journey[] = [
  {
    name: 'reading: a child hears a book, reads it aloud, and finds its own voice on another tablet',
    async run({ page, address, newPhone, otherTablet }) {
      const phone = newPhone()
      await giveVoice(page)
      await openAs(page, address, phone, library)
      await tap(node(page, 'special'))
      await page.getByText('Too Many Ducks').click()
      await page.waitForFunction(() => document.querySelector('[data-heard="true"]')?.textContent === 'bath')
      await tap(node(page, 'read'))
      for (const [at, text] of ['My bath is ready.', 'One duck is in my bath. Hello, duck!'].entries()) {
        await page.locator('.microphone-turn').waitFor()
        const recording = page.waitForResponse(/\/storage$/)
        await page.evaluate(said => window.say(said), voiceOf(at + 1))
        await recording
        const words = page.locator('p', { hasText: text.replaceAll(' ', '') }).first()
        await words
          .locator('[data-mark="well"]')
          .nth(text.split(' ').length - 1)
          .waitFor()
        await tap(node(page, 'next'))
      }
      for (let left = 7; left > 0; left--) await tap(node(page, 'skip'))
      await page.locator('[data-read="well"]').nth(1).waitFor()
      await tap(node(page, 'close'))

      const other = await otherTablet()
      await other.goto(`${address}?as=${phone}#${library}`)
      await tap(node(other, 'special'))
      await other.getByText('Too Many Ducks').click()
      for (let left = 9; left > 0; left--) await tap(node(other, 'next'))
      await tap(node(other, 'play_own'))
      // Only where the second page is open there is a third one behind it.
      await other.locator('.book-number', { hasText: '3/9' }).first().waitFor()
    },
  },
]
