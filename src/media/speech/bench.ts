import { Listener } from './engine/Listener'
import { loadMp3Encoder } from './engine/Mp3Recording'
import { ReadingInProgress } from './engine/ReadingInProgress'
import { SAMPLE_RATE } from './engine/Spectrum'
import { SpeechScorer } from './engine/SpeechScorer'
import { readEngineFiles } from './engineFiles'
import elephant from './testing/elephant.mp3?url'
import lunch from './testing/lunch.mp3?url'

const text = 'I can see a big elephant. What do you want for lunch?'
const wordCount = 12
const pieceLength = 512

async function prepare() {
  await loadMp3Encoder()
  const { model, lexicon } = await readEngineFiles()
  const context = new OfflineAudioContext(1, 1, SAMPLE_RATE)
  const sounds: number[] = []
  for (const recording of [elephant, lunch]) {
    const decoded = await context.decodeAudioData(await (await fetch(recording)).arrayBuffer())
    sounds.push(...decoded.getChannelData(0))
  }
  return { scorer: new SpeechScorer(new Listener(model), word => lexicon[word]), sound: Float32Array.from(sounds) }
}

let prepared: ReturnType<typeof prepare> | undefined

/**
 * Reads for five seconds, as the engine's worker hears it: each piece once it was spoken, and after the one before. Gives
 * how many milliseconds after the end the score comes, and the longest time without news of the words.
 */
async function read(): Promise<{ late: number; silent: number }> {
  prepared ??= prepare()
  const { scorer, sound } = await prepared
  const reading = new ReadingInProgress(scorer, text)
  let now = 0
  const work = <T>(action: () => T): T => {
    const started = performance.now()
    const result = action()
    now += performance.now() - started
    return result
  }
  let lastAt = 0
  let silent = 0
  for (let end = pieceLength; end <= sound.length; end += pieceLength) {
    now = Math.max(now, (end / SAMPLE_RATE) * 1000)
    const { words } = work(() => reading.hear(sound.slice(end - pieceLength, end)))
    if (!words) continue
    silent = Math.max(silent, now - lastAt)
    lastAt = now
    // The last word ends the recording.
    if (words.length === wordCount) break
  }
  const ended = now
  work(() => reading.finish())
  return { late: now - ended, silent }
}

/** The best of several runs: whatever else the machine does only ever adds. */
async function best(figure: 'late' | 'silent'): Promise<number> {
  const figures: number[] = []
  for (let times = 0; times < 7; times++) figures.push((await read())[figure])
  return Math.min(...figures)
}

export const benches = [
  {
    name: 'speech: from the last word to the score, processor slowed four times',
    slowed: true,
    run: async () => ({ figure: await best('late'), against: 200, most: 1 }),
  },
  {
    name: 'speech: between two looks for words, processor slowed four times',
    slowed: true,
    run: async () => ({ figure: await best('silent'), against: 500, most: 1 }),
  },
]
