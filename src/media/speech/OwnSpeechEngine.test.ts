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

import { UserAccount } from '@/core/user/UserAccount'
import { files } from '@/platform/files'
import { OwnSpeechEngine } from './OwnSpeechEngine'

const setting = JSON.stringify({ recordFilePath: '/recordings', request: { refText: 'hello' } })

test('a child that leaves before the microphone is open isn’t listened to afterwards', async () => {
  const engine = new OwnSpeechEngine()
  const begun = engine.invoke('STKouyu.Start', { setting })
  const ended = engine.invoke('STKouyu.Stop', {})
  device.open()
  await begun
  device.answers.get('prepare')?.()
  await ended
  expect(device.holders).toBe(0)
})

test('who signs out in the middle of a reading leaves no voice on the tablet', async () => {
  const written = vi.spyOn(files, 'write')
  UserAccount.instance.setInfo({ id: 1 })
  const engine = new OwnSpeechEngine()
  const begun = engine.invoke('STKouyu.Start', { setting })
  device.open()
  await begun
  device.answers.get('prepare')?.()
  UserAccount.instance.forget()
  await engine.invoke('STKouyu.Stop', {})
  expect(written).not.toHaveBeenCalled()
})
