import { expect, test, vi } from 'vitest'

const device = vi.hoisted(() => ({ open: () => {}, holders: 0, answers: new Map<string, () => void>() }))
vi.mock('@/platform/microphone', () => ({
  microphone: {
    async listen() {
      await new Promise<void>(resolve => {
        device.open = resolve
      })
      device.holders++
      let held = true
      return () => {
        if (held) device.holders--
        held = false
      }
    },
  },
}))
vi.mock('./engineFiles', () => ({ readEngineFiles: async () => ({}) }))
vi.mock('@/platform/WorkerCalls', () => ({
  WorkerCalls: class {
    ask(name: string) {
      const ended = { speech: { score: 0, words: [] }, recording: new Blob() }
      return name === 'prepare'
        ? new Promise<void>(ready => device.answers.set(name, ready))
        : Promise.resolve(name === 'finish' ? ended : undefined)
    }
  },
}))

import { OwnSpeechEngine } from './OwnSpeechEngine'

test('a child that leaves before the microphone is open isn’t listened to afterwards', async () => {
  const engine = new OwnSpeechEngine()
  const setting = JSON.stringify({ recordFilePath: '/recordings', request: { refText: 'hello' } })
  const begun = engine.invoke('STKouyu.Start', { setting })
  const ended = engine.invoke('STKouyu.Stop', {})
  device.open()
  await begun
  device.answers.get('prepare')?.()
  await ended
  expect(device.holders).toBe(0)
})
