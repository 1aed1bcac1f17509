/**
 * Finds the weights that turn an alignment into a word score, then measures the scorer.
 *
 * usage: npx tsx judge.ts MODEL.bin fit VOICES.json...       prints the weights for engine/wordScore.ts
 *        npx tsx judge.ts MODEL.bin measure VOICES.json...   prints the tables of the README
 * (VOICES.json comes from make_voices.py, make_gnuspeech.mjs and whisper.py)
 *
 * Wrong readings cost no recordings: the sound stays, the text that it is held against changes.
 * The net never heard these voices. The weights are fitted to those named in TUNED_ON, the pass mark for single words to the others,
 * nothing to those named in NEW. The weights for sentences were fitted before short texts were heard in their own way: a new fit
 * differs a little.
 */
import { readFileSync } from 'node:fs'
import { dictionary } from 'cmu-pronouncing-dictionary'
import { alignments } from '../engine/alignment'
import { Listener } from '../engine/listener'
import { type Lexicon, type Sound, soundsOf } from '../engine/pronunciation'
import { Spectrum } from '../engine/spectrum'
import { SpeechScorer } from '../engine/speechScorer'
import { featuresOf } from '../engine/wordScore'

type Result = ReturnType<SpeechScorer['score']>

interface Spoken {
  voice: string
  text: string
  file: string
}

interface Case {
  kind: string
  words: string[]
  /** Pronunciations that replace the dictionary's, by word index. */
  changed?: [number, string]
  right: boolean[]
  slip?: { expected: string; heard: string }
  /** What is heard, where it isn't the recording alone. */
  sound?: Float32Array
}

const NEW = /^new, / // measured only
const TUNED_ON =
  /^(real woman|real woman as a child|espeak-ng, US (wo)?man|festival slt-hts as a child|whisper, real woman)$/

const [, , modelFile = '', task, ...voicesFiles] = process.argv
const lexicon: Lexicon = word => dictionary[word]
const model = readFileSync(modelFile)
const listener = new Listener(model.buffer.slice(model.byteOffset, model.byteOffset + model.length) as ArrayBuffer)
const spoken = voicesFiles
  .flatMap(file => JSON.parse(readFileSync(file, 'utf8')) as Spoken[])
  .filter(({ text }) => text.split(' ').length < 10)

let seed = 1
const dice = () => {
  seed = (seed * 1664525 + 1013904223) >>> 0
  return seed / 2 ** 32
}
const oneOf = <T>(all: T[]): T | undefined => all[Math.floor(dice() * all.length)]
const wordsOf = (text: string) =>
  text
    .replace(/[^\w']+/g, ' ')
    .trim()
    .split(' ')
const phoneOf = (listed: string) => listed.replace(/\d/, '').toLowerCase()
const soundCount = (words: string[]) => words.reduce((sum, word) => sum + soundsOf(word, lexicon).length, 0)

function samplesOf(file: string): Float32Array {
  const bytes = readFileSync(file)
  let at = 12
  while (bytes.toString('latin1', at, at + 4) !== 'data') at += 8 + bytes.readUInt32LE(at + 4)
  const count = Math.min(bytes.readUInt32LE(at + 4), bytes.length - at - 8) >> 1
  return Float32Array.from({ length: count }, (_, i) => bytes.readInt16LE(at + 8 + 2 * i) / 32768)
}

function joined(...parts: Float32Array[]): Float32Array {
  const whole = new Float32Array(parts.reduce((sum, part) => sum + part.length, 0))
  let at = 0
  for (const part of parts) {
    whole.set(part, at)
    at += part.length
  }
  return whole
}

const quiet = (seconds: number) => Float32Array.from({ length: 16000 * seconds }, () => (dice() - 0.5) * 0.002)

/** How loud the speech in a recording is: the pauses don't count. */
function loudness(samples: Float32Array): number {
  const pieces = new Float32Array(Math.floor(samples.length / 320))
  for (let i = 0; i < 320 * pieces.length; i++) pieces[Math.floor(i / 320)]! += samples[i]! ** 2
  return Math.sqrt(pieces.sort()[Math.floor(0.7 * pieces.length)] ?? 0)
}

function as(samples: Float32Array, other: Float32Array, decibels = 0): Float32Array {
  const gain = (loudness(other) / (loudness(samples) + 1e-9)) * 10 ** (decibels / 20)
  return samples.map(value => value * gain)
}

function over(samples: Float32Array, background: Float32Array, decibels: number): Float32Array {
  const other = as(background, samples, -decibels)
  const start = Math.floor(dice() * other.length)
  return samples.map((value, i) => value + other[(start + i) % other.length]!)
}

// Mandarin talk without a pause, as from a television.
const mandarin = spoken.filter(({ voice }) => voice.startsWith('Mandarin')).map(({ file }) => samplesOf(file))
const television = joined(...mandarin.map(samples => as(samples, mandarin[0]!).slice(0, -4000)))

/** The same reading among other voices, and left off halfway. */
function surroundings(one: Spoken, samples: Float32Array, words: string[], all: Spoken[], wrong?: Case): Case[] {
  const right = words.map(() => true)
  const talk = as(oneOf(mandarin)!, samples)
  const sibling = samplesOf(
    oneOf(all.filter(({ text }) => text && text !== one.text && wordsOf(text).length > 2))!.file,
  )
  const sounds: [string, Float32Array][] = [
    ['Mandarin before', joined(talk, quiet(0.4), samples)],
    ['Mandarin after', joined(samples, quiet(0.4), talk)],
    ['another line before', joined(as(sibling, samples), quiet(0.4), samples)],
    ['begun anew', joined(samples.slice(0, 0.45 * samples.length), quiet(0.5), samples)],
    ['television 10 dB below', over(samples, television, 10)],
    ['television 5 dB below', over(samples, television, 5)],
    ['sibling 5 dB below', over(samples, sibling, 5)],
  ]
  const cases: Case[] = sounds.map(([kind, sound]) => ({ kind, words, right, sound }))
  if (wrong) for (const { kind, sound } of cases.slice(4)) cases.push({ ...wrong, kind: `wrong, ${kind}`, sound })
  const clean = alignmentsOf(
    words.map(word => soundsOf(word, lexicon)),
    samples,
  )[0]
  const half = Math.ceil(words.length / 2)
  if (clean && words.length > 3)
    cases.push({
      kind: 'left off halfway',
      words,
      right: right.map((_, i) => i < half),
      sound: joined(samples.slice(0, 16000 * clean[half - 1]!.end), quiet(0.5)),
    })
  return cases
}

function alignmentsOf(words: Sound[][], samples: Float32Array) {
  const spectrum = new Spectrum()
  spectrum.add(samples)
  return alignments(words, listener, spectrum.values())
}

/** At most so many recordings of each voice, spread over all of them. */
function some(all: Spoken[], most: number): Spoken[] {
  return all.filter(({ voice }, i) => {
    const own = all.filter(one => one.voice === voice)
    const place = own.indexOf(all[i]!)
    return (
      own.length <= most || Math.floor((place * most) / own.length) !== Math.floor(((place - 1) * most) / own.length)
    )
  })
}

// What a learner says, and the sound that the text wants there.
const SLIPS: Record<string, string[]> = { S: ['TH'], Z: ['DH'], W: ['V'], V: ['W'], L: ['R'], R: ['L'], N: ['NG', 'L'] }

const SENTENCES = [
  'I like apples.',
  'The cat is under the table.',
  'What is your name?',
  'She is my sister.',
  'Can you swim?',
  'It is red.',
  'We go to school by bus.',
  'Banana',
  'Good morning, teacher.',
]

function casesFor(one: Spoken, samples: Float32Array): Case[] {
  const all = spoken.filter(({ voice }) => voice === one.voice)
  if (!one.text) {
    const words = wordsOf(oneOf(SENTENCES)!)
    return [{ kind: 'no English', words, right: words.map(() => false) }]
  }
  const words = wordsOf(one.text)
  const right = words.map(() => true)
  const cases: Case[] = [{ kind: 'right', words, right }]
  const same = (a = '', b = '') => a.toLowerCase() === b.toLowerCase()
  const others = all
    .map(({ text }) => wordsOf(text))
    .filter(
      other =>
        other.length === words.length &&
        other.filter((word, i) => same(word, words[i])).length <= words.length / 4 &&
        Math.abs(soundCount(other) - soundCount(words)) <= 1 + words.length / 2,
    )
  const other = oneOf(others)
  if (other)
    cases.push({
      kind: words.length > 2 ? 'wrong sentence' : 'wrong word',
      words: other,
      right: other.map((word, i) => same(word, words[i])),
    })
  if (words.length > 2) {
    const at = Math.floor(dice() * words.length)
    const size = soundCount([words[at]!])
    const swap = oneOf(
      all
        .flatMap(({ text }) => wordsOf(text))
        .filter(word => soundCount([word]) > 1 && Math.abs(soundCount([word]) - size) <= 1 && !same(word, words[at])),
    )
    if (swap && size > 1)
      cases.push({ kind: 'one wrong word', words: words.with(at, swap), right: right.with(at, false) })
    if (other)
      cases.push({ kind: 'only half', words: [...words, ...other], right: [...right, ...other.map(() => false)] })
    if (!one.voice.startsWith('whisper'))
      cases.push(
        ...surroundings(
          one,
          samples,
          words,
          all,
          cases.find(({ kind }) => kind === 'wrong sentence'),
        ),
      )
  }
  const phones = words.map(word => (lexicon(word.toLowerCase()) ?? '').split(' '))
  const slip = oneOf(
    phones.flatMap((own, word) =>
      own.flatMap((phone, i) =>
        (SLIPS[phone] ?? []).map(wanted => ({ word, wanted, phone, own: own.with(i, wanted) })),
      ),
    ),
  )
  if (slip)
    cases.push({
      kind: 'one sound wrong',
      words,
      changed: [slip.word, slip.own.join(' ')],
      right: right.with(slip.word, false),
      slip: { expected: phoneOf(slip.wanted), heard: phoneOf(slip.phone) },
    })
  const word = Math.floor(dice() * words.length)
  const end = phones[word]!.at(-1)!
  const more = oneOf(['T', 'D', 'P', 'K'].filter(phone => phone !== end))!
  if (end && !/^[TDSZ]|H$/.test(end))
    cases.push({
      kind: 'ending dropped',
      words,
      changed: [word, [...phones[word]!, more].join(' ')],
      right: right.with(word, false),
      slip: { expected: phoneOf(more), heard: '' },
    })
  return cases
}

const soundsFor = ({ words, changed }: Case): Sound[][] =>
  words.map((word, i) => soundsOf(word, changed?.[0] === i ? () => changed[1] : lexicon))

interface Row {
  x: number[]
  y: number
}

/** Weights, the last one for the bias; right and wrong words count the same in all. */
function regression(rows: Row[]): number[] {
  const positive = rows.filter(({ y }) => y).length / rows.length
  const weights = rows[0]!.x.map(() => 0)
  for (let round = 0; round < 4000; round++) {
    const slope = weights.map(() => 0)
    for (const { x, y } of rows) {
      const miss = (y - 1 / (1 + Math.exp(-oddsOf(x, weights)))) * (y ? 0.5 / positive : 0.5 / (1 - positive))
      for (const [i, value] of x.entries()) slope[i]! += (miss * value) / rows.length
    }
    for (const [i, value] of slope.entries()) weights[i]! += 0.5 * value
  }
  return weights
}

const oddsOf = (x: number[], weights: number[]) => x.reduce((sum, value, i) => sum + value * weights[i]!, 0)

/** Single words: the weights come from the same voices, the pass mark from the others, so that 94 % of their right ones pass. */
function fitAlone(): void {
  const rows: (Row & { tuned: boolean })[] = []
  for (const one of some(
    spoken.filter(({ voice, text }) => text && wordsOf(text).length === 1 && !NEW.test(voice)),
    90,
  )) {
    const samples = samplesOf(one.file)
    for (const test of casesFor(one, samples).filter(({ kind }) => /^(right|wrong word)$/.test(kind))) {
      const [aligned] = alignmentsOf(soundsFor(test), samples)
      if (aligned)
        rows.push({
          x: [...featuresOf(aligned)[0]!, 1],
          y: test.kind === 'right' ? 1 : 0,
          tuned: TUNED_ON.test(one.voice),
        })
    }
  }
  const weights = regression(rows.filter(({ tuned }) => tuned))
  const right = rows
    .filter(({ y, tuned }) => y && !tuned)
    .map(({ x }) => oddsOf(x, weights))
    .sort((a, b) => a - b)
  weights[weights.length - 1]! -= right[Math.floor(0.06 * right.length)]!
  // Made flatter, so that the scores of right words spread as they do in sentences.
  console.log(
    `${rows.length} single words; weights and bias (add PASS):`,
    weights.map(value => (0.4 * value).toFixed(3)).join(', '),
  )
}

function fitSentences(): void {
  const rows: Row[] = []
  for (const one of some(
    spoken.filter(({ voice }) => TUNED_ON.test(voice)),
    40,
  )) {
    const samples = samplesOf(one.file)
    const cases = casesFor(one, samples).filter(
      ({ kind, sound }) => (!sound && !/one sound|ending/.test(kind)) || kind === 'left off halfway',
    )
    const half = cases.find(({ kind }) => kind === 'only half')
    if (half)
      cases.push({
        ...half,
        words: [...half.words.slice(half.words.length / 2), ...half.words.slice(0, half.words.length / 2)],
        right: half.right.toReversed(),
      })
    const noisy = over(samples, television, 4 + 8 * dice())
    for (const test of [...cases, ...cases.filter(({ sound }) => !sound).map(test => ({ ...test, sound: noisy }))]) {
      const aligned = alignmentsOf(soundsFor(test), test.sound ?? samples).at(-1)
      if (aligned)
        rows.push(...featuresOf(aligned).map((features, i) => ({ x: [...features, 1], y: test.right[i] ? 1 : 0 })))
    }
  }
  console.log(
    `${rows.length} words; weights and bias:`,
    regression(rows)
      .map(value => value.toFixed(3))
      .join(', '),
  )
}

/** Scores, or 1 and 0 for yes and no, by what they are about: "voice|kind". */
class Notes extends Map<string, number[]> {
  note(key: string, score: number): void {
    this.set(key, [...(this.get(key) ?? []), score])
  }
}

const kinds = ['right', 'right, single word', 'right, two words']
const sentences = new Notes()
const words = new Notes()
const slips = new Notes()
const alarms = new Notes()

function measure(): void {
  for (const one of some(spoken, 90)) {
    const samples = samplesOf(one.file)
    const group = groupOf(one.voice)
    for (const test of casesFor(one, samples)) {
      const { changed } = test
      const texts = changed ? test.words.with(changed[0], 'changed') : test.words
      const pronounced: Lexicon = word => (word === 'changed' && changed ? changed[1] : lexicon(word))
      const result = new SpeechScorer(listener, pronounced).score(test.sound ?? samples, texts.join(' '))
      if (!kinds.includes(test.kind)) kinds.push(test.kind)
      noteSlips(test, result, group)
      for (const name of [one.voice, group]) noteScores(test, result, name)
    }
  }
}

function groupOf(voice: string): string {
  if (NEW.test(voice)) return 'new voices'
  const who = voice.startsWith('real') ? 'people' : 'synthesisers'
  return `${who}, ${TUNED_ON.test(voice) ? 'tuned on' : 'kept apart'}`
}

function noteScores({ kind, words: { length }, right }: Case, result: Result, name: string): void {
  const isRight = kind === 'right'
  sentences.note(`${name}|${kind}`, result.score)
  if (isRight && length < 3)
    sentences.note(`${name}|right, ${length === 1 ? 'single word' : 'two words'}`, result.score)
  for (const [i, word] of result.words.entries()) if (right[i] === isRight) words.note(`${name}|${kind}`, word.score)
}

/** Whether the slip that was made is found, and which ones are reported where there were none. */
function noteSlips({ kind, slip, changed }: Case, result: Result, group: string): void {
  const note = (notes: Notes, at: number, expected: string, heard: string) => {
    const isFound = result.words[at]?.slips.some(found => found.expected === expected && found.heard === heard)
    notes.note(`${expected} as ${heard || 'nothing'}|${group}`, isFound ? 1 : 0)
  }
  if (slip && changed) note(slips, changed[0], slip.expected, slip.heard)
  if (kind !== 'right') return
  for (const [at, { text }] of result.words.entries())
    for (const sound of soundsOf(text, lexicon))
      for (const { heard } of sound.slips) note(alarms, at, sound.phone, heard)
}

function printTables(): void {
  const passing = (scores: number[]) => Math.round((100 * scores.filter(score => score >= 6).length) / scores.length)
  const spread = (scores: number[]) =>
    [0.1, 0.5, 0.9]
      .map(part => scores.toSorted((a, b) => a - b)[Math.floor(part * scores.length)]!.toFixed(1))
      .join(' / ')
  const table = (names: string[], cell: (key: string) => string) => {
    console.log(`\n| | ${names.join(' | ')} |\n|---|${names.map(() => '---|').join('')}`)
    for (const kind of kinds) {
      const cells = names.map(name => `${name}|${kind}`).map(key => (sentences.has(key) ? cell(key) : ''))
      console.log(`| ${kind} | ${cells.join(' | ')} |`)
    }
  }
  console.log('Passing readings and, in brackets, passing words (of a wrong reading the wrong words), in per cent')
  const groups = ['people', 'synthesisers']
    .flatMap(who => [`${who}, tuned on`, `${who}, kept apart`])
    .concat('new voices')
    .filter(group => sentences.has(`${group}|right`))
  table(
    [...new Set(spoken.map(({ voice }) => voice)), ...groups],
    key => `${passing(sentences.get(key)!)}${words.has(key) ? ` (${passing(words.get(key)!)})` : ''}`,
  )
  console.log('\nScores of readings: 10 % lie below the first, half below the second, 90 % below the third')
  table(groups, key => spread(sentences.get(key)!))
  console.log('\nScores of words')
  table(groups, key => (words.has(key) ? spread(words.get(key)!) : ''))
  console.log('\nTypical slips: found, and wrongly reported where the sound was right, in per cent (number of tries)\n')
  const share = (all: number[] = []) =>
    `${Math.round((100 * all.reduce((sum, value) => sum + value, 0)) / all.length)} (${all.length})`
  for (const [key, found] of [...slips].sort())
    if (found.length > 7) console.log(`| ${key.replace('|', ' | ')} | ${share(found)} | ${share(alarms.get(key))} |`)
}

if (task === 'fit') {
  fitSentences()
  fitAlone()
} else {
  measure()
  printTables()
}
