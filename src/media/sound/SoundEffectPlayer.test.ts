/*
 * Plays effects, voices and music through the real player classes against a fake output and a fake
 * `fetch`, and checks what is heard and when callbacks come. Time is faked too, so a sound of one
 * second passes only as a test moves the clock. `beforeEach` imports the modules anew for each
 * test and hands over the same output that the players use. The music tests spell out their steps
 * as words, which are looked up in `steps`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { settingsIn } from '@/platform/settings'
import type { SoundEffectPlayer } from './SoundEffectPlayer'
import { FakeOutput } from './testing/FakeOutput'

/** Sounds of one second; what is missing is answered with the app's page, as a web server does. */
const files = [
  '/assets/x/music/button.mp3',
  '/assets/kiv/music/old.mp3',
  '/assets/x/music/broken.mp3',
  '/a.mp3',
  '/b.mp3',
]

let output: FakeOutput
let player: SoundEffectPlayer
let muteInBackground: (away: boolean) => void

beforeEach(async () => {
  vi.useFakeTimers()
  // The audio context, the decoded sounds and `musicResumeSuppressed` live in their modules, and
  // would carry over into the next test without this. The imports below have to follow it, with
  // the stubs in place before the output is made.
  vi.resetModules()
  vi.stubGlobal('AudioContext', FakeOutput)
  vi.stubGlobal('OfflineAudioContext', FakeOutput)
  vi.stubGlobal('fetch', async (address: string) => {
    const type = files.includes(address) ? 'audio/mpeg' : 'text/html'
    return new Response(new Blob([address]), { headers: { 'content-type': type } })
  })
  const module = await import('./SoundEffectPlayer')
  muteInBackground = (await import('./AudioPlayer')).muteInBackground
  output = (await import('./soundOutput')).soundOutput() as unknown as FakeOutput
  player = new module.SoundEffectPlayer(settingsIn(undefined))
})

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

/**
 * Long enough for a file to load, yet shorter than a sound, which is still playing afterwards.
 */
const settle = () => vi.advanceTimersByTimeAsync(100)
const musicHeard = () => player.musicPlayer?.state.playing === true && output.sources.size > 0

test.each([
  ['music/button.mp3', 1000, 'running'],
  ['music/old.mp3', 1000, 'running'],
  // A file of a lesson on the device.
  ['/a.mp3', 1000, 'running'],
  ['music/none.mp3', 1, 'running'],
  ['music/broken.mp3', 1000, 'running'],
  // Nothing is heard before the first tap, but the end is reported all the same.
  ['music/button.mp3', 1500, 'suspended'],
])('%s calls back after %s ms while the output is %s', async (path, milliseconds, state) => {
  output.state = state
  const done = vi.fn()
  void player.playEffect(path, { onDone: done })
  await vi.advanceTimersByTimeAsync(milliseconds - 1)
  // The missing file is reported with no time passed at all, while the broken one waits a second
  // in `playFirst`. The suspended output takes 1500 ms: the sound's 1000 and the 500 of grace in
  // `Sounding`.
  expect(done).toHaveBeenCalledTimes(milliseconds > 1 ? 0 : 1)
  await vi.advanceTimersByTimeAsync(5000)
  expect(done).toHaveBeenCalledTimes(1)
  expect(output.sources.size).toBe(0)
  expect(vi.getTimerCount()).toBe(0)
})

test('sounds lie over each other, but the same tap not over itself', async () => {
  void player.playEffect('music/button.mp3')
  void player.playEffect('music/button.mp3')
  void player.playOnce('music/old.mp3')
  void player.playOnce('music/old.mp3')
  await settle()
  // Two come from `playEffect` and one from `playOnce`, whose second call finds the path in
  // `busyPaths`.
  expect(output.sources.size).toBe(3)
})

test('an effect whose file comes late stays silent: the child has gone on', async () => {
  const late = vi.fn(() => new Promise(resolve => setTimeout(() => resolve(new Response('sound')), 2500)))
  vi.stubGlobal('fetch', late)
  void player.playEffect('music/button.mp3')
  await vi.advanceTimersByTimeAsync(6000)
  expect(output.sources.size).toBe(0)
  // A second request would be for the older path, which must not be tried so late.
  expect(late).toHaveBeenCalledTimes(1)
})

test('who puts the tablet away while a voice speaks hears the rest of it afterwards', async () => {
  const done = vi.fn()
  void player.playEffect('music/button.mp3', { onDone: done })
  await vi.advanceTimersByTimeAsync(600)
  muteInBackground(true)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(output.sources.size).toBe(0)
  expect(done).not.toHaveBeenCalled()
  muteInBackground(false)
  await vi.advanceTimersByTimeAsync(300)
  expect(output.sources.size).toBe(1)
  expect(done).not.toHaveBeenCalled()
  // 600 ms were heard before the pause and 300 after it, so 100 remain, and this step passes the
  // end.
  await vi.advanceTimersByTimeAsync(150)
  expect(output.sources.size).toBe(0)
  expect(done).toHaveBeenCalledTimes(1)
})

test('a sound that is only made ready waits for its owner', async () => {
  const clip = await player.playEffect('music/button.mp3', { autoPlay: false })
  await settle()
  expect(output.sources.size).toBe(0)
  void clip?.play()
  expect(clip?.state).toEqual({ playing: true, processing: 'ready' })
})

test('of all who speak to the child one is heard, and none of a page that it has left', async () => {
  // A static import at the top would bring another copy of the sound modules than the one behind
  // `output`.
  const { OneVoice } = await import('./OneVoice')
  const { mainRouter } = await import('@/core/routes/mainRouter')
  const moq = new OneVoice()
  const porter = new OneVoice()
  const results = [moq.say('music/button.mp3')]
  await settle()
  results.push(porter.say('music/old.mp3'))
  await settle()
  expect(output.sources.size).toBe(1)
  mainRouter().push('/choose_page')
  await settle()
  expect(output.sources.size).toBe(0)
  expect(await Promise.all(results)).toEqual([false, false])
})

/** The functions that bring the music back after each open screen. */
const open: (() => void)[] = []
const steps = {
  a: () => player.playBackgroundMusic('a.mp3').catch(() => {}),
  b: () => player.playBackgroundMusic('b.mp3').catch(() => {}),
  missing: () => player.playBackgroundMusic('missing.mp3').catch(() => {}),
  found: () => files.push('/missing.mp3'),
  pause: () => player.pauseMusic(),
  cover: () => player.pauseMusic({ suppressResume: true }),
  resume: () => player.resume(),
  uncover: () => player.resume({ clearSuppression: true }),
  mute: () => player.setMusicMuted(true),
  unmute: () => player.setMusicMuted(false),
  stop: () => player.stopMusic(),
  open: () => open.push(player.coverMusic()),
  close: () => open.shift()?.(),
  away: () => muteInBackground(true),
  back: () => muteInBackground(false),
}

// After `a cover b` the new track is loaded but `musicPaused` still holds, so `uncover` can start
// it. In `a cover pause resume` the plain pause lifts the suppression. `open a open close close`
// counts the covers 1, 2, 1, 0, and the music starts at 0.
test.each([
  ['a', true],
  ['a pause', false],
  ['a pause resume', true],
  ['a cover resume', false],
  ['a cover uncover', true],
  ['a cover b', false],
  ['a cover b uncover', true],
  ['a cover pause resume', true],
  ['a mute resume', false],
  ['a mute unmute', true],
  ['mute a', false],
  ['mute a unmute', true],
  ['a stop resume', false],
  ['a stop a', true],
  ['missing found missing', true],
  ['a open', false],
  ['open a', false],
  ['a open open close', false],
  ['open a open close close', true],
  ['a open resume a', false],
  ['a pause open close', false],
  ['a stop open close', false],
  ['a away', false],
  ['away a', false],
  ['away a back', true],
  ['a away pause back', false],
])('music after "%s": %s', async (sequence, isHeard) => {
  for (const step of sequence.split(' ')) {
    steps[step as keyof typeof steps]()
    await settle()
  }
  expect(musicHeard()).toBe(isHeard)
  // A sequence such as `a open` leaves its function behind, and a later `close` would call that
  // one, which belongs to an old player.
  open.length = 0
})

test('music that is switched on again is that of the page where the child is by then', async () => {
  void player.playBackgroundMusic('a.mp3')
  await settle()
  player.setMusicMuted(true)
  // While muted, this is noted in `currentMusic` but not loaded. The next request matches
  // `loadedMusic` again, so switching on resumes the track instead of loading it.
  void player.playBackgroundMusic('b.mp3')
  void player.playBackgroundMusic('a.mp3')
  player.setMusicMuted(false)
  await settle()
  expect(player.currentMusic).toBe('a.mp3')
  expect(musicHeard()).toBe(true)
})

test('of two tracks asked for at once the later one plays, and a pause on the way holds', async () => {
  void player.playBackgroundMusic('a.mp3')
  void player.playBackgroundMusic('b.mp3')
  await settle()
  expect(player.currentMusic).toBe('b.mp3')
  expect(musicHeard()).toBe(true)
  expect(output.sources.size).toBe(1)
  void player.playBackgroundMusic('a.mp3')
  // `startMusic` clears `musicPaused` before its first `await`, so a pause in the same turn comes
  // later and is still set when the file has loaded.
  player.pauseMusic()
  await settle()
  expect(musicHeard()).toBe(false)
  player.resume()
  expect(musicHeard()).toBe(true)
})
