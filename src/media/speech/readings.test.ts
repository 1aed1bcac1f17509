/*
 * Plays recorded and computed sound through the real `SpeechScorer` and checks which readings pass
 * and how soon they end. `soundOf` builds the samples from the shared `recordings`, which
 * `beforeAll` fills. `read` hands them to `ReadingInProgress` piece by piece and reports what it
 * hears to a `SpeechEvaluator`, which decides when to stop. The clock moves only with the pieces,
 * so a slow computer changes no result. Some tests cut words out of a recording and put them into
 * the same map before they call `soundOf`.
 */
import { readFileSync } from 'node:fs'
import { MPEGDecoder } from 'mpg123-decoder'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { setClock } from '@/platform/clock'
import type { SpeechEngineChannel } from '@/platform/speechEngine'
import { courses, pictureBooks, textbooks, words } from '../../../backend/content'
import { lexicon } from '../../../design/language/lexicon'
import { Listener } from './engine/Listener'
import { loadMp3Encoder } from './engine/Mp3Recording'
import { ReadingInProgress } from './engine/ReadingInProgress'
import { SpeechScorer } from './engine/SpeechScorer'
import { asRead, wordsIn } from './engine/words'
import { SpeechEvaluator } from './SpeechEvaluator'
import { joined } from './training/sounds'

vi.mock('@/core/permissions', () => ({ requestMicrophonePermission: async () => true }))

/**
 * A piece is 512 / 16,000 of a second, so 32 ms.
 */
const pieceLength = 512
const rate = 16_000

/**
 * `soundOf` takes a name that isn't in here for a number of seconds, so a recording has to be
 * added before it is used.
 */
const recordings = new Map<string, Float32Array>()
let scorer: SpeechScorer

beforeAll(async () => {
  // The time stands still, since a slow device would look for words less often.
  vi.spyOn(performance, 'now').mockReturnValue(0)
  // The copy has a buffer of its own that holds the model and nothing else; the one behind a Node
  // `Buffer` may be larger.
  const model = new Uint8Array(readFileSync(new URL('engine/listener.bin', import.meta.url)))
  const words = lexicon()
  scorer = new SpeechScorer(new Listener(model.buffer), word => words[word])
  await loadMp3Encoder()
  const decoder = new MPEGDecoder()
  await decoder.ready
  for (const name of ['elephant', 'lunch', 'question', 'television', 'whisper', 'shout', 'music', 'accent']) {
    const file = readFileSync(new URL(`testing/${name}.mp3`, import.meta.url))
    // Nothing is resampled: a file must have 16,000 samples a second, or all lengths that are
    // reckoned with `rate` are wrong.
    recordings.set(name, decoder.decode(file).channelData[0]!)
    await decoder.reset()
  }
  decoder.free()
  // A knock of 1000 samples, 62.5 ms, that fades from 0.3 to about 0.005. The sine of a square
  // sounds like noise but is the same in each run.
  recordings.set(
    'tap',
    Float32Array.from({ length: 1000 }, (_, index) => 0.3 * Math.sin(index * index) * Math.exp(-index / 250)),
  )
})

afterAll(() => setClock(undefined))

/** "question 1 elephant": one after the other, with so many seconds of silence between them; "/2" is the first half, "/-2" the rest. */
function soundOf(sequence: string): Float32Array {
  const parts = sequence.split(' ').map(part => {
    const [name = '', divided = '1'] = part.split('/')
    const recording = recordings.get(name)
    if (!recording) return silence(Number(name))
    // For 1001 samples this is 500.5, which `slice` cuts to 500 for both signs: "/2" and "/-2"
    // share the recording without a gap or an overlap.
    const end = recording.length / Math.abs(Number(divided))
    return Number(divided) < 0 ? recording.slice(end) : recording.slice(0, end)
  })
  return joined(...parts)
}

/** The noise of a quiet room, which is never silent. */
function silence(seconds: number): Float32Array {
  return Float32Array.from({ length: seconds * rate }, (_, index) => Math.sin(index * index) * 0.001)
}

/** Reads to the evaluator, over the channel by which a host offers its engine, until the evaluator ends the recording. */
async function read(text: string, sound: Float32Array): Promise<{ score: number; seconds: number }> {
  let time = 1_000_000
  // Only `elapsed` is set: the engine must not use the time of day, which a parent may change in the middle of a word.
  setClock({ elapsed: () => time })
  // Does nothing until the evaluator has registered its listener through `onCall`.
  let tell: (method: string, args: unknown) => void = () => {}
  let ended = false
  const engine: SpeechEngineChannel = {
    onCall: listener => {
      tell = listener
    },
    invoke: async method => {
      ended ||= method === 'STKouyu.Stop'
      return ''
    },
  }
  const evaluator = new SpeechEvaluator(engine)
  // One second of silence ends a recording in which something was read; 12 seconds end any.
  evaluator.setVoiceActivityValues(1, 12)
  // Not awaited, as the answer comes only after the loop below has told the final score.
  const answer = new Promise<string>(resolve => void evaluator.start(text, resolve))
  await evaluator.initialise()
  await Promise.resolve()

  // The result travels as a JSON text within the arguments, which is the shape that `answerIn`
  // unpacks.
  const say = (method: string, result: object) => tell(method, { result: JSON.stringify(result) })
  tell('onStart', {})
  const reading = new ReadingInProgress(scorer, text)
  let position = 0
  // Only the evaluator's call to stop ends this loop, so a reading may go on long after its sound
  // is over.
  for (; !ended; position += pieceLength) {
    time += (1000 * pieceLength) / rate
    const piece = sound.slice(position, position + pieceLength)
    // Behind the end of the sound the room stays quiet. An incomplete last piece is replaced too,
    // which loses less than 32 ms.
    const { loudness, active, words } = reading.hear(piece.length === pieceLength ? piece : silence(pieceLength / rate))
    say('onRecording', { vad_status: active ? 2 : 1, sound_intensity: loudness })
    if (words) say('onScore', { eof: '0', result: { words: words.map(word => ({ word: word.text })) } })
  }
  // The engine counts to 100, the scorer to 10: 8.46 is sent as 85 and comes back as "8.5".
  say('onScore', { eof: '1', result: { overall: Math.round(reading.finish().speech.score * 10) } })
  return { score: Number(JSON.parse(await answer).score), seconds: position / rate }
}

test('a recording begins with the first word, however long the child has thought', async () => {
  const reading = new ReadingInProgress(scorer, 'elephant')
  const sound = soundOf('3 elephant')
  for (let heard = 0; heard < sound.length; heard += pieceLength) reading.hear(sound.slice(heard, heard + pieceLength))
  const file = new Uint8Array(await reading.finish().recording.arrayBuffer())
  const decoder = new MPEGDecoder()
  await decoder.ready
  const { samplesDecoded, errors } = decoder.decode(file)
  decoder.free()
  expect(errors).toEqual([])
  // What was decoded beyond the sentence itself is the silence kept before it. Of three seconds
  // some must remain, so that the cut can't touch the first word, but less than one.
  const thought = samplesDecoded / rate - soundOf('elephant').length / rate
  expect(thought).toBeGreaterThan(0.1)
  expect(thought).toBeLessThan(1)
})

/**
 * The recording `elephant` is this whole line, not the single word.
 */
const line = 'I can see a big elephant.'

// Each row has a name, the sound, whether it passes, and the most seconds that the recording may
// go on after the sound. Where the line was read to its end, that is well below the second of
// silence which would end it anyway; with silence alone, only the limit of 12 seconds ends it.
test.each([
  ['right', '0.5 elephant', true, 0.6],
  ['after some thought', '3 elephant', true, 0.6],
  ['long after a finger has touched the tablet', '0.5 tap 5 elephant', true, 0.6],
  ['with a long look at the last word', '0.5 elephant/2 2.5 elephant/-2', true, 1.8],
  ['whispered', '0.5 whisper', true, 1.2],
  ['with a Chinese accent', '0.5 accent', true, 0.6],
  ['shouted', '0.5 shout', true, 0.6],
  ['after a question in Chinese', '0.3 question 2 elephant', true, 0.6],
  ['with a question behind it', '0.5 elephant question', true, 1.8],
  ['begun, broken off and begun anew', '0.5 elephant/2 1 elephant', true, 1.8],
  ['left off halfway', '0.5 elephant/2', false, 3.2],
  ['another line', '0.5 lunch', false, 3.2],
  ['Chinese alone', '0.5 question', false, 3.2],
  ['music', 'music', false, 3.2],
  ['silence', '1', false, 12],
])('%s', async (_, sequence, passes, secondsToEnd) => {
  const sound = soundOf(sequence)
  const { score, seconds } = await read(line, sound)
  expect(score >= 6).toBe(passes)
  // The difference may be negative, as the evaluator can stop before the sound is over.
  expect(seconds - sound.length / rate).toBeLessThan(secondsToEnd)
})

test('one short word in place of another is answered as soon as a line', async () => {
  const sentence = soundOf('elephant')
  // The scorer gives the times of a word in seconds; the second word of the line is "can". From
  // 0.5 to 0.75 would be the samples 8000 to 12,000.
  const { start, end } = scorer.score(sentence, line).words[1]!
  recordings.set('can', sentence.slice(start * rate, end * rate))
  const { score, seconds } = await read('dog', soundOf('0.8 can'))
  expect(score).toBeLessThan(6)
  expect(seconds).toBeLessThan(5)
})

test('whoever has a name that is in no dictionary knows how it sounds', () => {
  // "elephant" is what is said in the place of the last word, whatever the text asks for.
  const lastOf = (text: string) => scorer.score(soundOf('0.5 elephant 0.5'), text).words.at(-1)?.score
  expect(lastOf('I can see a big Xiaoming.')).toBeGreaterThan(6)
  expect(lastOf('I can see a big banana.')).toBeLessThan(4)
})

test('how each word sounds that a child has to read is known: for any other, nearly whatever is said passes', () => {
  const units = textbooks.flatMap(({ units }) => units)
  const texts = [...courses.map(({ dialogue }) => dialogue), ...pictureBooks.map(({ pages }) => pages)]
  const atSchool = units.flatMap(({ texts, dialogues }) => [...texts, ...dialogues].map(({ lines }) => lines))
  // Takes the same steps from text to spoken words as a reading: "21" needs entries for "twenty"
  // and "one". `words` isn't spread, since it is one list of entries, like each dialogue.
  const read = [...texts, ...atSchool, words].flat().flatMap(({ en }) => wordsIn(en).flatMap(asRead))
  const known = lexicon()
  expect(read.filter(word => !known[word])).toEqual([])
})

test('one word that is hidden by an accent is marked, and the line passes; with the end of the line it does not', async () => {
  const { score, words } = scorer.score(soundOf('0.5 accent 0.5'), 'I can see a red elephant.')
  expect(score).toBeGreaterThan(6)
  // The word at index 4 is "red".
  expect(words[4]?.score).toBeLessThan(4)
  expect(scorer.score(soundOf('0.5 accent 0.5'), 'I can see a red monkey.').score).toBeLessThan(5)
  const sound = soundOf('0.5 accent')
  // The word that wasn't recognised must not keep the recording open until its limit.
  const { seconds } = await read('I can see a red elephant.', sound)
  expect(seconds - sound.length / rate).toBeLessThan(1.5)
})

test('a beginner who looks for each word, and only breathes "a", is heard to the end', async () => {
  const sentence = soundOf('elephant')
  const words = scorer.score(sentence, line).words.map(({ text, start, end }) => {
    const word = sentence.slice(start * rate, end * rate)
    // A quarter of the amplitude, for an "a" that is hardly voiced.
    return text === 'a' ? word.map(sample => sample / 4) : word
  })
  for (const [index, word] of words.entries()) recordings.set(`word${index}`, word)
  // Gives "0.5 word0 1.2 word1 1.2 word2" and so on. Each pause is longer than the second of
  // silence that `read` allows, so silence alone must not end a line with words still to come.
  const sound = soundOf(`0.5 ${words.map((_, index) => `word${index}`).join(' 1.2 ')}`)
  const { score, seconds } = await read(line, sound)
  expect(score).toBeGreaterThan(6)
  expect(seconds).toBeGreaterThan(sound.length / rate)
})

test('a television that never pauses neither spoils the reading nor keeps it open', async () => {
  const television = recordings.get('television')!
  const spoken = soundOf('0.8 elephant')
  const child = soundOf('0.8 elephant 8')
  // The television starts anew whenever it is over, and so also fills the eight seconds after the
  // child's last word.
  const together = child.map((sample, index) => sample + 0.4 * television[index % television.length]!)
  const { score, seconds } = await read(line, together)
  expect(score).toBeGreaterThan(6)
  // Measured from the end of the speech, not of the noise.
  expect(seconds - spoken.length / rate).toBeLessThan(1.5)
})
