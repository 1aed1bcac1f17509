import { convolutionIn } from './convolution'
import { BANDS } from './Spectrum'

/** How well each phone fits each 20 ms of a recording, as logarithms of likelihood; phone 0 is silence. */
export interface Heard {
  frames: number
  phones: number
  fit: Float32Array
  /** 1 for each frame that holds anything like speech. */
  speech: Uint8Array
  /** The first frame's place in the recording. */
  from: number
}

interface Layer {
  inputs: number
  outputs: number
  taps: number
  /** Frames from one tap to the next. */
  reach: number
  /** The place in the memory where the weights begin. */
  weights: number
  bias: number
}

interface Header {
  phones: string[]
  prior: number[]
  tensors: { name: string; shape: number[]; reach: number; scale: number[]; bias: number[] }[]
}

/** A small neural net that tells the phones of English apart. */
export class Listener {
  readonly phones: readonly string[]
  private readonly prior: readonly number[]
  private readonly layers = new Map<string, Layer>()
  private readonly memory = new WebAssembly.Memory({ initial: 1 })
  private readonly convolve = convolutionIn(this.memory)
  /** Numbers in the memory that the weights take. */
  private used = 0

  constructor(model: ArrayBuffer) {
    const size = new DataView(model).getUint32(0, true)
    const header = JSON.parse(new TextDecoder().decode(new Uint8Array(model, 4, size))) as Header // our own file
    this.phones = header.phones
    this.prior = header.prior
    let at = 4 + size
    for (const { name, shape, reach, scale, bias } of header.tensors) {
      const [outputs = 0, inputs = 0, taps = 1] = shape
      const storedWeights = new Int8Array(model, at, outputs * inputs * taps)
      at += storedWeights.length
      const weights = this.used
      const rows = roundUp(outputs, 8)
      this.used += rows * (inputs * taps + 1)
      const numbers = this.numbers(this.used)
      for (let out = 0; out < outputs; out++) {
        for (let input = 0; input < inputs; input++) {
          for (let tap = 0; tap < taps; tap++) {
            numbers[weights + (((out >> 3) * taps + tap) * inputs + input) * 8 + (out & 7)] =
              storedWeights[(out * inputs + input) * taps + tap]! * scale[out]!
          }
        }
      }
      numbers.set(bias, this.used - rows)
      this.layers.set(name, { inputs, outputs, taps, reach, weights, bias: this.used - rows })
    }
  }

  /** Hears band powers; `from` is where they begin in the recording, in frames of 20 ms. */
  hear(powers: Float32Array, from = 0): Heard {
    const { values, speech, colour } = normalise(powers)
    const tint = this.apply('colour', colour, 1)
    const width = tint.length
    let hidden = this.apply('first', values, values.length / BANDS, 2)
    const frames = hidden.length / width
    for (let i = 0; i < hidden.length; i++) hidden[i] = Math.max(0, hidden[i]! + tint[i % width]!)
    hidden = rectify(this.apply('second', hidden, frames))

    const adapt = (ask: string, tell: string, isChild: (frame: number) => number) => {
      const around = meansOf(hidden, width, isChild)
      const situation = this.apply(tell, rectify(this.apply(ask, around, 1)), 1)
      for (let i = 0; i < hidden.length; i++) hidden[i] = hidden[i]! + situation[i % width]!
    }
    const refine = (name: string) => {
      const more = this.apply(name, hidden, frames)
      for (let i = 0; i < hidden.length; i++) hidden[i] = hidden[i]! + Math.max(0, more[i]!)
    }
    adapt('ask', 'tell', t => speech[2 * t]!)
    for (const name of ['third', 'fourth', 'fifth']) refine(name)
    // By now the net knows better than by loudness who is the child.
    const child = this.apply('heed', hidden, frames).map(value => 1 / (1 + Math.exp(-value)))
    adapt('askAgain', 'tellAgain', t => child[t]!)
    for (const name of ['sixth', 'seventh']) refine(name)
    const fit = this.apply('out', hidden, frames)
    return { frames, phones: this.phones.length, fit, speech: this.toLikelihoods(fit, frames), from }
  }

  /** Turns the net's output into likelihoods. Returns which frames hold no silence. */
  private toLikelihoods(fit: Float32Array, frames: number): Uint8Array {
    const count = this.phones.length
    const speech = new Uint8Array(frames)
    for (let t = 0; t < frames; t++) {
      let sum = 0
      for (let p = 0; p < count; p++) sum += Math.exp(fit[t * count + p]!)
      const total = Math.log(sum)
      if (fit[t * count]! < total - Math.LN2) speech[t] = 1
      for (let p = 0; p < count; p++)
        fit[t * count + p] = Math.max(-12, fit[t * count + p]! - total) - PRIOR_WEIGHT * this.prior[p]!
    }
    return speech
  }

  /** Applies one layer: a convolution over time. */
  private apply(name: string, input: Float32Array, frames: number, stride = 1): Float32Array {
    const layer = this.layers.get(name)
    if (!layer) throw new Error(`The speech model has no layer "${name}".`)
    const { inputs, outputs, taps, reach, weights, bias } = layer
    const steps = Math.ceil(frames / stride)
    const width = roundUp(outputs, 8)
    const margin = ((taps - 1) / 2) * reach * inputs
    const to = this.used + 2 * margin + roundUp(steps, 4) * stride * inputs
    const numbers = this.numbers(to + roundUp(steps, 4) * width)
    numbers.fill(0, this.used, to)
    numbers.set(input, this.used + margin)
    this.convolve(
      4 * this.used,
      4 * weights,
      4 * bias,
      4 * to,
      steps,
      4 * stride * inputs,
      taps,
      4 * reach * inputs,
      inputs,
      width,
    )
    if (width === outputs) return numbers.slice(to, to + steps * width)
    const result = new Float32Array(steps * outputs)
    for (let step = 0; step < steps; step++)
      result.set(numbers.subarray(to + step * width, to + step * width + outputs), step * outputs)
    return result
  }

  /** The memory, with room for so many numbers. */
  private numbers(count: number): Float32Array {
    const missing = 4 * count - this.memory.buffer.byteLength
    if (missing > 0) this.memory.grow(Math.ceil(missing / 65536))
    return new Float32Array(this.memory.buffer)
  }
}

const PRIOR_WEIGHT = 0.7

function roundUp(count: number, step: number): number {
  return Math.ceil(count / step) * step
}

function rectify(values: Float32Array): Float32Array {
  for (let i = 0; i < values.length; i++) if (values[i]! < 0) values[i] = 0
  return values
}

/** Takes loudness out, finds the frames that hold speech, and gives their mean spectrum and that of the others: the colour of microphone and speaker, and of the room. */
function normalise(powers: Float32Array) {
  const frames = powers.length / BANDS
  const values = new Float32Array(powers.length)
  const energy = new Float32Array(frames)
  for (let t = 0; t < frames; t++) {
    let sum = 0
    for (let i = t * BANDS; i < (t + 1) * BANDS; i++) {
      sum += powers[i]!
      values[i] = Math.log(powers[i]! + 1e-10)
    }
    energy[t] = Math.log(sum + 1e-9)
  }
  const ranked = energy.slice().sort()
  const top = ranked[Math.floor(0.97 * frames)] ?? 0
  const floor = ranked[Math.floor(0.1 * frames)] ?? 0
  const threshold = Math.max(top - 4.5, (top + floor) / 2)
  const speech = energy.map(value => (value > threshold ? 1 : 0))
  const means = meansOf(values, BANDS, t => speech[t]!)
  const level = means.subarray(0, BANDS).reduce((sum, value) => sum + value, 0) / BANDS
  for (let i = 0; i < values.length; i++) values[i] = Math.max(-7, values[i]! - level) / 2.5
  const colour = meansOf(values, BANDS, t => speech[t]!)
  for (let i = 0; i < BANDS; i++) colour[i] = (means[i]! - level) / 2.5
  return { values, speech, colour }
}

/** The mean of the frames that hold somebody's voice, then that of the others: the child, and the room. Each frame may be some of both. */
function meansOf(values: Float32Array, width: number, isSpeech: (frame: number) => number): Float32Array {
  const sums = new Float32Array(2 * width)
  let speech = 0
  let others = 0
  for (let t = 0; t * width < values.length; t++) {
    const share = isSpeech(t)
    speech += share
    others += 1 - share
    for (let i = 0; i < width; i++) {
      const value = values[t * width + i]!
      sums[i] = sums[i]! + share * value
      sums[width + i] = sums[width + i]! + (1 - share) * value
    }
  }
  return sums.map((sum, i) => sum / Math.max(1, i < width ? speech : others))
}
