/*
 * Reads one line aloud with a made voice, three times: plainly, with the microphone pulled out,
 * and offline. Each reading has to light up the words, give a score and close the microphone
 * again. The recording is then uploaded, at once or, after the offline reading, when the network
 * is back.
 */
import assert from 'node:assert/strict'
import { type Journey, openAs } from './journey'
import { giveVoice, pullMicrophoneOut, say } from './voice'

const elements = '/elements'
const line = 'I can see a big elephant.'

export const journeys: Journey[] = [
  {
    name: 'speech: a line read aloud lights up, passes and is sent; without a network it is judged all the same, and sent later',
    async run({ page, address, newPhone }) {
      await giveVoice(page)
      await openAs(page, address, newPhone(), elements)
      const words = page.locator('.heard span')
      const score = page.locator('.heard output')
      const read = async ({ pulledOut = false } = {}) => {
        await page.getByRole('button', { name: line }).click()
        if (pulledOut) await pullMicrophoneOut(page)
        await say(page, 'elephant')
        await page.locator('.heard[data-listening="true"] span').first().waitFor()
        await score.waitFor()
        // One span for each word of `line`, which has six.
        assert.equal(await words.count(), 6)
        assert.equal(await page.evaluate(() => window.isMicrophoneOpen()), false)
        assert.ok(Number(await score.innerText()) >= 6)
      }

      await read()
      await read({ pulledOut: true })
      // Waiting starts before the click, or a quick answer could be missed.
      const stored = page.waitForResponse(/\/storage$/)
      await page.getByRole('button', { name: '上传' }).click()
      // Two dots: the first ends the sentence, the second begins the file's ending.
      assert.match((await (await stored).json()).key, /^qyv_voices\/\d+_I can see a big elephant\.\.mp3$/)

      await page.context().setOffline(true)
      await read()
      await page.getByRole('button', { name: '上传' }).click()
      await page.context().setOffline(false)
      // This is the upload that was asked for offline. Nobody presses the button again.
      const late = page.waitForResponse(/\/storage$/)
      await page.evaluate(() => window.moq?.go('/basiclevels_stage'))
      assert.equal((await late).status(), 200)
    },
  },
]
