// Brings what is spoken to the loudness of the app's other voices, as ears measure it (ITU-R BS.1770).

/** The loudness of all voices, in LUFS. */
const aloud = -12
const highest = 0.9 * 32767

/**
 * Gives samples the loudness of the app's other voices. Where a peak would go too high, the voice is turned down for a
 * moment.
 */
export function asLoudAsAll(samples) {
  const gain = 10 ** ((aloud - loudnessOf(samples)) / 20)
  const gains = limits(samples, highest / gain)
  return samples.map((sample, index) => {
    const [at, part] = [Math.floor(index / frame), (index % frame) / frame]
    return sample * gain * (gains[at] * (1 - part) + gains[at + 1] * part)
  })
}

/** Lengths in samples, of which there are 16,000 in a second. */
const [block, step, frame] = [6400, 1600, 64]

/** The loudness in LUFS, without the pauses. */
function loudnessOf(samples) {
  const heard = weighted(samples)
  const powers = []
  for (let from = 0; from === 0 || from + block <= heard.length; from += step) {
    const part = heard.subarray(from, from + block)
    powers.push(part.reduce((sum, sample) => sum + sample * sample, 0) / part.length)
  }
  const mean = list => list.reduce((sum, power) => sum + power, 0) / list.length
  const pause = mean(powers) / 10
  // The factor 2 stands for two loudspeakers, one for each ear.
  return -0.691 + 10 * Math.log10(2 * mean(powers.filter(power => power >= pause)) + 1e-9)
}

/** The samples as ears hear them: treble is heard better than bass. */
function weighted(samples) {
  const heard = new Float32Array(samples.length)
  let [x1, x2, y1, y2] = [0, 0, 0, 0]
  for (let index = 0; index < samples.length; index++) {
    const x = samples[index] / 32768
    const y = 1.443295 * x - 1.831575 * x1 + 0.681659 * x2 + 1.101534 * y1 - 0.394912 * y2
    x2 = x1
    x1 = x
    y2 = y1
    y1 = y
    heard[index] = y
  }
  return heard
}

/** How far to turn down at each border between two frames; after a peak, the volume comes back within a tenth of a second. */
function limits(samples, highest) {
  const peaks = [0]
  for (let from = 0; from < samples.length; from += frame)
    peaks.push(samples.subarray(from, from + frame).reduce((most, sample) => Math.max(most, Math.abs(sample)), 0))
  let gain = 1
  return [...peaks, 0].slice(1).map((peak, index) => {
    gain = Math.min(1 - (1 - gain) * 0.92, highest / Math.max(highest, peak, peaks[index]))
    return gain
  })
}
