import { expect, test } from 'vitest'
import { driftingFog, floatingDots, type Particle, type ParticleStep, risingBubbles } from './particleRules'

const area = { width: 2208, height: 1242 }

test.each<[string, ParticleStep, { width: number; height: number }, number, number]>([
  ['dots', floatingDots({ colours: ['#fffc32', '#b1ff32'] }), { width: 64, height: 64 }, 30, 40],
  ['bubbles', risingBubbles, { width: 64, height: 64 }, 50, 60],
  ['fog', driftingFog, { width: 1104, height: 621 }, 1, 2],
])('%s are always there, and never too many', (_, step, size, least, most) => {
  let particles: Particle[] = []
  for (let frame = 0; frame < 6000; frame++) {
    particles = step(particles, area, { ...size, frames: 4 })
    expect(particles.length).toBeLessThanOrEqual(most)
    if (frame > 100) expect(particles.length).toBeGreaterThanOrEqual(least)
  }
})

test('no sheet of fog is suddenly there', () => {
  const sheet = { width: 1104, height: 621, frames: 1 }
  let before = driftingFog([], area, sheet)
  for (let frame = 0; frame < 6000; frame++) {
    const now = driftingFog(before, area, sheet)
    for (const { x, scale } of now)
      if (!before.some(known => known.x === x - 1)) expect(x + sheet.width * scale).toBeLessThanOrEqual(0)
    before = now
  }
})
