/** Pieces of 30 ms are laid over each other by half; each may move by 10 ms to where it fits the one before it. */
const pieceSeconds = 0.03
const reachSeconds = 0.01
/** Likeness is judged on every fourth sample: enough for a voice, and sixteen times faster. */
const stride = 4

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

/** The same voice at another speed: 2 takes half the time. The pitch stays. */
export function atSpeed(samples: Float32Array, speed: number, sampleRate: number): Float32Array<ArrayBuffer> {
  const half = Math.round((pieceSeconds * sampleRate) / 2)
  const reach = Math.round(reachSeconds * sampleRate)
  const result = new Float32Array(Math.round(samples.length / speed))
  const fade = Float32Array.from({ length: half }, (_, index) => 0.5 - 0.5 * Math.cos((Math.PI * index) / half))

  // Where the last piece would have gone on by itself: the next piece is chosen to look like that.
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
  let best = wanted
  let highest = Number.NEGATIVE_INFINITY
  for (let from = Math.max(0, wanted - reach); from <= wanted + reach; from += stride) {
    let product = 0
    let energy = 1e-9
    for (let index = 0; index < length; index += stride) {
      const sample = samples[from + index] ?? 0
      product += (samples[model + index] ?? 0) * sample
      energy += sample * sample
    }
    const likeness = product / Math.sqrt(energy)
    if (likeness > highest) {
      highest = likeness
      best = from
    }
  }
  return best
}
