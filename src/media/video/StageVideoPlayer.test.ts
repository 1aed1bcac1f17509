// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { StageStatusNotifier } from '@/core/events/StageStatusNotifier'
import { StageVideoPlayer } from './StageVideoPlayer'

const forget = vi.hoisted(() => vi.fn())
vi.mock('@/core/resources/ResourceCache', () => ({
  ResourceCache: {
    instance: { fetchFile: async (path: string) => (path ? { blob: async () => new Blob() } : undefined), forget },
  },
}))

/** A film of ten seconds that plays as long as the clock runs. */
class FakeVideo extends EventTarget {
  duration = 10
  paused = true
  seeks: number[] = []
  /** The second from which on the film is damaged. */
  damagedAt = Number.POSITIVE_INFINITY
  private from = 0
  private since = 0

  get currentTime(): number {
    return this.paused
      ? this.from
      : Math.min(this.duration, this.damagedAt, this.from + (Date.now() - this.since) / 1000)
  }
  set currentTime(seconds: number) {
    this.seeks.push(seconds)
    this.from = seconds
    this.since = Date.now()
    setTimeout(() => this.dispatchEvent(new Event('seeked')), 20)
  }
  get ended(): boolean {
    return this.currentTime >= this.duration
  }
  set src(_: string) {
    setTimeout(() => this.dispatchEvent(new Event(this.duration ? 'loadeddata' : 'error')), 50)
  }
  async play(): Promise<void> {
    if (!this.paused) return
    this.since = Date.now()
    this.paused = false
  }
  pause(): void {
    this.from = this.currentTime
    this.paused = true
  }
  load(): void {}
  remove(): void {}
  removeAttribute(): void {}
}

let video: FakeVideo
let status: StageStatusNotifier
let statuses: string[]

beforeEach(() => {
  vi.useFakeTimers()
  video = new FakeVideo()
  vi.spyOn(document, 'createElement').mockReturnValue(video as unknown as HTMLElement)
  status = new StageStatusNotifier()
  statuses = []
  status.listen(() => statuses.push(status.status))
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

test('a piece that was asked for before the film is there plays to its end, and the next one goes on without a jump', async () => {
  const player = new StageVideoPlayer('film.mp4', status)
  void player.requestSegment(2000, 1, 1000, 'first')
  await pass(1000)
  expect(statuses).toEqual(['init', 'playing'])
  expect(video.paused).toBe(false)
  await pass(100)
  expect(statuses.at(-1)).toBe('ending')
  expect(video.paused).toBe(true)

  void player.requestSegment(3000, 2, 2000, 'next')
  void player.requestSegment(9000, 2, 8000, 'the same number again')
  await pass(1100)
  expect(statuses.slice(3)).toEqual(['playing', 'ending'])
  expect(video.seeks).toEqual([1])
})

test('what follows a piece that was broken off doesn’t wait for the rest of it', async () => {
  const player = new StageVideoPlayer('film.mp4', status)
  void player.requestSegment(5000, 1, 1000, 'waits for the child')
  await pass(500)
  void player.requestSegment(6000, 2, 5000, 'answers')
  await pass(100)
  expect(video.currentTime).toBeGreaterThan(5)
})

test('of two pieces the later one plays', async () => {
  const player = new StageVideoPlayer('film.mp4', status)
  await pass(100)
  void player.requestSegment(2000, 1, 1000, 'first')
  await pass(10)
  void player.requestSegment(6000, 2, 5000, 'second')
  await pass(500)
  expect(video.currentTime).toBeGreaterThan(5)
  await pass(700)
  expect(statuses).toEqual(['init', 'playing', 'ending'])
})

test.each([
  ['no film', '', 10, 1000, 0],
  ['a film that is no film', 'broken.mp4', 0, 1000, 1],
  ['a piece beyond its end', 'film.mp4', 10, 11_000, 0],
])('%s is told once, and fetched anew where that may help', async (_, source, duration, end, forgotten) => {
  forget.mockClear()
  video.duration = duration
  const player = new StageVideoPlayer(source, status)
  void player.requestSegment(end, 1, 500, 'piece')
  await pass(5000)
  expect(statuses.filter(one => one !== 'init')).toEqual(['FAIL'])
  expect(forget).toHaveBeenCalledTimes(forgotten)
})

test('a film that stands still without a word is told, and its other pieces still play', async () => {
  video.damagedAt = 2
  const player = new StageVideoPlayer('film.mp4', status)
  void player.requestSegment(3000, 1, 1000, 'damaged')
  await pass(5000)
  expect(statuses).toEqual(['init', 'playing', 'FAIL'])
  void player.requestSegment(1500, 2, 500, 'whole')
  await pass(1200)
  expect(statuses.slice(3)).toEqual(['playing', 'ending'])
})

test('a film that a call has paused plays on as soon as it may', async () => {
  const player = new StageVideoPlayer('film.mp4', status)
  void player.requestSegment(3000, 1, 1000, 'piece')
  await pass(500)
  video.pause()
  const refused = vi.spyOn(video, 'play').mockRejectedValue(new DOMException('it rings', 'AbortError'))
  await pass(20_000)
  refused.mockRestore()
  await pass(6000)
  expect(statuses).toEqual(['init', 'playing', 'ending'])
})

test('nothing is tried after the player has gone', async () => {
  const player = new StageVideoPlayer('film.mp4', status)
  void player.requestSegment(2000, 1, 1000, 'piece')
  player.dispose()
  await pass(5000)
  expect(statuses).toEqual([])
  expect(video.seeks).toEqual([])
})
