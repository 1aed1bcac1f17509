/**
 * Tells how many of the learners' usual slips are found, and how often one is reported where the sound was right.
 *
 * usage: npx tsx slips.ts MODEL.bin VOICES.json...
 *
 * Slips cost no recordings: the sound stays, the pronunciation that it is held against changes.
 */
import { readFileSync } from 'node:fs'
import { dictionary } from 'cmu-pronouncing-dictionary'
import { Listener } from '../engine/Listener'
import { soundsOf } from '../engine/pronunciation'
import { type ScoredWord, SpeechScorer } from '../engine/SpeechScorer'
import { wordsIn } from '../engine/words'
import { dice, type Spoken, samplesOf } from './sounds'

// What a learner says, and the sound that the text wants there.
const SLIPS: Record<string, string[]> = { S: ['TH'], Z: ['DH'], W: ['V'], V: ['W'], L: ['R'], R: ['L'], N: ['NG', 'L'] }
const ENDINGS = ['T', 'D', 'P', 'K']
const MOST = 40 // recordings of each voice

const [, , modelFile = '', ...voicesFiles] = process.argv
const listener = new Listener(new Uint8Array(readFileSync(modelFile)).buffer)
const recordings = voicesFiles
  .flatMap(file => JSON.parse(readFileSync(file, 'utf8')) as Spoken[])
  .filter(({ text }) => text && wordsIn(text).length < 10)

const oneOf = <T>(all: T[]): T | undefined => all[Math.floor(dice() * all.length)]
const phoneOf = (listed: string) => listed.replace(/\d/, '').toLowerCase()

/** A word that is expected to sound otherwise than it was said. */
interface Slip {
  /** The word's place in the text. */
  at: number
  phones: string[]
  expected: string
  heard: string
}

function slipsIn(words: string[][]): Slip[] {
  const slips: Slip[] = []
  for (const [at, phones] of words.entries()) {
    for (const [i, phone] of phones.entries()) {
      for (const expected of SLIPS[phone] ?? [])
        slips.push({ at, phones: phones.with(i, expected), expected, heard: phoneOf(phone) })
    }
    const last = phones.at(-1)
    // No ending is tried after T, D, S, Z and their like, nor where the word isn't known.
    if (!last || /^[TDSZ]|H$/.test(last)) continue
    for (const expected of ENDINGS) {
      if (expected !== last) slips.push({ at, phones: [...phones, expected], expected, heard: '' })
    }
  }
  return slips
}

/** 1 where a slip was reported, else 0; by what was expected and heard. */
const slipTries = new Map<string, number[]>()
const alarms = new Map<string, number[]>()
function note(notes: Map<string, number[]>, word: ScoredWord | undefined, expected: string, heard: string): void {
  const isFound = word?.slips.some(slip => slip.expected === expected && slip.heard === heard)
  const key = `${expected} as ${heard || 'nothing'}`
  notes.set(key, [...(notes.get(key) ?? []), isFound ? 1 : 0])
}

for (const voice of new Set(recordings.map(one => one.voice))) {
  const own = recordings.filter(one => one.voice === voice)
  for (const { text, file } of own.filter((_, i) => i % Math.ceil(own.length / MOST) === 0)) {
    const samples = samplesOf(file)
    const words = wordsIn(text.toLowerCase())
    for (const word of new SpeechScorer(listener, word => dictionary[word]).score(samples, text).words) {
      for (const { phone, slips } of soundsOf(word.text, word => dictionary[word]))
        for (const { heard } of slips) note(alarms, word, phone, heard)
    }

    const slip = oneOf(slipsIn(words.map(word => (dictionary[word] ?? '').split(' '))))
    if (!slip) continue
    const wanted = new SpeechScorer(listener, word => (word === 'changed' ? slip.phones.join(' ') : dictionary[word]))
    const scored = wanted.score(samples, words.with(slip.at, 'changed').join(' '))
    note(slipTries, scored.words[slip.at], phoneOf(slip.expected), slip.heard)
  }
}

const share = (all: number[] = []) =>
  `${Math.round((100 * all.reduce((sum, one) => sum + one, 0)) / all.length)} (${all.length})`
console.log('| slip | found, of 100 (tries) | reported where the sound was right |\n|---|---|---|')
for (const [slip, tries] of [...slipTries].sort())
  if (tries.length > 7) console.log(`| ${slip} | ${share(tries)} | ${share(alarms.get(slip))} |`)
