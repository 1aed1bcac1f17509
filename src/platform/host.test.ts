/*
 * Plays the Android shell for the page's platform modules. Each request reaches the stubbed
 * `prompt`, which records it in `calls` and answers later through `moqAnswer` or `moqFail`. The
 * stubs must stand before the dynamic imports, since `hostChannel` and `mediaControls` choose
 * their implementation while they load. At the end, the recorded names are compared with the cases
 * in the shell's Java source.
 */
import { readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'

/**
 * Answers by the name of the call; a name that isn't listed is answered with null.
 */
const answers: Record<string, unknown> = {
  getChannel: 'huawei',
  modes: [{ id: 3, width: 1920, height: 1200, refreshRate: 60 }],
  permission: 'denied',
  requestPermission: 'granted',
  savePicture: true,
  speak: true,
  canOpen: false,
  restart: true,
}
/**
 * Calls that fail instead; the set is read at each answer, so the test can add to it midway.
 */
const failing = new Set(['open'])
const calls: string[] = []
const shell = readFileSync('android/src/com/tovrin/english/brookmead/Host.java', 'utf8')

test('what a web view lacks is asked of the Android shell around it', async () => {
  vi.stubGlobal('prompt', (call: string, args: string) => {
    const [, id, name = ''] = call.split(' ')
    calls.push(`${name}${args}`)
    // The answer comes only after `prompt` has returned. The id is cut from text, so it is turned
    // back into a number.
    queueMicrotask(() =>
      failing.has(name) ? moqFail(Number(id), 'no shop') : moqAnswer(Number(id), answers[name] ?? null),
    )
    return ''
  })
  // `mediaControls` looks for `mediaSession` in this object while it loads, and finds none.
  vi.stubGlobal('navigator', {})
  vi.stubGlobal('document', { documentElement: { toggleAttribute() {} }, addEventListener() {} })
  await import('../../android/moqHost')
  const { appProcess } = await import('./app')
  const { deviceVoice } = await import('./deviceVoice')
  const { display, keepScreenAwake } = await import('./display')
  const { hostChannel } = await import('./hostChannel')
  const { mediaControls } = await import('./mediaControls')
  const { ownFiles } = await import('./ownFiles')
  const { permissions } = await import('./permissions')
  const { photoAlbum } = await import('./photoAlbum')

  expect(await hostChannel.getChannel()).toBe('huawei')
  expect(await display.modes()).toEqual(answers.modes)
  await display.setMode(3)
  await display.preferPortrait()
  display.immersive()
  expect(await permissions.status('camera')).toBe('denied')
  expect(await permissions.request('camera')).toBe('granted')
  permissions.openSettings?.()
  expect(await appProcess.canOpen('market://details')).toBe(false)
  await expect(appProcess.open('market://details')).rejects.toThrow('no shop')
  expect(await appProcess.restart()).toBe(true)
  // A newer package comes through the shops.
  expect(await ownFiles.check()).toBe('unavailable')

  const pressed = vi.fn()
  mediaControls.onButton(pressed)
  mediaControls.show({ title: 'Rain', art: '' })
  moqCall('mediaButton', { button: 'seekto', position: 12 })
  expect(pressed).toHaveBeenCalledWith('seekto', 12)
  // The whole list is compared in order, which also shows that `ownFiles.check` and `onButton`
  // asked the shell nothing.
  expect(calls).toEqual([
    'getChannel[]',
    'modes[]',
    'setMode[3]',
    'hold["portrait"]',
    'immersive[]',
    'permission["camera"]',
    'requestPermission["camera"]',
    'openSettings[]',
    'canOpen["market://details"]',
    'open["market://details"]',
    'restart[]',
    'showMedia[{"title":"Rain","art":""}]',
  ])

  vi.stubGlobal(
    'FileReader',
    class {
      /**
       * The picture's bytes come from here, not from the empty blob: the shell must get only what
       * follows the comma, `aGk=`.
       */
      result = 'data:image/png;base64,aGk='
      readAsDataURL() {}
      addEventListener = (_: string, done: () => void) => done()
    },
  )
  // The answers don't matter here; the calls are made so that their names are recorded for the
  // last comparison.
  await Promise.all([hostChannel.getIntentData(), hostChannel.deviceInfo?.(), display.activeMode(), appProcess.exit()])
  expect(await photoAlbum.save(new Blob([], { type: 'image/png' }), 'poster.png')).toBe(true)
  expect(calls.at(-1)).toBe('savePicture["poster.png","image/png","aGk="]')
  failing.add('savePicture')
  expect(await photoAlbum.save(new Blob(), 'poster.png')).toBe(false)
  const letSleep = keepScreenAwake()
  letSleep()
  expect(calls.slice(-2)).toEqual(['keepAwake[true]', 'keepAwake[false]'])
  expect(await deviceVoice.speak('你好')).toBe(true)
  deviceVoice.stop()
  mediaControls.start({})
  mediaControls.tell({ playing: true, position: 1, duration: 2 })
  const names = new Set(calls.map(call => call.replace(/\[.*/, '')))
  // This holds in both directions: a new `case` in the shell fails until the test calls it, and a
  // call without a `case` fails too. The set drops repeated calls, but a name with two cases in
  // the source would count twice.
  expect([...names].sort()).toEqual([...shell.matchAll(/case "(\w+)"/g)].map(([, name]) => name).sort())
})
