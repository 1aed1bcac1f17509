import { clock } from '@/platform/clock'

export interface Particle {
  x: number
  y: number
  scale: number
  /** The number of the particle's picture in the sheet. */
  frame: number
  colour: string
  /** The particle's speed in design pixels for each frame. */
  dx: number
  dy: number
}

interface Area {
  width: number
  height: number
}

/** The size of one picture of the sheet, and how many it has. */
interface Sheet extends Area {
  frames: number
}

/** Moves all particles by one frame, removes those that have left the area, and adds new ones. */
export type ParticleStep = (particles: Particle[], area: Area, sheet: Sheet) => Particle[]

const between = (from: number, to: number) => from + clock.random() * (to - from)
const moved = (particle: Particle) => ({ ...particle, x: particle.x + particle.dx, y: particle.y + particle.dy })

interface Dots {
  colours: readonly [string, string]
  count?: number
  /** Where new particles begin, as parts of the width and the height. */
  across?: readonly [number, number]
  down?: readonly [number, number]
}

export function floatingDots({ colours, count = 40, across = [0, 1], down = [0, 0.7] }: Dots): ParticleStep {
  return (particles, { width, height }, { frames }) => {
    const all = [...particles]
    if (all.length < count) {
      all.push({
        colour: colours[clock.random() < 0.5 ? 0 : 1],
        x: between(width * across[0], width * across[1]),
        y: between(height * down[0], height * down[1]),
        scale: between(0.1, 0.4),
        frame: Math.floor(clock.random() * frames),
        dx: between(0.1, 1),
        dy: between(0, -0.1),
      })
    }
    return all.map(moved).filter(({ x, y }) => x >= 0 && x < width && y >= 0 && y < height)
  }
}

const mostBubbles = 60

export const risingBubbles: ParticleStep = (particles, { width, height }, { frames }) => {
  const all = [...particles]
  if (all.length < mostBubbles) {
    all.push({
      colour: '#706dff',
      x: between(0, width),
      y: between(0.7 * height, 0.95 * height),
      scale: between(0.1, 0.4),
      frame: Math.floor(clock.random() * frames),
      dx: between(-0.1, 0.11),
      dy: between(-0.3, -0.1),
    })
  }
  return all.map(moved).filter(({ x, y }) => x >= 0 && x < width && y + 80 >= 0 && y + 80 < height)
}

/**
 * One or two sheets of fog. Each comes in from beyond the display's edge, as a child would notice one that is suddenly
 * there.
 */
export const driftingFog: ParticleStep = (particles, { width, height }, sheet) => {
  const scale = (height / sheet.height) * 2
  const fog = { y: 0, scale, frame: 0, colour: '#000', dx: 1, dy: 0 }
  const left = (particles.length ? particles : [{ ...fog, x: 0 }]).map(moved).filter(({ x }) => x < width * 1.5)
  return left.length < 2 ? [...left, { ...fog, x: -sheet.width * scale }] : left
}
