/** One array for each channel, all at one rate. */
export type Sound = Float32Array[]

/** A sound for both ears. */
export type Stereo = [left: Float32Array, right: Float32Array]

export const RATE = 48000

export const gainOf = (decibels: number): number => 10 ** (decibels / 20)

/** The same numbers on every run, so that every render gives the same file. */
export function dice(seedText: string): () => number {
  let state = 2166136261
  for (const char of seedText) state = Math.imul(state ^ char.codePointAt(0)!, 16777619)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}

export function peakOf(channels: Sound): number {
  let peak = 0
  for (const channel of channels) for (const value of channel) peak = Math.max(peak, Math.abs(value))
  return peak
}

/** The sound for one ear. */
export const middleOf = ([left, right]: Stereo): Float32Array => left.map((value, i) => (value + right[i]!) / 2)

export function scale(channels: Sound, gain: number): void {
  for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i]! *= gain
}

type Coefficients = [b0: number, b1: number, b2: number, a1: number, a2: number]

/** A second-order filter. */
export function filter(channel: Float32Array, kind: 'lowpass' | 'highpass', frequency: number): Float32Array {
  const w = (2 * Math.PI * frequency) / RATE
  const cos = Math.cos(w)
  const alpha = Math.sin(w) / (2 * Math.SQRT1_2)
  const [b0, b1] = kind === 'lowpass' ? [(1 - cos) / 2, 1 - cos] : [(1 + cos) / 2, -1 - cos]
  const a0 = 1 + alpha
  return run(channel, [b0 / a0, b1 / a0, b0 / a0, (-2 * cos) / a0, (1 - alpha) / a0])
}

function run(channel: Float32Array, [b0, b1, b2, a1, a2]: Coefficients): Float32Array {
  const out = new Float32Array(channel.length)
  let x1 = 0
  let x2 = 0
  let y1 = 0
  let y2 = 0
  for (let i = 0; i < channel.length; i++) {
    const x = channel[i]!
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2
    x2 = x1
    x1 = x
    y2 = y1
    y1 = y
    out[i] = y
  }
  return out
}

/** Loudness in LUFS after ITU-R BS.1770; a sound shorter than a block is measured over its own length. */
export function loudness(channels: Sound): number {
  const weighted = channels.map(channel =>
    run(
      run(channel, [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585]),
      [1, -2, 1, -1.99004745483398, 0.99007225036621],
    ),
  )
  const length = lengthOf(channels)
  const block = Math.min(length, 0.4 * RATE)
  const step = Math.max(1, Math.floor(block / 4))
  const powers: number[] = []
  for (let start = 0; start + block <= length; start += step) {
    let sum = 0
    for (const channel of weighted) for (let i = start; i < start + block; i++) sum += channel[i]! ** 2
    // A mono file sounds from both sides.
    powers.push((sum / block) * (channels.length === 1 ? 2 : 1))
  }
  const level = (power: number) => -0.691 + 10 * Math.log10(Math.max(power, 1e-12))
  const mean = (list: number[]) => list.reduce((sum, power) => sum + power, 0) / Math.max(list.length, 1)
  const heard = powers.filter(power => level(power) > -70)
  const gate = level(mean(heard)) - 10
  return level(mean(heard.filter(power => level(power) > gate)))
}

/** The samples of each channel. */
export const lengthOf = ([first]: Sound): number => first?.length ?? 0

/** Holds peaks under the ceiling: the gain goes down 2 ms ahead of a peak and comes back in about 60 ms. */
export function limit(channels: Sound, ceilingDb: number): void {
  const ceiling = gainOf(ceilingDb)
  if (peakOf(channels) <= ceiling) return
  const length = lengthOf(channels)
  const wanted = new Float32Array(length).fill(1)
  for (const channel of channels) {
    for (let i = 0; i < length; i++) {
      wanted[i] = Math.min(wanted[i]!, ceiling / Math.max(Math.abs(channel[i]!), ceiling))
    }
  }
  const ahead = Math.round(0.002 * RATE)
  const lowest = new Float32Array(length)
  for (let i = 0; i < length; i++) {
    let least = 1
    for (let j = i; j <= Math.min(i + ahead, length - 1); j++) if (wanted[j]! < least) least = wanted[j]!
    lowest[i] = least
  }
  const back = Math.exp(-1 / (0.06 * RATE))
  let gain = 1
  for (let i = 0; i < length; i++) {
    gain = Math.min(lowest[i]!, 1 - (1 - gain) * back)
    for (const channel of channels) channel[i]! *= gain
  }
}

/** The Fourier transform, in place. */
function transform(re: Float64Array, im: Float64Array, inverse: boolean): void {
  const n = re.length
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1
    for (; j & bit; bit >>= 1) j ^= bit
    j ^= bit
    if (i < j) {
      swap(re, i, j)
      swap(im, i, j)
    }
  }
  for (let size = 2; size <= n; size <<= 1) {
    const half = size >> 1
    const angle = ((inverse ? 2 : -2) * Math.PI) / size
    const cos = new Float64Array(half)
    const sin = new Float64Array(half)
    for (let k = 0; k < half; k++) {
      cos[k] = Math.cos(angle * k)
      sin[k] = Math.sin(angle * k)
    }
    for (let start = 0; start < n; start += size) {
      for (let k = 0; k < half; k++) {
        const a = start + k
        const b = a + half
        const x = re[b]! * cos[k]! - im[b]! * sin[k]!
        const y = re[b]! * sin[k]! + im[b]! * cos[k]!
        re[b] = re[a]! - x
        im[b] = im[a]! - y
        re[a]! += x
        im[a]! += y
      }
    }
  }
}

function swap(list: Float64Array, one: number, other: number): void {
  const kept = list[one]!
  list[one] = list[other]!
  list[other] = kept
}

/** A small wooden room: noise that fades, its treble first, a little different for each ear. */
function roomEcho(seconds: number): Stereo {
  const random = dice('room')
  const length = Math.round(seconds * 1.2 * RATE)
  const delay = Math.round(0.011 * RATE)
  const echo = () => {
    const noise = Float32Array.from({ length }, () => random() * 2 - 1)
    const dark = filter(noise, 'lowpass', 1800)
    const bright = filter(filter(noise, 'highpass', 1800), 'lowpass', 6500)
    const ear = new Float32Array(length)
    for (let i = delay; i < length; i++) {
      const t = (i - delay) / RATE
      const soft = Math.min(1, t / 0.008)
      ear[i] =
        soft * (dark[i]! * Math.exp((-6.9 * t) / seconds) + 0.7 * bright[i]! * Math.exp((-6.9 * t) / (seconds * 0.5)))
    }
    const clean = filter(ear, 'highpass', 180)
    const energy = Math.sqrt(clean.reduce((sum, value) => sum + value * value, 0))
    return clean.map(value => value / energy)
  }
  return [echo(), echo()]
}

const size = 131072

interface Room {
  re: Float64Array
  im: Float64Array
  /** How many samples the echo lasts. */
  tail: number
}

/** The rooms by the seconds of their echo. */
const rooms = new Map<number, Room>()

function roomOf(seconds: number): Room {
  const known = rooms.get(seconds)
  if (known) return known
  const [left, right] = roomEcho(seconds)
  const room = { re: new Float64Array(size), im: new Float64Array(size), tail: left.length }
  room.re.set(left)
  room.im.set(right)
  transform(room.re, room.im, false)
  rooms.set(seconds, room)
  return room
}

/** What the room gives back for a mono sound, for each ear; the result is longer by the echo. */
export function reverberate(mono: Float32Array, seconds: number): Stereo {
  const room = roomOf(seconds)
  const length = mono.length + room.tail
  const left = new Float32Array(length)
  const right = new Float32Array(length)
  const step = size - room.tail
  for (let start = 0; start < mono.length; start += step) {
    const re = new Float64Array(size)
    const im = new Float64Array(size)
    re.set(mono.subarray(start, Math.min(start + step, mono.length)))
    transform(re, im, false)
    for (let k = 0; k < size; k++) {
      const x = re[k]! * room.re[k]! - im[k]! * room.im[k]!
      im[k] = re[k]! * room.im[k]! + im[k]! * room.re[k]!
      re[k] = x
    }
    transform(re, im, true)
    for (let i = 0; i < size && start + i < length; i++) {
      left[start + i]! += re[i]! / size
      right[start + i]! += im[i]! / size
    }
  }
  return [left, right]
}
