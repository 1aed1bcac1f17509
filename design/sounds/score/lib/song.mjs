// Reads a piece of music (the notation is told in the README) and works out every note of every part.

import { dice } from './dsp.mjs'
import { DRUMS, INSTRUMENTS } from './instruments.mjs'

const LETTERS = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 }
const CHORDS = {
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

export function pitchOf(name) {
  const found = /^([a-g])([#b]?)(\d)$/.exec(name)
  if (!found) throw new Error(`"${name}" is no note`)
  return 12 * (Number(found[3]) + 1) + LETTERS[found[1]] + { '': 0, '#': 1, b: -1 }[found[2]]
}

function chordOf(name) {
  const found = /^([A-G])([#b]?)([^/]*)(?:\/([A-G])([#b]?))?$/.exec(name)
  if (!found || !CHORDS[found[3]]) throw new Error(`"${name}" is no chord`)
  const pitchClass = (letter, sign) => LETTERS[letter.toLowerCase()] + { '': 0, '#': 1, b: -1 }[sign ?? ''] + 12
  const root = pitchClass(found[1], found[2])
  const quality = CHORDS[found[3]]
  return {
    name,
    tones: quality.map(step => (root + step) % 12),
    root: root % 12,
    low: (found[4] ? pitchClass(found[4], found[5]) : root) % 12,
    fifth: (root + (quality.includes(6) ? 6 : 7)) % 12,
  }
}

const bars = text =>
  text
    .split('|')
    .map(bar => bar.trim())
    .filter(Boolean)
    .map((_, index, all) => all[all.findLastIndex((bar, at) => at <= index && bar !== '%')])

export function readSong(text, name) {
  const song = {
    name,
    title: name,
    tempo: 96,
    beats: 4,
    swing: 0,
    loose: 6,
    room: 1.1,
    wet: -13,
    loudness: -20,
    stars: 0,
    parts: [],
    tunes: {},
    sections: {},
  }
  const lines = text
    .replace(/\n[ \t]+(?=\S)/g, ' ')
    .split('\n')
    .filter(line => line.trim() && !line.startsWith('#'))
  let section
  for (const line of lines) {
    const [word, ...rest] = line.trim().split(/\s+/),
      value = line.trim().slice(word.length).trim()
    const part = song.parts.find(each => each.name === word)
    if (word === 'part') {
      const [partName, instrument, ...options] = rest
      if (!INSTRUMENTS[instrument]) throw new Error(`${name}: no instrument "${instrument}"`)
      const entry = {
        name: partName,
        instrument,
        level: 0,
        around: 'e4',
        touch: 78,
        cut: 60,
        wet: INSTRUMENTS[instrument].drums ? -8 : 0,
      }
      for (let i = 0; i < options.length; i += 2)
        entry[options[i]] = options[i] === 'around' ? options[i + 1] : Number(options[i + 1])
      song.parts.push(entry)
    } else if (word === 'tune') {
      song.tunes[rest[0]] = value.slice(rest[0].length)
    } else if (word === 'section') {
      section = song.sections[rest[0]] = rest[1] === 'like' ? { ...song.sections[rest[2]] } : {}
    } else if (word === 'chords' || part) {
      if (value === 'rests') delete section[word]
      else section[word] = value
    } else if (word === 'form') song.form = rest
    else if (word === 'title') song.title = value
    else if (word in song) song[word] = Number(value)
    else throw new Error(`${name}: what is "${word}"?`)
  }
  return song
}

/** All notes of a piece: a list of {start, length, pitch, velocity} in seconds for each part, and its length. */
export function perform(song) {
  const beat = 60 / song.tempo,
    random = dice(song.name)
  const notes = new Map(song.parts.map(part => [part, []]))
  const chordsHeard = []
  let barAt = 0
  for (const sectionName of song.form) {
    const section = song.sections[sectionName]
    if (!section) throw new Error(`${song.name}: no section "${sectionName}"`)
    const chordBars = bars(section.chords)
    const chords = chordBars.flatMap((bar, index) =>
      bar.split(/\s+/).map((chord, i, all) => ({
        ...chordOf(chord),
        at: (barAt + index + i / all.length) * song.beats,
        beats: song.beats / all.length,
      })),
    )
    chordsHeard.push(...chords)
    for (const part of song.parts) {
      const line = section[part.name]
      if (line === undefined) continue
      try {
        const found = partNotes(song, part, line, chords, chordBars.length, barAt, [...notes.values()].flat())
        notes.get(part).push(...found)
      } catch (error) {
        throw new Error(`${song.name}, section ${sectionName}, ${part.name}: ${error.message}`)
      }
    }
    barAt += chordBars.length
  }
  const swung = at => (Math.abs((at % 1) - 0.5) < 0.01 ? at + song.swing : at)
  for (const [part, list] of notes) {
    for (const note of list) {
      const drums = INSTRUMENTS[part.instrument].drums
      const loose = drums ? 0 : song.loose / 1000
      const from = swung(note.at),
        to = swung(note.at + note.beats)
      note.start = from * beat + (random() - 0.5) * loose - (INSTRUMENTS[part.instrument].early ?? 0)
      note.length = (to - from) * beat * (INSTRUMENTS[part.instrument].hold ?? 1)
      note.velocity = part.touch + shade(note, song, drums) + (random() - 0.5) * 6
    }
  }
  return { notes, chords: chordsHeard, bars: barAt, seconds: barAt * song.beats * beat }
}

/** A phrase of four bars swells to its third and ends softly; the first beat of a bar leads. */
function shade(note, song, drums) {
  const inBar = note.at % song.beats,
    inPhrase = (note.at / song.beats) % 4
  const pulse = inBar < 0.01 ? 6 : Number.isInteger(inBar * 2) ? 0 : -5
  const arch = drums ? 0 : 9 * Math.sin((Math.PI * Math.min(inPhrase, 3.9)) / 4.4) - 5
  return pulse + arch + { '!': 16, '?': -20, '': 0 }[note.accent]
}

/** A line is written out bar by bar, or names a tune, which it may play higher or lower. */
function partNotes(song, part, line, chords, barCount, barAt, others) {
  const [, tune, shift = 0] = /^@(\w+)\s*([+-]\d+)?$/.exec(line) ?? []
  if (tune && !song.tunes[tune]) throw new Error(`no tune "${tune}"`)
  const written = bars(tune ? song.tunes[tune] : line)
  if (barCount % written.length) throw new Error(`${written.length} bars do not fill ${barCount}`)
  const struck = INSTRUMENTS[part.instrument].drums ? strokes : pitched(part, Number(shift), chords, others)
  const notes = []
  let sounding = []
  for (let bar = 0; bar < barCount; bar++) {
    const steps = written[bar % written.length].split(/\s+/)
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

/** Reads the steps of an instrument that plays notes, or follows the chords. */
function pitched(part, shift, chords, others) {
  const centre = pitchOf(part.around)
  let voicing
  return (step, at) => {
    const [, body, accent] = /^(.*?)([!?]?)$/.exec(step)
    const chord = chords.findLast(each => each.at <= at + 1e-6)
    const together = others.filter(note => Math.abs(note.at - at) < 0.01)
    const figure = /^[1-4]+$/.test(body)
    let pitches
    if (figure) {
      if (voicing?.chord !== chord) voicing = lead(voicing, chord, centre)
      pitches = [...body].map(voice => (voice === '4' ? voicing.pitches[0] + 12 : voicing.pitches[voice - 1]))
      if (pitches.length === 1) pitches = [besideTune(pitches[0], voicing.pitches, together)]
    } else if (/^[rfon]$/.test(body)) {
      const isFresh = Math.abs(chord.at - at) < 0.01
      const following = chords[chords.indexOf(chord) + 1] ?? chords[0]
      const tune = together.filter(note => !note.figure).map(note => note.pitch % 12)
      pitches = [bassNote(body === 'f' && isFresh ? 'r' : body, chord, following, centre, tune)]
    } else pitches = body.split('+').map(each => pitchOf(each) + shift)
    return pitches.map(pitch => ({ pitch, accent, figure }))
  }
}

/** A step of a drum part: a letter for each drum, each with its own accent. */
function strokes(step) {
  return [...step.matchAll(/([a-zA-Z])([!?]?)/g)].map(([, letter, accent]) => {
    if (!DRUMS[letter]) throw new Error(`no drum "${letter}"`)
    return { pitch: DRUMS[letter], accent }
  })
}

/** An accompaniment that strikes together with the tune takes another chord tone than the tune's own or its neighbour. */
function besideTune(pitch, chordPitches, tune) {
  const free = candidate => tune.every(note => ![0, 1, 11].includes(Math.abs(note.pitch - candidate) % 12))
  return free(pitch) ? pitch : (chordPitches.find(free) ?? pitch)
}

const nearest = (pitchClass, centre) => centre + ((((pitchClass - centre) % 12) + 18) % 12) - 6

/** r root, f fifth (the root where a chord begins, the third where the tune has the fifth), o the root an octave up, n a step towards the next root. */
function bassNote(kind, chord, following, centre, tune) {
  const root = nearest(chord.low, centre)
  if (kind === 'r') return root
  if (kind === 'o') return root + 12
  if (kind === 'f') {
    const third = chord.tones.find(tone => [3, 4].includes((tone - chord.root + 12) % 12))
    return nearest(tune.includes(chord.fifth) && third !== undefined ? third : chord.fifth, centre + 2)
  }
  const goal = nearest(following.low, centre),
    scale = [0, 2, 4, 5, 7, 9, 11]
  const from = goal >= root ? [goal - 1, goal - 2] : [goal + 2, goal + 1]
  return from.find(pitch => scale.includes(((pitch % 12) + 12) % 12)) ?? from[0]
}

/** The three chord tones in close position that move least from the last ones, not in parallel with the bass. */
function lead(before, chord, centre) {
  let best
  for (let turn = 0; turn < 3; turn++) {
    for (const octave of [-12, 0, 12]) {
      const low = nearest(chord.tones[turn], centre - 3) + octave,
        pitches = [low]
      for (let i = 1; i < 3; i++) {
        const tone = chord.tones[(turn + i) % 3]
        pitches.push(pitches.at(-1) + ((((tone - pitches.at(-1)) % 12) + 12) % 12 || 12))
      }
      pitches.sort((a, b) => a - b)
      let cost = 0.7 * Math.abs(pitches[1] - centre) + Math.max(0, pitches[2] - pitches[0] - 12)
      if (before) {
        pitches.forEach((pitch, i) => {
          const move = pitch - before.pitches[i]
          cost += Math.abs(move)
          const interval = (pitch - chord.low + 120) % 12,
            was = (before.pitches[i] - before.chord.low + 120) % 12
          if (move !== 0 && interval === was && (interval === 0 || interval === 7)) cost += 3
        })
      }
      if (!best || cost < best.cost) best = { cost, pitches, chord }
    }
  }
  return best
}

/** Faults that a listener would hear; each is a sentence. */
export function faults(song, { notes, chords }) {
  const found = []
  const events = []
  for (const [part, list] of notes) {
    if (INSTRUMENTS[part.instrument].drums) continue
    for (const note of list) events.push({ ...note, part: part.name })
  }
  for (const note of events) {
    const voices = events.filter(other => other.at <= note.at + 1e-6 && other.at + other.beats > note.at + 1e-6).length
    if (voices > 4) {
      found.push(`${voices} voices at beat ${note.at}`)
      break
    }
  }
  const scale = new Set([0, 2, 4, 5, 7, 9, 11])
  const strange = events.filter(note => !scale.has(note.pitch % 12)).length
  if (strange > events.length * 0.04) found.push(`${strange} of ${events.length} notes lie outside C major`)
  const tune = events.filter(
    note => note.part === song.parts[0].name && note.at % (song.beats / 2) < 0.01 && note.beats >= 1,
  )
  const outside = tune.filter(note => {
    const chord = chords.findLast(each => each.at <= note.at + 1e-6)
    return ![...chord.tones, chord.root].includes(note.pitch % 12)
  })
  if (outside.length > tune.length * 0.2)
    found.push(
      `${outside.length} of ${tune.length} long strong notes are no chord tones: beats ${outside.map(note => note.at)}`,
    )
  return found
}
