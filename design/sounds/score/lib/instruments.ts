import { spawn } from 'node:child_process'
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { availableParallelism, tmpdir } from 'node:os'
import { join } from 'node:path'
import { RATE, type Stereo } from './dsp'

const SAMPLES = process.env.SOUNDFONT ?? '/usr/share/sounds/sf3/MuseScore_General_Full.sf3'

/** An instrument of the sound font. */
interface Instrument {
  bank?: number
  program: number
  drums?: boolean
  /** How much of its written length a note sounds. */
  hold?: number
  /** How many seconds ahead a note starts, where it begins slowly. */
  early?: number
}

const INSTRUMENTS: Record<string, Instrument> = {
  marimba: { program: 12 },
  xylophone: { program: 13 },
  vibraphone: { program: 11 },
  glockenspiel: { program: 9 },
  celesta: { program: 8 },
  musicbox: { program: 10 },
  kalimba: { program: 108 },
  steeldrum: { program: 114 },
  harp: { program: 46 },
  guitar: { program: 24 },
  ukulele: { program: 24, bank: 8 },
  banjo: { program: 105 },
  koto: { program: 107 },
  pizzicato: { program: 45 },
  bass: { program: 32 },
  slapbass: { program: 36 },
  piano: { program: 0 },
  electricpiano: { program: 4 },
  mutedguitar: { program: 28 },
  clarinet: { program: 71, hold: 0.93, early: 0.022 },
  bassoon: { program: 70, hold: 0.85, early: 0.02 },
  flute: { program: 73, hold: 0.93, early: 0.04 },
  recorder: { program: 74, hold: 0.9, early: 0.025 },
  ocarina: { program: 79, hold: 0.92, early: 0.015 },
  panflute: { program: 75, hold: 0.92, early: 0.03 },
  accordion: { program: 21, hold: 0.88, early: 0.03 },
  cello: { program: 42, hold: 0.95, early: 0.06 },
  strings: { program: 49, hold: 1, early: 0.09 },
  trumpet: { program: 56, hold: 0.7, early: 0.01 },
  tuba: { program: 58, hold: 0.75, early: 0.01 },
  square: { program: 80, hold: 0.8 },
  synthbass: { program: 38, hold: 0.85 },
  taiko: { program: 116 },
  timpani: { program: 47 },
  drums: { program: 0, drums: true },
  brushes: { program: 40, drums: true },
  orchestra: { program: 48, drums: true },
}

/** The drums by their letters in a drum part. */
export const DRUMS: Record<string, number> = {
  k: 36,
  s: 38,
  r: 37,
  c: 39,
  h: 42,
  o: 46,
  t: 54,
  m: 70,
  a: 69,
  w: 76,
  W: 77,
  l: 75,
  i: 81,
  j: 80,
  b: 60,
  B: 61,
  g: 63,
  G: 64,
  y: 51,
  x: 85,
  e: 56,
  u: 83,
  T: 45,
  p: 31,
}

export function instrumentOf(name: string): Instrument {
  const instrument = INSTRUMENTS[name]
  if (!instrument) throw new Error(`no instrument "${name}"`)
  return instrument
}

/** A note as it is played; all times are in seconds. */
export interface PlayedNote {
  start: number
  length: number
  pitch: number
  velocity: number
}

const queue: (() => void)[] = []
let free = Math.max(1, availableParallelism())

function next(): void {
  if (free === 0) return
  const begin = queue.shift()
  if (!begin) return
  free--
  begin()
}

const turn = () =>
  new Promise<void>(resolve => {
    queue.push(resolve)
    next()
  })

/** Plays notes, and gives the dry stereo sound, `seconds` long. */
export async function play(name: string, notes: PlayedNote[], seconds: number): Promise<Stereo> {
  const instrument = instrumentOf(name)
  await turn()
  const folder = await mkdtemp(join(tmpdir(), 'sound-'))
  try {
    const midi = join(folder, 'part.mid')
    const raw = join(folder, 'part.raw')
    await writeFile(midi, midiFile(instrument, notes, seconds))
    const quiet = ['-niq', '-R', '0', '-C', '0', '-r', `${RATE}`, '-g', '0.6']
    const settings = ['-o', 'synth.dynamic-sample-loading=1', '-o', 'synth.polyphony=128']
    const written = ['-T', 'raw', '-O', 'float', '-E', 'little', '-F', raw]
    await execute('fluidsynth', [...quiet, ...settings, ...written, SAMPLES, midi])
    const bytes = await readFile(raw)
    const frames = new Float32Array(bytes.buffer, bytes.byteOffset, bytes.length >> 2)
    const length = Math.round(seconds * RATE)
    const side = (first: number) => Float32Array.from({ length }, (_, i) => frames[2 * i + first] ?? 0)
    return [side(0), side(1)]
  } finally {
    await rm(folder, { recursive: true })
    free++
    next()
  }
}

export function execute(program: string, args: string[]): Promise<void> {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, { stdio: ['ignore', 'ignore', 'pipe'] })
    let complaint = ''
    child.stderr.on('data', text => {
      complaint += text
    })
    child.on('error', reject)
    child.on('close', code => (code === 0 ? resolve() : reject(new Error(`${program}: ${complaint}`))))
  })
}

/** The units of time in a MIDI file, in a second. */
const TICKS = 4800

/** When something happens, and the bytes that tell it. */
type MidiEvent = [at: number, status: number, ...data: number[]]

function midiFile({ program, bank = 0, drums = false }: Instrument, notes: PlayedNote[], seconds: number): Buffer {
  const channel = drums ? 9 : 0
  const events: MidiEvent[] = [
    [0, 0xb0 | channel, 0, drums ? 0 : bank],
    [0, 0xc0 | channel, program],
    [0, 0xb0 | channel, 7, 110],
  ]
  for (const { start, length, pitch, velocity } of notes) {
    const from = Math.round(start * TICKS)
    events.push([from, 0x90 | channel, pitch, Math.max(1, Math.min(127, Math.round(velocity)))])
    events.push([Math.max(from + 1, Math.round((start + length) * TICKS) - 1), 0x80 | channel, pitch, 0])
  }
  events.sort((one, other) => one[0] - other[0] || (one[1] & 0xf0) - (other[1] & 0xf0))
  const isSetting = ([at, status]: MidiEvent) => at === 0 && (status & 0xf0) >= 0xb0
  const settings = events.filter(isSetting).sort((one, other) => one[1] - other[1])
  const track = [0, 0xff, 0x51, 3, 0x0f, 0x42, 0x40]
  let now = 0
  for (const [at, ...message] of [...settings, ...events.filter(event => !isSetting(event))]) {
    track.push(...variable(at - now), ...message)
    now = at
  }
  track.push(...variable(Math.round(seconds * TICKS) - now), 0xb0 | channel, 7, 110, 0, 0xff, 0x2f, 0)
  const file = Buffer.alloc(22 + track.length)
  file.write('MThd', 0)
  file.writeUInt32BE(6, 4)
  file.writeUInt16BE(1, 10)
  file.writeUInt16BE(TICKS, 12)
  file.write('MTrk', 14)
  file.writeUInt32BE(track.length, 18)
  file.set(track, 22)
  return file
}

function variable(number: number): number[] {
  const bytes = [number & 127]
  for (let rest = number >> 7; rest > 0; rest >>= 7) bytes.unshift((rest & 127) | 128)
  return bytes
}
