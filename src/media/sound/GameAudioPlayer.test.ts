/*
 * Tests the sound of a stage against a fake audio output, with faked timers and files. Each test
 * gets fresh modules, a new clock and a new player. Time moves only through the pass helper, and
 * the sources of the output are counted as the sounds heard at that moment.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { wait } from '@/platform/clock'
import { StageClock } from '../animation/stage/StageClock'
import type { GameAudioPlayer } from './GameAudioPlayer'
import { FakeOutput } from './testing/FakeOutput'

let clock: StageClock
let audio: GameAudioPlayer
let output: FakeOutput

/** Every sound lasts one second. */
beforeEach(async () => {
  vi.useFakeTimers()
  // The set of sounding players lives in a module, so without this reset one test's sounds would
  // reach the next.
  vi.resetModules()
  vi.stubGlobal('AudioContext', FakeOutput)
  vi.stubGlobal('OfflineAudioContext', FakeOutput)
  // An address with "none" in it stands for a missing file; any other gives its own text as
  // content.
  vi.stubGlobal('fetch', async (address: string) =>
    address.includes('none') ? new Response('', { status: 404 }) : new Response(address),
  )
  // Imported here, after the reset and the stubs, so that the player and the next line share one
  // new output.
  const module = await import('./GameAudioPlayer')
  output = (await import('./soundOutput')).soundOutput() as unknown as FakeOutput
  clock = new StageClock()
  audio = new module.GameAudioPlayer(clock)
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

test('voice and music stand still in a pause, and the lesson goes on when the voice has ended', async () => {
  const onEnd = vi.fn()
  void audio.playBgm('assets/music.mp3', 0.1)
  audio.playSingleAudio('assets/voice.mp3').then(onEnd)
  await pass(500)
  expect(output.sources.size).toBe(2)
  clock.pause()
  await pass(5000)
  expect(output.sources.size).toBe(0)
  expect(onEnd).not.toHaveBeenCalled()
  clock.resume()
  // The voice had 500 ms before the pause and gets 400 more, so 100 of its 1000 ms are left; the
  // next 300 ms end it, and only the looping music remains.
  await pass(400)
  expect(output.sources.size).toBe(2)
  expect(onEnd).not.toHaveBeenCalled()
  await pass(300)
  expect(output.sources.size).toBe(1)
  expect(onEnd).toHaveBeenCalledTimes(1)
})

test('whoever follows a voice hears of it once it sounds, however long that takes', async () => {
  vi.stubGlobal('fetch', async () => {
    await wait(700)
    return new Response('voice')
  })
  const seconds: number[] = []
  void audio.playSingleAudio('assets/voice.mp3', { follow: second => seconds.push(second) })
  for (const milliseconds of [600, 200, 300, 900]) {
    await pass(milliseconds)
    // On a slow tablet, fewer frames come than time has passed.
    clock.advance(100)
  }
  // The voice loads until 700 ms, so the frame at 600 reports nothing. Those at 800 and 1100 give
  // 0.1 and 0.4; at 1700 it ends, and the last call gives its full duration.
  expect(seconds.map(second => second.toFixed(1))).toEqual(['0.1', '0.4', '1.0'])
})

test('what is asked for in a pause waits for its end, unless it is stopped before', async () => {
  clock.pause()
  const stopped = vi.fn()
  audio.playSingleAudio('assets/one.mp3').then(stopped)
  await pass(100)
  // Stops only the first voice; the two sounds asked for afterwards are the ones that begin when
  // the clock resumes.
  audio.stopAll()
  void audio.playSingleAudio('assets/two.mp3')
  void audio.playBgm('assets/music.mp3', 0.1)
  await pass(100)
  expect(output.sources.size).toBe(0)
  clock.resume()
  await pass(100)
  expect(output.sources.size).toBe(2)
  expect(stopped).toHaveBeenCalledTimes(1)
})

test('a missing voice has nothing to say; the oldest of too many effects makes room', async () => {
  await audio.playSingleAudio('assets/none.mp3')
  // The paths differ because one path repeated within 50 ms would start only once. From the 33rd
  // effect on, each removes the oldest, so 8 of the 40 go.
  for (let effect = 0; effect < 40; effect++) audio.playSfx(`assets/hit${effect}.mp3`)
  await pass(100)
  expect(output.sources.size).toBe(32)
  await pass(1000)
  expect(output.sources.size).toBe(0)
})

test('music and effects lie under a voice, whichever of them began first, and three effects at once are one', async () => {
  void audio.playBgm('assets/music.mp3', 0.6)
  for (let mole = 0; mole < 3; mole++) audio.playSfx('assets/hit.mp3')
  await pass(100)
  void audio.say('assets/voice.mp3')
  await pass(100)
  audio.playSfx('assets/hit.mp3')
  await pass(100)
  // In order of starting: music at half of 0.6, the three hits as one effect at a quarter, the
  // voice at full volume, and the later hit, again at a quarter.
  expect([...output.sources].map(({ volume }) => volume?.value)).toEqual([0.3, 0.25, 1, 0.25])
  audio.bgmVolume = 0.1
  // Half of 0.1 would be 0.05, but music at 0.2 or below keeps its own volume under a voice.
  expect([...output.sources][0]?.volume?.value).toBe(0.1)
  audio.bgmVolume = 0.6
  audio.stopAll()
  await pass(100)
  expect([...output.sources].map(({ volume }) => volume?.value)).toEqual([0.6])
})

test('a word that is tapped again and again is said once at a time', async () => {
  audio.say('assets/word.mp3')
  await pass(300)
  audio.say('assets/word.mp3')
  // This call cuts off the second one while it is still loading, so just the third is heard.
  audio.say('assets/word.mp3')
  await pass(100)
  expect(output.sources.size).toBe(1)
})

test('a stage that closes while its sounds are on the way stays silent', async () => {
  const onEnd = vi.fn()
  void audio.playBgm('assets/music.mp3', 0.1)
  audio.playSingleAudio('assets/voice.mp3').then(onEnd)
  // Both files are still loading here; a load that ends after the disposal must not start a sound.
  clock.dispose()
  audio.dispose()
  await pass(3000)
  expect(output.sources.size).toBe(0)
  expect(onEnd).not.toHaveBeenCalled()
})
