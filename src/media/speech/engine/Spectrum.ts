/** 16 kHz sound as 40 band powers every 10 ms, the way the ear groups frequencies. */
export const SAMPLE_RATE = 16000
export const BANDS = 40
const FRAMES_PER_SECOND = 100

const WINDOW = 400
const HOP = SAMPLE_RATE / FRAMES_PER_SECOND
const FFT = 512
const LOWEST_HZ = 100
const HIGHEST_HZ = 7200

const hann = Float32Array.from({ length: WINDOW }, (_, i) => 0.5 - 0.5 * Math.cos((2 * Math.PI * i) / WINDOW))
const cosines = Float32Array.from({ length: FFT / 2 }, (_, i) => Math.cos((2 * Math.PI * i) / FFT))
const sines = Float32Array.from({ length: FFT / 2 }, (_, i) => Math.sin((2 * Math.PI * i) / FFT))
const reversed = Uint16Array.from({ length: FFT }, (_, i) => {
  let result = 0
  for (let bit = 1, mirror = FFT / 2; bit < FFT; bit <<= 1, mirror >>= 1) if (i & bit) result |= mirror
  return result
})

interface Band {
  firstBin: number
  weights: number[]
}

const bands: Band[] = (() => {
  const mel = (hertz: number) => 1127 * Math.log1p(hertz / 700)
  const hertz = (value: number) => 700 * Math.expm1(value / 1127)
  const edges = Array.from({ length: BANDS + 2 }, (_, i) =>
    hertz(mel(LOWEST_HZ) + ((mel(HIGHEST_HZ) - mel(LOWEST_HZ)) * i) / (BANDS + 1)),
  )
  return Array.from({ length: BANDS }, (_, band) => {
    const [low = 0, middle = 0, high = 0] = edges.slice(band, band + 3)
    const firstBin = Math.ceil((low * FFT) / SAMPLE_RATE)
    const weights: number[] = []
    for (let bin = firstBin; (bin * SAMPLE_RATE) / FFT < high; bin++) {
      const f = (bin * SAMPLE_RATE) / FFT
      weights.push(Math.min((f - low) / (middle - low), (high - f) / (high - middle)))
    }
    return { firstBin, weights }
  })
})()

/** Takes samples as they arrive and keeps the frames of the whole recording. */
export class Spectrum {
  frames = 0
  private powers = new Float32Array(BANDS * 512)
  private rest = new Float32Array(0)
  private readonly real = new Float32Array(FFT)
  private readonly imaginary = new Float32Array(FFT)

  add(samples: Float32Array): void {
    const sound = new Float32Array(this.rest.length + samples.length)
    sound.set(this.rest)
    sound.set(samples, this.rest.length)
    let start = 0
    for (; start + WINDOW <= sound.length; start += HOP) this.addFrame(sound, start)
    this.rest = sound.slice(start)
  }

  /** Band powers, frame after frame. */
  values(): Float32Array {
    return this.powers.subarray(0, this.frames * BANDS)
  }

  private addFrame(sound: Float32Array, start: number): void {
    const { real, imaginary } = this
    for (let i = 0; i < FFT; i++) {
      const from = reversed[i]!
      real[i] = from < WINDOW ? sound[start + from]! * hann[from]! : 0
    }
    imaginary.fill(0)
    for (let half = 1; half < FFT; half *= 2) {
      const step = FFT / 2 / half
      for (let block = 0; block < FFT; block += 2 * half) {
        for (let k = 0; k < half; k++) {
          const c = cosines[k * step]!
          const s = sines[k * step]!
          const low = block + k
          const high = low + half
          const re = real[high]! * c + imaginary[high]! * s
          const im = imaginary[high]! * c - real[high]! * s
          real[high] = real[low]! - re
          imaginary[high] = imaginary[low]! - im
          real[low] = real[low]! + re
          imaginary[low] = imaginary[low]! + im
        }
      }
    }
    if ((this.frames + 1) * BANDS > this.powers.length) {
      const larger = new Float32Array(this.powers.length * 2)
      larger.set(this.powers)
      this.powers = larger
    }
    const out = this.frames * BANDS
    for (let band = 0; band < BANDS; band++) {
      const { firstBin, weights } = bands[band]!
      let sum = 0
      for (let i = 0; i < weights.length; i++) {
        const bin = firstBin + i
        sum += weights[i]! * (real[bin]! ** 2 + imaginary[bin]! ** 2)
      }
      this.powers[out + band] = sum
    }
    this.frames++
  }
}
