import { expect, test, vi } from 'vitest'
import { StoryAudioHandler } from './StoryAudioHandler'

vi.mock('@/platform/mediaControls', () => ({ mediaControls: { onButton() {}, show() {}, tell() {} } }))

let online = false

/** An audio element that plays what can be had, and fails at once for all else. */
class FakeAudio extends EventTarget {
  error: object | null = null
  paused = true
  private source = ''

  get src(): string {
    return this.source
  }
  set src(source: string) {
    this.source = source
    this.error = null
    queueMicrotask(() => {
      this.error = online ? null : {}
      this.dispatchEvent(new Event(online ? 'playing' : 'error'))
    })
  }
  async play(): Promise<void> {
    this.paused = false
    if (this.error) throw new Error('nothing to play')
  }
  pause(): void {
    this.paused = true
  }
}

test('where no song can be had the music rests, and goes on when the child tries again', async () => {
  vi.stubGlobal('Audio', FakeAudio)
  vi.stubGlobal('fetch', () => Promise.reject(new Error('no network')))
  const handler = new StoryAudioHandler()
  const settled = () => new Promise(setImmediate)
  await handler.playPlaylist(
    ['one', 'two'].map(id => ({ id, title: id, art: '' })),
    0,
  )
  await settled()
  expect(handler.playing).toBe(false)

  online = true
  await handler.play()
  await settled()
  expect(handler.playing).toBe(true)
  vi.unstubAllGlobals()
})
