/*
 * Feeds pure tones to `atSpeed` and checks that the length changes with the speed while pitch and
 * loudness stay.
 */
import { expect, test } from 'vitest'
import { atSpeed } from './speechSpeed'

const rate = 48_000

function tone(seconds: number, pitch: number): Float32Array {
  return Float32Array.from({ length: seconds * rate }, (_, index) => Math.sin((2 * Math.PI * pitch * index) / rate))
}

/**
 * Counts the upward zero crossings, one for each wave: about 440 of them in one second mean 440
 * Hz.
 */
function pitchOf(samples: Float32Array): number {
  let rises = 0
  for (let index = 1; index < samples.length; index++)
    if ((samples[index - 1] ?? 0) < 0 && (samples[index] ?? 0) >= 0) rises++
  return (rises * rate) / samples.length
}

test.each([
  [0.5, 220],
  [0.8, 440],
  [1.25, 180],
  [2, 330],
])('a voice at speed %s keeps its pitch and its strength', (speed, pitch) => {
  const result = atSpeed(tone(1, pitch), speed, rate)
  expect(result.length / rate).toBeCloseTo(1 / speed, 3)
  expect(Math.abs(pitchOf(result) / pitch - 1)).toBeLessThan(0.03)
  const middle = result.subarray(result.length / 4, result.length / 2)
  const strength = Math.sqrt(middle.reduce((sum, sample) => sum + sample * sample, 0) / middle.length)
  // A full sine has a strength of about 0.707, so this allows a loss of some 8 percent.
  expect(strength).toBeGreaterThan(0.65)
})
