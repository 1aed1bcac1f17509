// Reads a piece of music (the notation is told in the README) and works out every note of every part.
import { dice } from './dsp'
import { DRUMS, instrumentOf, type PlayedNote } from './instruments'

/** What a piece may set, and how it is where it doesn't. */
const usual = { tempo: 96, beats: 4, swing: 0, loose: 6, room: 1.1, wet: -13, loudness: -20, stars: 0 }
type Setting = keyof typeof usual

export interface Song extends Record<Setting, number> {
  name: string
  title: string
  parts: Part[]
  /** The tunes by their names, written out bar by bar. */
  tunes: Record<string, string>
  /** The lines of each section by the names of their parts, and its "chords". */
  sections: Record<string, Record<string, string>>
  /** The sections as they are played one after the other. */
  form: string[]
}

interface Part {
  name: string
  instrument: string
  level: number
  around: string
  touch: number
  cut: number
  wet: number
}

/** A note where it is written: `at` and `beats` are counted in beats, and a `figure` follows the chords. */
interface WrittenNote {
  at: number
  beats: number
  pitch: number
  accent: string
  figure: boolean
}

type Struck = Pick<WrittenNote, 'pitch' | 'accent' | 'figure'>

interface Note extends WrittenNote, PlayedNote {}

/** A chord by its pitch classes; `low` is what the bass plays. */
interface Chord {
  at: number
  beats: number
  tones: number[]
  root: number
  low: number
  fifth: number
}

export interface PlayedSong {
  notes: Map<Part, Note[]>
  chords: Chord[]
  bars: number
  seconds: number
}

const LETTERS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 }
const SIGNS: Record<string, number> = { '#': 1, b: -1 }
const CHORDS: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [4, 10, 0],
  m7: [3, 7, 10],
  maj7: [4, 7, 11],
  6: [4, 7, 9],
  add9: [2, 4, 7],
  madd9: [2, 3, 7],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
  9: [2, 4, 10],
  maj9: [2, 4, 11],
  dim: [0, 3, 6],
  m7b5: [3, 6, 10],
  '7sus4': [0, 5, 10],
}

const pitchClass = (letter: string, sign = '') => LETTERS[letter.toLowerCase()]! + (SIGNS[sign] ?? 0)

export function pitchOf(name: string): number {
  const [, letter, sign, octave] = /^([a-g])([#b]?)(\d)$/.exec(name) ?? []
  if (!letter) throw new Error(`"${name}" is no note`)
  return 12 * (Number(octave) + 1) + pitchClass(letter, sign)
}

function chordOf(name: string): Pick<Chord, 'tones' | 'root' | 'low' | 'fifth'> {
  const [, letter, sign, kind = '', lowLetter, lowSign] =
    /^([A-G])([#b]?)([^/]*)(?:\/([A-G])([#b]?))?$/.exec(name) ?? []
  const quality = CHORDS[kind]
  if (!letter || !quality) throw new Error(`"${name}" is no chord`)
  const root = pitchClass(letter, sign) + 12
  const low = lowLetter ? pitchClass(lowLetter, lowSign) + 12 : root
  return {
    tones: quality.map(step => (root + step) % 12),
    root: root % 12,
    low: low % 12,
    fifth: (root + (quality.includes(6) ? 6 : 7)) % 12,
  }
}

/** The bars of a line; "%" is the last one again. */
function barsOf(line: string): string[] {
  const bars = line
    .split('|')
    .map(bar => bar.trim())
    .filter(Boolean)
  return bars.map((_, index) => bars.slice(0, index + 1).findLast(bar => bar !== '%')!)
}

function partOf([name = '', instrument = '', ...options]: string[]): Part {
  const given = (option: string) => {
    const at = options.indexOf(option)
    return at < 0 ? undefined : options[at + 1]
  }
  return {
    name,
    instrument,
    level: Number(given('level') ?? 0),
    around: given('around') ?? 'e4',
    touch: Number(given('touch') ?? 78),
    cut: Number(given('cut') ?? 60),
    wet: Number(given('wet') ?? (instrumentOf(instrument).drums ? -8 : 0)),
  }
}

const isSetting = (word: string): word is Setting => word in usual

export function readSong(text: string, name: string): Song {
  const song: Song = { name, title: name, ...usual, parts: [], tunes: {}, sections: {}, form: [] }
  const lines = text
    .replace(/\n[ \t]+(?=\S)/g, ' ')
    .split('\n')
    .map(line => line.trim())
    .filter(line => line && !line.startsWith('#'))
  let section: Record<string, string> = {}
  for (const line of lines) {
    const [word = '', ...rest] = line.split(/\s+/)
    const value = line.slice(word.length).trim()
    const [first = '', second, third = ''] = rest
    if (word === 'part') {
      song.parts.push(partOf(rest))
    } else if (word === 'tune') {
      song.tunes[first] = value.slice(first.length)
    } else if (word === 'section') {
      section = second === 'like' ? { ...song.sections[third] } : {}
      song.sections[first] = section
    } else if (word === 'chords' || song.parts.some(part => part.name === word)) {
      if (value === 'rests') delete section[word]
      else section[word] = value
    } else if (word === 'form') {
      song.form = rest
    } else if (word === 'title') {
      song.title = value
    } else if (isSetting(word)) {
      song[word] = Number(value)
    } else {
      throw new Error(`${name}: what is "${word}"?`)
    }
  }
  return song
}

/** All notes of a piece for each part, and its length. */
export function perform(song: Song): PlayedSong {
  const written = new Map<Part, WrittenNote[]>(song.parts.map(part => [part, []]))
  const chords: Chord[] = []
  let bars = 0
  for (const sectionName of song.form) {
    const section = song.sections[sectionName]
    if (!section) throw new Error(`${song.name}: no section "${sectionName}"`)
    const chordBars = barsOf(section.chords ?? '')
    const sectionChords = chordsOf(chordBars, bars, song.beats)
    chords.push(...sectionChords)
    for (const [part, notes] of written) {
      const line = section[part.name]
      if (line === undefined) continue
      try {
        const others = [...written.values()].flat()
        notes.push(...partNotes(song, part, line, sectionChords, chordBars.length, bars, others))
      } catch (error) {
        throw new Error(`${song.name}, section ${sectionName}, ${part.name}`, { cause: error })
      }
    }
    bars += chordBars.length
  }
  return { notes: asPlayed(song, written), chords, bars, seconds: bars * song.beats * (60 / song.tempo) }
}

/** The chords of a section, whose bars begin with the bar `from` of the piece. */
const chordsOf = (bars: string[], from: number, beats: number): Chord[] =>
  bars.flatMap((bar, index) =>
    bar.split(/\s+/).map((chord, i, all) => ({
      ...chordOf(chord),
      at: (from + index + i / all.length) * beats,
      beats: beats / all.length,
    })),
  )

/** Gives every note its time and its strength; nobody plays quite like a clock. */
function asPlayed(song: Song, written: Map<Part, WrittenNote[]>): Map<Part, Note[]> {
  const random = dice(song.name)
  const beat = 60 / song.tempo
  const swung = (at: number) => (Math.abs((at % 1) - 0.5) < 0.01 ? at + song.swing : at)
  const playedBy = (part: Part) => {
    const { drums = false, early = 0, hold = 1 } = instrumentOf(part.instrument)
    const loose = drums ? 0 : song.loose / 1000
    return (note: WrittenNote): Note => {
      const from = swung(note.at)
      const to = swung(note.at + note.beats)
      return {
        ...note,
        start: from * beat + (random() - 0.5) * loose - early,
        length: (to - from) * beat * hold,
        velocity: part.touch + shade(note, song, drums) + (random() - 0.5) * 6,
      }
    }
  }
  return new Map(Array.from(written, ([part, notes]) => [part, notes.map(playedBy(part))]))
}

const ACCENTS: Record<string, number> = { '!': 16, '?': -20 }

/** A phrase of four bars swells to its third and ends softly; the first beat of a bar leads. */
function shade(note: WrittenNote, song: Song, drums: boolean): number {
  const inBar = note.at % song.beats
  const inPhrase = (note.at / song.beats) % 4
  const arch = drums ? 0 : 9 * Math.sin((Math.PI * Math.min(inPhrase, 3.9)) / 4.4) - 5
  return pulse(inBar) + arch + (ACCENTS[note.accent] ?? 0)
}

function pulse(inBar: number): number {
  if (inBar < 0.01) return 6
  return Number.isInteger(inBar * 2) ? 0 : -5
}

/** A line is written out bar by bar, or names a tune, which it may play higher or lower. */
function partNotes(
  song: Song,
  part: Part,
  line: string,
  chords: Chord[],
  barCount: number,
  barAt: number,
  others: WrittenNote[],
): WrittenNote[] {
  const [, tuneName, shift = 0] = /^@(\w+)\s*([+-]\d+)?$/.exec(line) ?? []
  const tune = tuneName ? song.tunes[tuneName] : line
  if (!tune) throw new Error(`no tune "${tuneName}"`)
  const written = barsOf(tune)
  if (barCount % written.length) throw new Error(`${written.length} bars do not fill ${barCount}`)
  const struck = instrumentOf(part.instrument).drums ? strokes : pitched(part, Number(shift), chords, others)
  const notes: WrittenNote[] = []
  let sounding: WrittenNote[] = []
  for (let bar = 0; bar < barCount; bar++) {
    const steps = written[bar % written.length]!.split(/\s+/)
    const beats = song.beats / steps.length
    for (const [index, step] of steps.entries()) {
      if (step === '-') {
        for (const note of sounding) note.beats += beats
        continue
      }
      const at = (barAt + bar) * song.beats + index * beats
      sounding = step === '.' ? [] : struck(step, at).map(note => ({ ...note, at, beats }))
      notes.push(...sounding)
    }
  }
  return notes
}

/** The three chord tones that an accompaniment plays. */
interface Voicing {
  chord: Chord
  pitches: [number, number, number]
}

/** Reads the steps of an instrument that plays notes, or follows the chords. */
function pitched(
  part: Part,
  shift: number,
  chords: Chord[],
  others: WrittenNote[],
): (step: string, at: number) => Struck[] {
  const centre = pitchOf(part.around)
  let voicing: Voicing | undefined
  return (step, at) => {
    const [, body = '', accent = ''] = /^(.*?)([!?]?)$/.exec(step) ?? []
    const chord = chords.findLast(each => each.at <= at + 1e-6)!
    const together = others.filter(note => Math.abs(note.at - at) < 0.01)
    if (/^[1-4]+$/.test(body)) {
      if (voicing?.chord !== chord) voicing = lead(voicing, chord, centre)
      const tones = [...voicing.pitches, voicing.pitches[0] + 12]
      const pitches = [...body].map(voice => tones[Number(voice) - 1]!)
      const heard = pitches.length > 1 ? pitches : [besideTune(pitches[0]!, voicing.pitches, together)]
      return heard.map(pitch => ({ pitch, accent, figure: true }))
    }
    if (/^[rfon]$/.test(body)) {
      const isFresh = Math.abs(chord.at - at) < 0.01
      const following = chords[chords.indexOf(chord) + 1] ?? chords[0]!
      const tune = together.filter(note => !note.figure).map(note => note.pitch % 12)
      const pitch = bassNote(body === 'f' && isFresh ? 'r' : body, chord, following, centre, tune)
      return [{ pitch, accent, figure: false }]
    }
    return body.split('+').map(each => ({ pitch: pitchOf(each) + shift, accent, figure: false }))
  }
}

/** A step of a drum part: a letter for each drum, each with its own accent. */
function strokes(step: string): Struck[] {
  return Array.from(step.matchAll(/([a-zA-Z])([!?]?)/g), ([, letter = '', accent = '']) => {
    const pitch = DRUMS[letter]
    if (!pitch) throw new Error(`no drum "${letter}"`)
    return { pitch, accent, figure: false }
  })
}

/** An accompaniment that strikes together with the tune takes another chord tone than the tune's own or its neighbour. */
function besideTune(pitch: number, chordPitches: number[], tune: WrittenNote[]): number {
  const isFree = (candidate: number) => tune.every(note => ![0, 1, 11].includes(Math.abs(note.pitch - candidate) % 12))
  return isFree(pitch) ? pitch : (chordPitches.find(isFree) ?? pitch)
}

const nearest = (pitchClass: number, centre: number) => centre + ((((pitchClass - centre) % 12) + 18) % 12) - 6

/**
 * r root, f fifth (the root where a chord begins, the third where the tune has the fifth), o the root an octave up, n a
 * step towards the next root.
 */
function bassNote(kind: string, chord: Chord, following: Chord, centre: number, tune: number[]): number {
  const root = nearest(chord.low, centre)
  if (kind === 'r') return root
  if (kind === 'o') return root + 12
  if (kind === 'f') {
    const third = chord.tones.find(tone => [3, 4].includes((tone - chord.root + 12) % 12))
    return nearest(tune.includes(chord.fifth) && third !== undefined ? third : chord.fifth, centre + 2)
  }
  const goal = nearest(following.low, centre)
  const [near, further] = goal >= root ? [goal - 1, goal - 2] : [goal + 2, goal + 1]
  const scale = [0, 2, 4, 5, 7, 9, 11]
  return [near, further].find(pitch => scale.includes(((pitch % 12) + 12) % 12)) ?? near
}

/** The three chord tones in close position that move least from the last ones, not in parallel with the bass. */
function lead(before: Voicing | undefined, chord: Chord, centre: number): Voicing {
  const possible = [0, 1, 2].flatMap(turn =>
    [-12, 0, 12].map((octave): Voicing => {
      const low = nearest(chord.tones[turn]!, centre - 3) + octave
      const middle = above(low, chord.tones[(turn + 1) % 3]!)
      const high = above(middle, chord.tones[(turn + 2) % 3]!)
      return { chord, pitches: [low, middle, high] }
    }),
  )
  const costs = possible.map(voicing => costOf(voicing, before, centre))
  return possible[costs.indexOf(Math.min(...costs))]!
}

/** The next pitch of this class above another one. */
const above = (pitch: number, pitchClass: number) => pitch + ((((pitchClass - pitch) % 12) + 12) % 12 || 12)

function costOf({ pitches, chord }: Voicing, before: Voicing | undefined, centre: number): number {
  const [low, middle, high] = pitches
  let cost = 0.7 * Math.abs(middle - centre) + Math.max(0, high - low - 12)
  if (!before) return cost
  for (const [i, pitch] of pitches.entries()) {
    const was = before.pitches[i]!
    cost += Math.abs(pitch - was)
    const interval = (pitch - chord.low + 120) % 12
    const intervalBefore = (was - before.chord.low + 120) % 12
    if (pitch !== was && interval === intervalBefore && (interval === 0 || interval === 7)) cost += 3
  }
  return cost
}

/** Faults that a listener would hear; each is a sentence. */
export function faults(song: Song, { notes, chords }: PlayedSong): string[] {
  const found: string[] = []
  const pitched = [...notes].filter(([part]) => !instrumentOf(part.instrument).drums)
  const events = pitched.flatMap(([part, played]) => played.map(note => ({ ...note, part: part.name })))
  const voicesAt = (at: number) =>
    events.filter(other => other.at <= at + 1e-6 && other.at + other.beats > at + 1e-6).length
  const crowded = events.find(note => voicesAt(note.at) > 4)
  if (crowded) found.push(`${voicesAt(crowded.at)} voices at beat ${crowded.at}`)
  const scale = new Set([0, 2, 4, 5, 7, 9, 11])
  const strange = events.filter(note => !scale.has(note.pitch % 12)).length
  if (strange > events.length * 0.04) found.push(`${strange} of ${events.length} notes lie outside C major`)
  const tune = events.filter(
    note => note.part === song.parts[0]?.name && note.at % (song.beats / 2) < 0.01 && note.beats >= 1,
  )
  const outside = tune.filter(note => {
    const chord = chords.findLast(each => each.at <= note.at + 1e-6)!
    return ![...chord.tones, chord.root].includes(note.pitch % 12)
  })
  if (outside.length > tune.length * 0.2) {
    const beats = outside.map(note => note.at)
    found.push(`${outside.length} of ${tune.length} long strong notes are no chord tones: beats ${beats}`)
  }
  return found
}
