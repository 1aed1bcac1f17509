// Signals are Float32Array, stereo ones are [left, right]; all at one rate.
export const RATE = 48000

export const decibels = gain => 20 * Math.log10(Math.max(gain, 1e-9))
export const gainOf = db => 10 ** (db / 20)
export const silence = samples => [new Float32Array(samples), new Float32Array(samples)]

/** The same numbers on every run, so that every render gives the same file. */
export function dice(seedText) {
  let state = 2166136261
  for (const char of seedText) state = Math.imul(state ^ char.codePointAt(0), 16777619)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}

export function peakOf(channels) {
  let peak = 0
  for (const channel of channels) for (const value of channel) peak = Math.max(peak, Math.abs(value))
  return peak
}

export function scale(channels, gain) {
  for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i] *= gain
  return channels
}

/** Second-order filter; kind: lowpass, highpass, bandpass, or a shelf with its gain in dB. */
export function filter(channel, kind, frequency, q = Math.SQRT1_2, db = 0) {
  const w = (2 * Math.PI * frequency) / RATE,
    cos = Math.cos(w),
    alpha = Math.sin(w) / (2 * q)
  const a = 10 ** (db / 40),
    root = 2 * Math.sqrt(a) * alpha
  const [b0, b1, b2, a0, a1, a2] = {
    lowpass: [(1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    highpass: [(1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    bandpass: [alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha],
    highshelf: [
      a * (a + 1 + (a - 1) * cos + root),
      -2 * a * (a - 1 + (a + 1) * cos),
      a * (a + 1 + (a - 1) * cos - root),
      a + 1 - (a - 1) * cos + root,
      2 * (a - 1 - (a + 1) * cos),
      a + 1 - (a - 1) * cos - root,
    ],
  }[kind]
  return run(channel, [b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0])
}

function run(channel, [b0, b1, b2, a1, a2]) {
  const out = new Float32Array(channel.length)
  let x1 = 0,
    x2 = 0,
    y1 = 0,
    y2 = 0
  for (let i = 0; i < channel.length; i++) {
    const x = channel[i],
      y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2
    x2 = x1
    x1 = x
    y2 = y1
    y1 = y
    out[i] = y
  }
  return out
}

/** Loudness in LUFS after ITU-R BS.1770; a sound shorter than a block is measured over its own length. */
export function loudness(channels) {
  const weighted = channels.map(channel =>
    run(
      run(channel, [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585]),
      [1, -2, 1, -1.99004745483398, 0.99007225036621],
    ),
  )
  const length = channels[0].length,
    block = Math.min(length, 0.4 * RATE),
    step = Math.max(1, Math.floor(block / 4))
  const powers = []
  for (let start = 0; start + block <= length; start += step) {
    let sum = 0
    for (const channel of weighted) for (let i = start; i < start + block; i++) sum += channel[i] ** 2
    powers.push((sum / block) * (channels.length === 1 ? 2 : 1)) // a mono file sounds from both sides
  }
  const level = power => -0.691 + 10 * Math.log10(Math.max(power, 1e-12))
  const mean = list => list.reduce((sum, power) => sum + power, 0) / Math.max(list.length, 1)
  const heard = powers.filter(power => level(power) > -70)
  const gate = level(mean(heard)) - 10
  return level(mean(heard.filter(power => level(power) > gate)))
}

/** Holds peaks under the ceiling: the gain goes down 2 ms ahead of a peak and comes back in about 60 ms. */
export function limit(channels, ceilingDb) {
  const ceiling = gainOf(ceilingDb),
    length = channels[0].length,
    ahead = Math.round(0.002 * RATE)
  if (peakOf(channels) <= ceiling) return channels
  const wanted = new Float32Array(length).fill(1)
  for (const channel of channels)
    for (let i = 0; i < length; i++) wanted[i] = Math.min(wanted[i], ceiling / Math.max(Math.abs(channel[i]), ceiling))
  const back = Math.exp(-1 / (0.06 * RATE))
  const lowest = new Float32Array(length)
  for (let i = 0; i < length; i++) {
    let least = 1
    for (let j = i; j <= Math.min(i + ahead, length - 1); j++) if (wanted[j] < least) least = wanted[j]
    lowest[i] = least
  }
  let gain = 1
  for (let i = 0; i < length; i++) {
    gain = Math.min(lowest[i], 1 - (1 - gain) * back)
    for (const channel of channels) channel[i] *= gain
  }
  return channels
}

function fft(re, im, inverse) {
  const n = re.length
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1
    for (; j & bit; bit >>= 1) j ^= bit
    j ^= bit
    if (i < j) {
      ;[re[i], re[j]] = [re[j], re[i]]
      ;[im[i], im[j]] = [im[j], im[i]]
    }
  }
  for (let size = 2; size <= n; size <<= 1) {
    const half = size >> 1,
      angle = ((inverse ? 2 : -2) * Math.PI) / size
    const cos = new Float64Array(half),
      sin = new Float64Array(half)
    for (let k = 0; k < half; k++) {
      cos[k] = Math.cos(angle * k)
      sin[k] = Math.sin(angle * k)
    }
    for (let start = 0; start < n; start += size) {
      for (let k = 0; k < half; k++) {
        const a = start + k,
          b = a + half
        const x = re[b] * cos[k] - im[b] * sin[k],
          y = re[b] * sin[k] + im[b] * cos[k]
        re[b] = re[a] - x
        im[b] = im[a] - y
        re[a] += x
        im[a] += y
      }
    }
  }
}

/** A small wooden room: noise that fades, its treble first, a little different for each ear. */
function roomEcho(seconds) {
  const random = dice('room'),
    length = Math.round(seconds * 1.2 * RATE),
    delay = Math.round(0.011 * RATE)
  const ears = [0, 1].map(() => {
    const noise = Float32Array.from({ length }, () => random() * 2 - 1)
    const dark = filter(noise, 'lowpass', 1800),
      bright = filter(filter(noise, 'highpass', 1800), 'lowpass', 6500)
    const ear = new Float32Array(length)
    for (let i = delay; i < length; i++) {
      const t = (i - delay) / RATE,
        soft = Math.min(1, t / 0.008)
      ear[i] =
        soft * (dark[i] * Math.exp((-6.9 * t) / seconds) + 0.7 * bright[i] * Math.exp((-6.9 * t) / (seconds * 0.5)))
    }
    const clean = filter(ear, 'highpass', 180)
    const energy = Math.sqrt(clean.reduce((sum, value) => sum + value * value, 0))
    return clean.map(value => value / energy)
  })
  return ears
}

const rooms = new Map()

/** What the room gives back for a mono sound; the result is longer by the echo. */
export function reverberate(mono, seconds) {
  const size = 131072
  if (!rooms.has(seconds)) {
    const [left, right] = roomEcho(seconds),
      re = new Float64Array(size),
      im = new Float64Array(size)
    re.set(left)
    im.set(right)
    fft(re, im, false)
    rooms.set(seconds, { re, im, tail: left.length })
  }
  const room = rooms.get(seconds),
    step = size - room.tail,
    out = silence(mono.length + room.tail)
  for (let start = 0; start < mono.length; start += step) {
    const re = new Float64Array(size),
      im = new Float64Array(size)
    re.set(mono.subarray(start, Math.min(start + step, mono.length)))
    fft(re, im, false)
    for (let k = 0; k < size; k++) {
      const x = re[k] * room.re[k] - im[k] * room.im[k]
      im[k] = re[k] * room.im[k] + im[k] * room.re[k]
      re[k] = x
    }
    fft(re, im, true)
    for (let i = 0; i < size && start + i < out[0].length; i++) {
      out[0][start + i] += re[i] / size
      out[1][start + i] += im[i] / size
    }
  }
  return out
}
