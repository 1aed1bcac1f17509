// Brings what is spoken to the loudness of the app's other voices, as ears measure it (ITU-R BS.1770).

/** A sound at 16,000 samples a second, from -32,768 to 32,767. */
export type Samples = Int16Array | Float32Array

/** The loudness of all voices, in LUFS. */
const aloud = -12
const highest = 0.9 * 32767

/** Lengths in samples. */
const block = 6400
const step = 1600
const frame = 64

/**
 * Gives samples the loudness of the app's other voices. Where a peak would go too high, the voice is turned down for a
 * moment.
 */
export function asLoudAsAll(samples: Samples): Samples {
  const gain = 10 ** ((aloud - loudnessOf(samples)) / 20)
  const gains = limits(samples, highest / gain)
  return samples.map((sample, index) => {
    const at = Math.floor(index / frame)
    const part = (index % frame) / frame
    return sample * gain * (gains[at]! * (1 - part) + gains[at + 1]! * part)
  })
}

const mean = (list: number[]) => list.reduce((sum, power) => sum + power, 0) / list.length

/** The loudness in LUFS, without the pauses. */
function loudnessOf(samples: Samples): number {
  const weightedSamples = weighted(samples)
  const powers: number[] = []
  for (let from = 0; from === 0 || from + block <= weightedSamples.length; from += step) {
    const part = weightedSamples.subarray(from, from + block)
    powers.push(part.reduce((sum, sample) => sum + sample * sample, 0) / part.length)
  }
  const pause = mean(powers) / 10
  // The factor 2 stands for two loudspeakers, one for each ear.
  return -0.691 + 10 * Math.log10(2 * mean(powers.filter(power => power >= pause)) + 1e-9)
}

/** The samples as ears hear them: treble is heard better than bass. */
function weighted(samples: Samples): Float32Array {
  const result = new Float32Array(samples.length)
  let x1 = 0
  let x2 = 0
  let y1 = 0
  let y2 = 0
  for (let index = 0; index < samples.length; index++) {
    const x = samples[index]! / 32768
    const y = 1.443295 * x - 1.831575 * x1 + 0.681659 * x2 + 1.101534 * y1 - 0.394912 * y2
    x2 = x1
    x1 = x
    y2 = y1
    y1 = y
    result[index] = y
  }
  return result
}

/**
 * How far to turn down at each border between two frames; after a peak, the volume comes back within a tenth of a
 * second.
 */
function limits(samples: Samples, highest: number): number[] {
  const peaks = [0]
  for (let from = 0; from < samples.length; from += frame) peaks.push(peakIn(samples.subarray(from, from + frame)))
  let gain = 1
  return [...peaks, 0].slice(1).map((peak, index) => {
    gain = Math.min(1 - (1 - gain) * 0.92, highest / Math.max(highest, peak, peaks[index]!))
    return gain
  })
}

function peakIn(samples: Samples): number {
  let peak = 0
  for (const sample of samples) peak = Math.max(peak, Math.abs(sample))
  return peak
}
