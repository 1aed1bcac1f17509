/**
 * Judges the engine as a home would: right and wrong readings in quiet and beside a television.
 *
 * usage: npx tsx judge.ts readings held MODEL.bin VOICES.json...   what passes, by voices on which nothing is trained or tuned
 *        npx tsx judge.ts ends held MODEL.bin VOICES.json...       how soon the recording ends
 *        npx tsx judge.ts features known MODEL.bin VOICES.json...  what fit.py needs
 * With "known" for "held", it is done with other voices: choose and tune with these. ONLY=woman takes those with that in their
 * names. (VOICES.json comes from make_voices.py, make_gnuspeech.ts, make_children.py and make_actors.py)
 */
import { readFileSync } from 'node:fs'
import { dictionary } from 'cmu-pronouncing-dictionary'
import { lexicon } from '../../../../design/language/lexicon'
import { alignments } from '../engine/alignment'
import { Listener } from '../engine/Listener'
import { loadMp3Encoder } from '../engine/Mp3Recording'
import { soundsOf } from '../engine/pronunciation'
import { ReadingInProgress } from '../engine/ReadingInProgress'
import { Spectrum } from '../engine/Spectrum'
import { SpeechScorer } from '../engine/SpeechScorer'
import { featuresOf } from '../engine/wordScore'
import { wordsIn } from '../engine/words'
import { as, dice, joined, loudness, quiet, type Spoken, samplesOf, untilSilence } from './sounds'

const HELD = [
  'real woman',
  'real woman as a child',
  'real reader',
  'Czech boy',
  'new, Czech woman as a child',
  'new, GnuSpeech, woman',
  'GnuSpeech, big child',
  'GnuSpeech, small child',
  'new, espeak-ng, Scottish girl',
  'new, espeak-ng, British child',
  'new, espeak-ng, Caribbean child',
  'new, espeak-ng, Lancaster woman',
  ...actors('bud chief faye henry jim laris man oracle sec sparky zombie'),
]
const KNOWN = [
  'espeak-ng, US woman',
  'espeak-ng, British man',
  'new, espeak-ng, Klatt man',
  'new, espeak-ng, New York man',
  'new, Czech woman',
  'new, Czech man 1',
  'new, Czech man 2',
  'new, GnuSpeech, man',
  'festival slt-hts as a child',
  'real people, short words',
  'child of new, GnuSpeech, man',
  'child of new, Czech man 1',
  'child of new, Czech man 2',
  'child of espeak-ng, US woman',
  'child of new, espeak-ng, Klatt man',
  'child of festival slt-hts',
  ...actors('bob chef death frank ian klunk lou naomi prin tam witch'),
]
const SLOW = {
  held: ['word by word, Scottish girl', 'word by word, Lancaster woman'],
  known: ['word by word, US woman', 'word by word, Klatt man'],
}
const LINES = Number(process.env.LINES ?? 12)
const WORDS = 24

function actors(names: string): string[] {
  return names.split(' ').map(name => `actor, ${name}`)
}

interface Case {
  voice: string
  kind: string
  text: string
  /** Of each word, whether it was said. */
  said: boolean[]
  sound: Float32Array
}

const [, , task = '', group = '', modelFile = '', ...voicesFiles] = process.argv
const isHeld = group === 'held'
const chosen = (all: string[]) => all.filter(voice => voice.includes(process.env.ONLY ?? ''))
const voices = chosen(isHeld ? HELD : KNOWN)
const recordings = voicesFiles.flatMap(file => JSON.parse(readFileSync(file, 'utf8')) as Spoken[])
const listener = new Listener(new Uint8Array(readFileSync(modelFile)).buffer)
const courses = lexicon()
const phonesOf = (word: string) => courses[word] ?? dictionary[word]
await loadMp3Encoder()
const scorer = new SpeechScorer(listener, phonesOf)

const tracks = new Map<string, Float32Array>()

/** Recordings of some voice as one sound without pauses. */
function track(voice: string): Float32Array {
  const pieces = () => recordings.filter(one => one.voice === voice).map(({ file }) => samplesOf(file))
  const whole = ([first, ...rest]: Float32Array[]) =>
    joined(...[first!, ...rest].map(piece => as(piece.slice(800, -4000), first!)))
  const made = tracks.get(voice) ?? whole(pieces())
  tracks.set(voice, made)
  return made
}

/** What goes on behind a child, as its own microphone hears it. */
function roomOf(voice: string) {
  const heard = (other: string) => track(voice.startsWith('actor') ? `narrow, ${other}` : other)
  return {
    television: heard('television'),
    music: heard('music'),
    foreigners: heard('Spanish and French (real women)'),
  }
}
const mixed = (...tracks: Float32Array[]) =>
  tracks[0]!.map((_, i) => tracks.reduce((sum, track) => sum + track[i % track.length]!, 0))
const hiss = Float32Array.from({ length: 160_000 }, () => dice() - 0.5)

/** What is said in a home where something went on before it, and goes on. */
function beside(samples: Float32Array, track: Float32Array, decibels: number): Float32Array {
  const other = as(track, samples, -decibels)
  const start = Math.floor(dice() * other.length)
  return joined(quiet(1.2), samples, quiet(0.6)).map((value, i) => value + other[(start + i) % other.length]!)
}

/** So many, spread over all. */
const some = <T>(all: T[], most: number) =>
  all.filter(
    (_, i) => all.length <= most || Math.floor((i * most) / all.length) > Math.floor(((i - 1) * most) / all.length),
  )

function linesOf(voice: string): Spoken[] {
  const lines = recordings.filter(
    one => one.voice === voice && wordsIn(one.text).length > 2 && wordsIn(one.text).length < 12,
  )
  const chosen = some(lines, LINES)
  // The few lines of a reader come several times, each time beside something else.
  return lines.length ? Array.from({ length: LINES }, (_, i) => chosen[i % chosen.length]!) : []
}

function* readings(voice: string): Generator<Omit<Case, 'voice'>> {
  const { television, music, foreigners } = roomOf(voice)
  const lines = linesOf(voice)
  for (const [i, { text, file }] of lines.entries()) {
    const samples = samplesOf(file)
    const words = wordsIn(text.toLowerCase())
    const all = words.map(() => true)
    const alone = joined(quiet(0.5), samples, quiet(0.5))
    yield { kind: 'right line, in quiet', text, said: all, sound: alone }
    yield { kind: 'right line, hiss 15 dB below', text, said: all, sound: beside(samples, hiss, 15) }
    const at = Math.floor(dice() * (television.length - 64_000))
    const talk = as(television, samples).slice(at, at + 64_000)
    const around = joined(talk.slice(0, 30_000), quiet(0.5), samples, quiet(0.5), talk.slice(30_000, 60_000))
    yield { kind: 'right line, Mandarin before and after it', text, said: all, sound: around }
    const anew = joined(samples.slice(0, 0.45 * samples.length), quiet(0.5), samples)
    yield { kind: 'right line, begun, broken off and begun anew', text, said: all, sound: anew }
    for (const decibels of [15, 10, 5]) {
      yield {
        kind: `right line, television ${decibels} dB below`,
        text,
        said: all,
        sound: beside(samples, television, decibels),
      }
    }
    if (isHeld) {
      const babble = mixed(television, television.subarray(400_000), foreigners)
      yield {
        kind: 'right line, television with music 10 dB below',
        text,
        said: all,
        sound: beside(samples, mixed(television, music), 10),
      }
      yield {
        kind: 'right line, real women who talk on 10 dB below',
        text,
        said: all,
        sound: beside(samples, foreigners, 10),
      }
      yield { kind: 'right line, babble 10 dB below', text, said: all, sound: beside(samples, babble, 10) }
    }

    const near = ({ text }: Spoken) => Math.abs(wordsIn(text).length - words.length) < 2
    const others = lines.filter(one => one.text !== text && near(one))
    const other = others[(7 * i) % others.length]?.text ?? 'We have three lessons this morning.'
    const said = wordsIn(other.toLowerCase()).map(word => words.includes(word))
    yield { kind: 'other line', text: other, said, sound: alone }
    for (const decibels of [10, 5]) {
      yield {
        kind: `other line, television ${decibels} dB below`,
        text: other,
        said,
        sound: beside(samples, television, decibels),
      }
    }
    yield { kind: 'television alone', text, said: all.map(() => false), sound: talk }
    const half = Math.ceil(words.length / 2)
    const end = scorer.score(samples, text).words[half - 1]?.end
    if (words.length < 4 || !end) continue
    const beginning = joined(samples.slice(0, 16_000 * end), quiet(1))
    const begunOnly = all.map((_, word) => word < half)
    yield { kind: 'half a line', text, said: begunOnly, sound: beginning }
    for (const decibels of [10, 5]) {
      yield {
        kind: `half a line, television ${decibels} dB below`,
        text,
        said: begunOnly,
        sound: beside(beginning, television, decibels),
      }
    }
  }
}

function* singleWords(voice: string): Generator<Omit<Case, 'voice'>> {
  const { television, music } = roomOf(voice)
  const words = some(
    recordings.filter(one => one.voice === voice && wordsIn(one.text).length === 1),
    WORDS,
  )
  for (const [i, { text, file }] of words.entries()) {
    const sound = joined(quiet(0.4), samplesOf(file), quiet(0.4))
    yield { kind: 'right word', text, said: [true], sound }
    yield {
      kind: 'right word, television 10 dB below',
      text,
      said: [true],
      sound: beside(samplesOf(file), television, 10),
    }
    for (const step of [5, 11]) {
      const other = words[(i + step) % words.length]!.text
      if (other !== text) yield { kind: 'another word', text: other, said: [false], sound }
    }
    yield {
      kind: 'beep, claps or a tune for a word',
      text,
      said: [false],
      sound: joined(quiet(0.4), noises(music)[i % 4]!(), quiet(0.5)),
    }
  }
}

const beep = () => {
  const hertz = 200 + 1200 * dice()
  return Float32Array.from({ length: 2400 + 8000 * dice() }, (_, i) => 0.3 * Math.sin((6.283 * hertz * i) / 16_000))
}
const clap = () => Float32Array.from({ length: 3200 }, (_, i) => (dice() - 0.5) * Math.exp(-i / 200))
const noises = (music: Float32Array) => [
  beep,
  clap,
  () => joined(clap(), quiet(0.2), clap()),
  () => music.slice(16_000 * dice(), 32_000),
]

function* cases(): Generator<Case> {
  for (const voice of voices) for (const one of [...readings(voice), ...singleWords(voice)]) yield { voice, ...one }
}

/** One line for each case: how each way in which the words may lie over the sound looks to wordScore.ts. */
function printFeatures(): void {
  for (const { voice, kind, text, said, sound } of cases()) {
    const spectrum = new Spectrum()
    spectrum.add(sound)
    const sounds = wordsIn(text).map(word => soundsOf(word, phonesOf))
    const ways = alignments(sounds, listener, spectrum.values()).map(words => ({
      features: featuresOf(words),
      sounds: words.map(word => word.sounds.length),
    }))
    console.log(JSON.stringify({ voice, kind, said, ways }))
  }
}

class Table extends Map<string, Map<string, number[]>> {
  note(kind: string, voice: string, value: number): void {
    const ofKind = this.get(kind) ?? new Map<string, number[]>()
    this.set(kind, ofKind.set(voice, [...(ofKind.get(voice) ?? []), value]))
  }

  print(title: string): void {
    const share = (all: number[]) => Math.round((100 * all.reduce((sum, one) => sum + one, 0)) / all.length)
    console.log(`\n| ${title} | all | each voice |\n|---|---|---|`)
    for (const [kind, ofKind] of this) {
      const each = [...ofKind.values()]
      console.log(`| ${kind} | ${share(each.flat())} | ${each.map(share).join(' ')} |`)
    }
  }
}

function measure(): void {
  const passing = new Table()
  for (const { voice, kind, text, sound } of cases())
    passing.note(kind, voice, scorer.score(sound, text).score < 6 ? 0 : 1)
  passing.print('pass, of 100')
}

/** The samples without their pauses. */
function spokenIn(samples: Float32Array): Float32Array {
  const pieces = Array.from({ length: samples.length / 1600 }, (_, i) => samples.subarray(1600 * i, 1600 * (i + 1)))
  return joined(...pieces.filter(piece => loudness(piece) > 0.01))
}

const PIECE = 512

/** When the recording ends, in seconds: by the rules of SpeechEvaluator. */
function secondsOf(text: string, sound: Float32Array): number {
  const reading = new ReadingInProgress(scorer, text)
  let quietFor: number | undefined
  let seconds = 0
  for (let at = 0; at + PIECE <= sound.length; at += PIECE) {
    seconds += PIECE / 16_000
    const { loudness, active, words } = reading.hear(sound.slice(at, at + PIECE))
    if (quietFor !== undefined) quietFor += PIECE / 16_000
    if (active && ((quietFor === undefined && loudness <= 10) || loudness > 20)) quietFor = 0
    if ((words?.length === wordsIn(text).length && seconds > 1.5) || (active && (quietFor ?? 0) > 1)) break
  }
  return seconds
}

/** How soon the recording ends after the last word, fluently read and word by word, each "the" and "a" hardly to be heard. */
function measureEnds(): void {
  const soon = new Table()
  const cut = new Table()
  performance.now = () => 0 // a slow device looks for words more seldom
  const beginners = chosen(isHeld ? SLOW.held : SLOW.known)
  const slow = beginners.flatMap(voice =>
    some(
      recordings.filter(one => one.voice === voice),
      8,
    ),
  )
  const fluent = voices.flatMap(voice => some(linesOf(voice), 3))
  for (const { voice, text, file } of [...fluent, ...slow]) {
    const samples = samplesOf(file)
    const { words } = scorer.score(samples, text)
    const isSlow = beginners.includes(voice)
    const soft = isSlow ? words.filter(({ text }) => /^(the|a)$/i.test(text)) : []
    const speech = untilSilence(samples)
    for (const { start, end } of soft)
      for (let i = Math.floor(16_000 * start); i < 16_000 * end; i++) speech[i] = 0.25 * speech[i]!
    for (const decibels of [60, 10, 5]) {
      const whole = joined(quiet(1), speech, quiet(8))
      const other = as(roomOf(voice).television, spokenIn(speech), -decibels).subarray(dice() * 160_000)
      const sound = whole.map((value, i) => value + other[i]!)
      const late = secondsOf(text, sound) - 1 - speech.length / 16_000
      const kind = `${isSlow ? 'word by word' : 'fluent'}, ${decibels === 60 ? 'in quiet' : `television ${decibels} dB below`}`
      soon.note(kind, voice, late < 1.5 ? 1 : 0)
      cut.note(kind, voice, late < -0.1 ? 1 : 0)
    }
  }
  soon.print('ends within 1.5 s, of 100')
  cut.print('ends before the last word, of 100')
}

if (task === 'features') {
  printFeatures()
} else {
  console.log('Voices:', voices.join('; '))
  if (task === 'ends') measureEnds()
  else measure()
}
