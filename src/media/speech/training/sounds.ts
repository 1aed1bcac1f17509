import { readFileSync } from 'node:fs'

/** One of the recordings that make_voices.py, make_gnuspeech.ts and whisper.py list. */
export interface Spoken {
  voice: string
  text: string
  file: string
}

let seed = 1
/** Random numbers that are the same in each run. */
export const dice = () => {
  seed = (seed * 1664525 + 1013904223) >>> 0
  return seed / 2 ** 32
}

export function samplesOf(file: string): Float32Array {
  const bytes = readFileSync(file)
  let at = 12
  while (bytes.toString('latin1', at, at + 4) !== 'data') at += 8 + bytes.readUInt32LE(at + 4)
  const count = Math.min(bytes.readUInt32LE(at + 4), bytes.length - at - 8) >> 1
  return Float32Array.from({ length: count }, (_, i) => bytes.readInt16LE(at + 8 + 2 * i) / 32768)
}

export function joined(...parts: Float32Array[]): Float32Array {
  const whole = new Float32Array(parts.reduce((sum, part) => sum + part.length, 0))
  let at = 0
  for (const part of parts) {
    whole.set(part, at)
    at += part.length
  }
  return whole
}

export const quiet = (seconds: number) => Float32Array.from({ length: 16000 * seconds }, () => (dice() - 0.5) * 0.002)

const PIECE = 320

/** How loud each 20 ms are; 0 for pauses, which are 30 dB softer than the loudest moment. */
function spokenPieces(samples: Float32Array): Float32Array {
  const pieces = new Float32Array(Math.floor(samples.length / PIECE))
  for (let i = 0; i < PIECE * pieces.length; i++) pieces[Math.floor(i / PIECE)]! += samples[i]! ** 2
  const softest = pieces.reduce((loudest, piece) => Math.max(loudest, piece), 0) / 1000
  return pieces.map(piece => (piece > softest ? piece : 0))
}

/** How loud the speech in a recording is: the pauses don't count. */
export function loudness(samples: Float32Array): number {
  const spoken = spokenPieces(samples)
    .filter(piece => piece > 0)
    .sort()
  return Math.sqrt(spoken[Math.floor(0.6 * spoken.length)] ?? 0)
}

/** The sound up to its last voice. */
export function untilSilence(samples: Float32Array): Float32Array {
  return samples.slice(0, PIECE * (1 + spokenPieces(samples).findLastIndex(piece => piece > 0)))
}

export function as(samples: Float32Array, other: Float32Array, decibels = 0): Float32Array {
  const gain = (loudness(other) / (loudness(samples) + 1e-9)) * 10 ** (decibels / 20)
  return samples.map(value => value * gain)
}
