/*
 * Checks by measuring the sound itself whether the music plays. The injected `meter` wraps
 * `connect`, so that whatever goes to the speakers also goes through an analyser, and `isHeard`
 * polls those for a sample above 0.001. The journey presses the buttons of one page and waits for
 * sound or silence after each.
 */
import type { Page } from 'playwright-core'
import { type Journey, onPage } from './journey'

const elements = '/elements'

/** Sends everything that the page plays through a meter too. */
const meter = `
  const meters = []
  const connect = AudioNode.prototype.connect
  AudioNode.prototype.connect = function (to, ...rest) {
    if (to === this.context.destination) {
      const meter = this.context.createAnalyser()
      meters.push(meter)
      connect.call(this, meter)
    }
    return connect.call(this, to, ...rest)
  }
  const samples = new Float32Array(2048)
  window.isHeard = () => meters.some(meter => {
    meter.getFloatTimeDomainData(samples)
    return samples.some(sample => Math.abs(sample) > 0.001)
  })`

async function isHeard(page: Page, expected: boolean): Promise<void> {
  await page.waitForFunction(`isHeard() === ${expected}`, undefined, { polling: 50 })
}

/**
 * Exact, as 音乐 is also part of 关闭音乐 and 打开音乐.
 */
const press = (page: Page, label: string) => page.getByRole('button', { name: label, exact: true }).click()

export const journeys: Journey[] = [
  {
    name: 'sound: music loops under the taps, pauses, comes back, and stays off after a restart',
    async run({ page, address }) {
      // Has to come before the page loads, to wrap `connect` before the app uses it. It runs again
      // at the reload below.
      await page.addInitScript(meter)
      await page.goto(`${address}#${elements}`)
      await onPage(page, elements)
      await press(page, '音乐')
      await isHeard(page, true)
      await press(page, '暂停')
      await isHeard(page, false)
      await press(page, '继续')
      await isHeard(page, true)
      await press(page, '关闭音乐')
      await isHeard(page, false)

      await page.reload()
      await onPage(page, elements)
      await press(page, '音乐')
      // The music was started, but the switch was turned off before the reload and has to be
      // remembered.
      await isHeard(page, false)
      await press(page, '打开音乐')
      await isHeard(page, true)
    },
  },
]
