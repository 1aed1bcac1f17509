/** Pieces of 30 ms are laid over each other by half; each may move by 10 ms to where it fits the one before it. */
const pieceSeconds = 0.03
const reachSeconds = 0.01
/** The best fit is first looked for on every eighth sample, then around the one found: a voice has nothing finer. */
const strides = [8, 2]

export function soundAtSpeed(sound: AudioBuffer, speed: number): AudioBuffer {
  const channels = Array.from({ length: sound.numberOfChannels }, (_, channel) =>
    atSpeed(sound.getChannelData(channel), speed, sound.sampleRate),
  )
  const result = new AudioBuffer({
    length: Math.max(1, Math.round(sound.length / speed)),
    numberOfChannels: sound.numberOfChannels,
    sampleRate: sound.sampleRate,
  })
  for (const [channel, samples] of channels.entries()) result.copyToChannel(samples, channel)
  return result
}

/** Gives the samples of a voice at another speed, with the same pitch: 2 takes half the time. */
export function atSpeed(samples: Float32Array, speed: number, sampleRate: number): Float32Array<ArrayBuffer> {
  const half = Math.round((pieceSeconds * sampleRate) / 2)
  const reach = Math.round(reachSeconds * sampleRate)
  const result = new Float32Array(Math.round(samples.length / speed))
  const fade = Float32Array.from({ length: half }, (_, index) => 0.5 - 0.5 * Math.cos((Math.PI * index) / half))

  // The place where the last piece would go on: the next piece is chosen to look like that.
  let onward = 0
  for (let to = 0; to < result.length; to += half) {
    const wanted = Math.round(to * speed)
    const from = to === 0 ? 0 : mostAlike(samples, onward, wanted, half, reach)
    for (let index = 0; index < half && to + index < result.length; index++) {
      const rising = fade[index] ?? 1
      const before = samples[onward + index] ?? 0
      const next = samples[from + index] ?? 0
      result[to + index] = before + (next - before) * rising
    }
    onward = from + half
  }
  return result
}

function mostAlike(samples: Float32Array, model: number, wanted: number, length: number, reach: number): number {
  const latest = samples.length - length
  if (model > latest) return Math.min(wanted, latest)
  let best = wanted
  for (const stride of strides) {
    const middle = best
    let highest = Number.NEGATIVE_INFINITY
    const last = Math.min(latest, middle + reach)
    for (let from = Math.max(0, middle - reach); from <= last; from += stride) {
      const likeness = likenessOf(samples, model, from, length, stride)
      if (likeness > highest) {
        highest = likeness
        best = from
      }
    }
    reach = stride
  }
  return best
}

function likenessOf(samples: Float32Array, one: number, other: number, length: number, stride: number): number {
  let product = 0
  let energy = 1e-9
  for (let index = 0; index < length; index += stride) {
    const sample = samples[other + index] as number
    product += (samples[one + index] as number) * sample
    energy += sample * sample
  }
  return product / Math.sqrt(energy)
}
