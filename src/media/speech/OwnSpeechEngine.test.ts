/*
 * Runs the real speech engine against a microphone and a worker that the tests drive by hand, to
 * check what it releases, stores and reports. A reading goes through Start, `device.open()`, the
 * answer to `prepare`, and Stop. Start has to come before `open`, because each `listen` puts its
 * own resolver there, and `begun` is awaited before `prepare` is answered, so that the engine has
 * got as far as asking. `device` is shared by the tests and keeps its values between them.
 */
import { expect, test, vi } from 'vitest'

const device = vi.hoisted(() => ({
  open: () => {},
  holders: 0,
  /** The number of samples that come at once. */
  heard: 512,
  isOn: true,
  answers: new Map<string, () => void>(),
}))
vi.mock('@/platform/microphone', () => ({
  microphone: {
    async listen({ hear }: { hear(samples: Float32Array, isOn: boolean): void }) {
      await new Promise<void>(resolve => {
        device.open = resolve
      })
      // The sound comes before the release function is returned, so the engine has to take samples
      // while its `letGo` is still unset.
      hear(new Float32Array(device.heard), device.isOn)
      device.holders++
      let held = true
      return () => {
        // A second release changes nothing, so `holders` can't fall below the number of open
        // microphones.
        if (held) device.holders--
        held = false
      }
    },
  },
}))
const engineFiles = vi.hoisted(() => ({ readEngineFiles: vi.fn(async () => ({})) }))
vi.mock('./engineFiles', () => engineFiles)
vi.mock('@/platform/WorkerCalls', () => ({
  WorkerCalls: class {
    ask(name: string) {
      const ended = { speech: { score: 0, words: [] }, recording: new Blob() }
      // Loading stays pending until a test calls the kept resolver. `begin` and `hear` give
      // undefined, so no interim reports come.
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
  // Stop finds no `letGo` yet and only marks the reading as over; `start` releases the microphone
  // once it opens, and `holders` goes from 0 to 1 and back.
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
  // The reading took the child's id at Start, and it is compared again only after `finish`, just
  // before storing.
  UserAccount.instance.forget()
  await engine.invoke('STKouyu.Stop', {})
  expect(written).not.toHaveBeenCalled()
})

test('a clock that was set back takes no recording from the child', async () => {
  const day = 24 * 3600 * 1000
  // Fills the folder with as many recordings as are kept, all named a day ahead of the clock.
  const there = new Set(Array.from({ length: 8 }, (_, index) => `${Date.now() + day + index}.mp3`))
  vi.spyOn(files, 'namesIn').mockImplementation(async () => new Set(there))
  vi.spyOn(files, 'write').mockImplementation(async path => void there.add(path.replace('/recordings/', '')))
  vi.spyOn(files, 'remove').mockImplementation(async path => void there.delete(path.replace('/recordings/', '')))
  const engine = new OwnSpeechEngine()
  const begun = engine.invoke('STKouyu.Start', { setting })
  device.open()
  await begun
  device.answers.get('prepare')?.()
  await engine.invoke('STKouyu.Stop', {})
  const path = `${await engine.invoke('STKouyu.GetLastRecordPath', {})}`
  // With names N to N+7 the new recording becomes N+8, and only N is removed. Asking for the path
  // first waits until both are done.
  expect(there.size).toBe(8)
  expect(there.has(path.replace('/recordings/', ''))).toBe(true)
})

test('a microphone that another app has taken gives nothing: that isn’t a child that keeps silent before one that is on', async () => {
  const calls: string[] = []
  const engine = new OwnSpeechEngine()
  engine.onCall(method => calls.push(method))
  // The first reading fails at Stop and sets `gaveNothing`. The second then passes 80,000 empty
  // samples and is refused while it still listens, so its Stop adds no report. In the third `isOn`
  // resets the count to 0, and it is scored.
  for (const microphone of [
    { heard: 512, isOn: false },
    { heard: 100_000, isOn: false },
    { heard: 100_000, isOn: true },
  ]) {
    Object.assign(device, microphone)
    const begun = engine.invoke('STKouyu.Start', { setting })
    device.open()
    await begun
    device.answers.get('prepare')?.()
    await engine.invoke('STKouyu.Stop', {})
  }
  expect(calls.filter(method => /Fail|Score/.test(method))).toEqual([
    'onStartRecordFail',
    'onStartRecordFail',
    'onScore',
  ])
})

test('only files that haven’t come are blamed on the network; the team hears of every other fault', async () => {
  const reported = vi.fn()
  vi.stubGlobal('reportError', reported)
  const failures: unknown[] = []
  const engine = new OwnSpeechEngine()
  engine.onCall((method, args) => {
    if (method === 'onInitEngineFailed') failures.push(args)
  })
  const fault = new Error('out of memory')
  for (const error of [new DOMException('no model', 'NetworkError'), fault]) {
    // Each rejection serves one call: a failed load is forgotten, so the second InitEngine reads
    // the files again.
    engineFiles.readEngineFiles.mockRejectedValueOnce(error)
    await engine.invoke('STKouyu.InitEngine', {})
  }
  // The inner quotes are there because `tell` turns a result into JSON; without a result it sends
  // an empty object.
  expect(failures).toEqual([{ result: '"network"' }, {}])
  expect(reported.mock.calls).toEqual([[fault]])
})
