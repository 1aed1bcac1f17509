/*
 * Follows children through books, songs and clips, and checks what the app remembers of them. What
 * is spoken is played into the page by `window.say`, and the marks on the words show how it was
 * understood. Things that pass quickly, such as a word lighting up or the answer to a recording,
 * are awaited by something set up before they can happen. Several journeys end by opening the same
 * content again, on another tablet or after a new start, to see that the result was kept.
 */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { type Journey, node, openAs, tap } from './journey'
import { giveVoice } from './voice'

/**
 * The name travels as encoded JSON, quotes included: `library` becomes `/mine_page?%22library%22`.
 */
const shelf = (name: string) => `/mine_page?${encodeURIComponent(JSON.stringify(name))}`
const library = shelf('library')
const voiceOf = (page: number) => `/resources/books/too-many-ducks/page-${page}-1.mp3`

/** Notes the first word that lights up, at the moment when it does: words light up shortly, and a busy machine skips some. */
const noteWords = (page: Page) =>
  page.evaluate(() =>
    new MutationObserver(changes => {
      // An observer is told of a change even if it has been undone since, so the value may no
      // longer be 'true' here. The body's title keeps the first word found, and later ones leave
      // it alone.
      for (const { target } of changes) {
        if (target instanceof HTMLElement && target.dataset.heard === 'true')
          document.body.title ||= `${target.textContent}`
      }
    }).observe(document.body, { subtree: true, attributeFilter: ['data-heard'] }),
  )

export const journeys: Journey[] = [
  {
    name: 'reading: a child hears a book, reads it aloud, and finds its own voice on another tablet',
    async run({ page, address, newPhone, otherTablet }) {
      const phone = newPhone()
      await giveVoice(page)
      await openAs(page, address, phone, library)
      // The observer lives in the loaded document, so it is set up after the page has opened and
      // before the book can light up a word.
      await noteWords(page)
      await tap(node(page, 'special'))
      await page.getByText('Too Many Ducks').click()
      await page.waitForFunction(() => document.body.title)
      await tap(node(page, 'read'))
      for (const [at, text] of ['My bath is ready.', 'One duck is in my bath. Hello, duck!'].entries()) {
        await page.locator('.microphone-turn').waitFor()
        const recording = page.waitForResponse(/\/storage$/)
        await page.evaluate(said => window.say(said), voiceOf(at + 1))
        await recording
        // The words stand in the paragraph without spaces between them, so the spaces are taken
        // out of the text to find it. The wait that follows is for the last word: 'My bath is
        // ready.' has four, so the mark with index 3 must appear, which means that four words are
        // marked.
        const words = page.locator('p', { hasText: text.replaceAll(' ', '') }).first()
        await words
          .locator('[data-mark="well"]')
          .nth(text.split(' ').length - 1)
          .waitFor()
        await tap(node(page, 'next'))
      }
      // Two pages were read aloud and seven are skipped, which makes the nine pages of this book.
      for (let left = 7; left > 0; left--) await tap(node(page, 'skip'))
      await page.locator('[data-read="well"]').nth(1).waitFor()
      await tap(node(page, 'close'))

      const other = await otherTablet()
      await other.goto(`${address}?as=${phone}#${library}`)
      await tap(node(other, 'special'))
      await other.getByText('Too Many Ducks').click()
      for (let left = 9; left > 0; left--) await tap(node(other, 'next'))
      // The button may be on a leaf that is still turning.
      await other
        .locator('.leaf')
        .evaluateAll(leaves =>
          Promise.allSettled(leaves.flatMap(leaf => leaf.getAnimations()).map(({ finished }) => finished)),
        )
      // An animation that is cancelled rejects its promise; `allSettled` above goes on all the
      // same, where `all` would fail the journey.
      await node(other, 'play_own').click()
      // Only pages with a recording are opened, and the second one comes after the first was heard.
      const open = other.locator('.leaf[data-turned="false"] .leaf-front').first()
      for (const page of ['1/9', '2/9']) await open.getByText(page).waitFor()
      await node(other, 'play_own').waitFor()
    },
  },
  {
    name: 'reading: the shelves stay where a book was taken out, and a level leads there as often as it is tapped',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), library, 'far')
      const shelves = page.locator('.library-shelves .scrolled')
      const scrollTop = () => shelves.evaluate(({ scrollTop }) => scrollTop)
      await tap(node(page, 'level_2'))
      const second = await scrollTop()
      // Back to the top, so that the position when the book is taken out differs from that of
      // level 2.
      await shelves.evaluate(list => list.scrollTo({ top: 0 }))
      await tap(page.locator('.library-book').first())
      // New names show that the shelves have been loaded again.
      await page.route('**/pictureBook/newPage*', async route => {
        const answer = await route.fetch()
        await route.fulfill({
          response: answer,
          body: (await answer.text()).replaceAll('"name":"', '"name":"Renewed '),
        })
      })
      await tap(node(page, 'close'))
      await page.locator('.library-book').filter({ hasText: 'Renewed' }).first().waitFor()
      assert.equal(await scrollTop(), 0)
      // Level 2 was the last level tapped, and the list has moved since: a second tap has to
      // scroll again.
      await tap(node(page, 'level_2'))
      assert.equal(await scrollTop(), second)
      // If level 2 lay at the very top, the two comparisons above would hold without any
      // scrolling.
      assert.ok(second > 0)
    },
  },
  {
    name: 'reading: on the train one rhyme follows the other, its lines can be read along, and what was heard to its end is ticked on the shelf',
    async run({ page, address, newPhone }) {
      await openAs(page, address, newPhone(), shelf('music'), 'mid')
      await tap(page.getByText('In My Bag'))
      const progress = page.getByRole('slider', { name: '进度' })
      // A value other than 0 shows that the song is under way before its keys are pressed.
      await page.locator('[role="slider"]:not([aria-valuenow="0"])').waitFor()
      await tap(node(page, 'loop_one'))
      const next = node(page, 'what').getByText('Good Morning, Farm!')
      // A song doesn't end while somebody goes on pressing the key, so that this stops at 100.
      while (!(await next.isVisible()) && (await progress.getAttribute('aria-valuenow')) !== '100')
        await progress.press('ArrowRight')
      await next.waitFor()
      const wagon = page.locator('[data-node="trainwagon"]', { hasText: 'Good Morning, Farm!' })
      await tap(wagon.locator('[data-node="img_boy"]').first())
      await page.locator('.story-lines [data-heard="true"]').waitFor()
      await tap(node(page, 'btn_back'))
      await tap(node(page, 'btn_back'))
      const record = page.locator('.drawn-row', { hasText: 'In My Bag' })
      await record.locator('[data-node="done"]').waitFor()
      // The train begins anew for whoever comes next.
      await tap(record)
      await node(page, 'loop_one').waitFor()
    },
  },
  {
    name: 'reading: on the stage of the television one child follows the other, and a heart thanks for good',
    async run({ page, address, newPhone }) {
      const television = '/kiv?{"initRoute":"/tvVideoList"}'
      const phone = newPhone()
      await openAs(page, address, phone, television, 'mid')
      await tap(node(page, 'show'))
      await tap(page.getByText('My cat'))
      // A drag of 200 pixels upwards, which brings the next child onto the stage.
      await page.mouse.move(552, 400)
      await page.mouse.down()
      await page.mouse.move(552, 200)
      await page.mouse.up()
      await page.getByText("Hi! I'm Leo.").waitFor()
      await tap(node(page, 'thank'))
      await node(page, 'liked').waitFor()
      await page.goto(`${address}?as=${phone}#${television}`)
      await tap(node(page, 'show'))
      // The heart was given after the drag, so it is looked for on this clip and not on 'My cat',
      // which was opened first.
      await tap(page.getByText('I can jump!'))
      await node(page, 'liked').waitFor()
    },
  },
]
