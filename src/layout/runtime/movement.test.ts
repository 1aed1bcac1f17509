/*
 * Samples easing curves at single moments and checks property animations half way, at part 0.5.
 * Rows of the property table go through the same steps: build the animation, run it on an empty
 * overrides object, compare what was written. A row that expects undefined stands for a change
 * that gives no animation at all. Turning and unreadable lists have tests of their own, as they
 * need a looser comparison or a thrown error.
 */
import { describe, expect, it } from 'vitest'
import type { FigmaPropertyType } from './componentFile'
import { resolveCurve, SpringCurve } from './easings'
import { buildPropertyAnimation } from './propertyAnimations'

describe('curves', () => {
  it.each([
    ['critically damped', { mass: 1, stiffness: 100, damping: 20 }, 0.1, 0.264],
    ['over-damped', { mass: 1, stiffness: 100, damping: 40 }, 0.1, 0.176],
    ['under-damped, past its end', { mass: 1, stiffness: 100, damping: 5 }, 0.3, 1.43],
    ['without mass', { mass: 0, stiffness: 100, damping: 5 }, 0.3, 0.3],
  ])('a spring %s', (_, spring, time, value) => expect(SpringCurve(spring)(time)).toBeCloseTo(value, 2))

  // One digit of precision accepts a difference below 0.05, which is enough to tell the shapes
  // apart: GENTLE is past its end at 0.6, EASE_IN_BACK is below its start at 0.2.
  it.each([
    ['LINEAR', 0.25, 0.25],
    ['EASE_IN', 0.5, 0.315],
    ['EASE_IN_BACK', 0.2, -0.05],
    ['GENTLE', 0.6, 1.08],
    ['CUSTOM_CUBIC_BEZIER', 0.3, 0.3],
    ['UNKNOWN', 0.3, 0.3],
  ] as const)('%s', (easing, moment, part) => expect(resolveCurve({ easing })(moment)).toBeCloseTo(part, 1))

  it('starts and ends in place, also where a spring still swings', () => {
    // At time 1 the swing of this spring has shrunk to about 0.61 of its size, so an exact 1 can't
    // come from the spring formula alone.
    const curve = resolveCurve({ easing: 'CUSTOM_SPRING', spring: { mass: 1, stiffness: 10, damping: 1 } })
    expect([curve(0), curve(1)]).toEqual([0, 1])
  })
})

describe('what is animated half way', () => {
  const solid = (color: unknown) => ({ type: 'SOLID', color })
  const gradient = (color: string) => ({ type: 'GRADIENT_LINEAR', colors: [color, '#FF0000FF'] })
  const grey = { red: 127.5, green: 127.5, blue: 127.5, alpha: 1 }
  const turned = (angle: number, x: number) => [
    [Math.cos(angle), -Math.sin(angle), x],
    [Math.sin(angle), Math.cos(angle), 0],
  ]
  it.each<[FigmaPropertyType, unknown, unknown, object | undefined]>([
    ['SIZE', [10, 20], [20, 40], { size: { x: 15, y: 30 } }],
    ['OPACITY', 0, 1, { opacity: 0.5 }],
    ['OPACITY', 0, '1', undefined],
    ['TEXT', 'a', 'b', undefined],
    ['FILLS', [solid('#FF000000')], [solid(0xffffffff)], { fills: [grey] }],
    ['FILLS', [solid('#000000')], [solid('#FFFFFF')], undefined],
    // The one fill that can be animated keeps its place in the list.
    [
      'FILLS',
      [solid('#FF000000'), solid('#FF000000')],
      [gradient('#FF000000'), solid('#FFFFFFFF')],
      { fills: [undefined, grey] },
    ],
    ['EFFECTS', [{ type: 'LAYER_BLUR', radius: 4 }], [{ type: 'LAYER_BLUR' }], { effects: [2] }],
    ['VIEW_BOX', { x: 0, width: 10 }, { x: 10, width: 10 }, { viewBox: { left: 5, top: 0, right: 15, bottom: 0 } }],
  ])('%s from %j to %j', (type, from, to, expected) => {
    const overrides = {}
    const animate = buildPropertyAnimation({ type, from, to })
    animate?.(overrides, 0.5)
    expect(animate && overrides).toEqual(expected)
  })

  it('turns the shorter way round and keeps its size', () => {
    const overrides: { transform?: readonly number[] } = {}
    // From -3 to 3 radians is 6 one way but about 0.28 the other, through half a turn. Half way
    // the cosine is therefore -1; the long way would pass angle 0 and give 1.
    const from = turned(-3, 0)
    const to = turned(3, 10)
    buildPropertyAnimation({ type: 'TRANSFORM', from, to })?.(overrides, 0.5)
    const [across = 0, slant = 1] = overrides.transform ?? []
    expect(across).toBeCloseTo(-1)
    expect(slant).toBeCloseTo(0)
  })

  it('fails for a list of something else', () => {
    expect(() => buildPropertyAnimation({ type: 'FILLS', from: [1], to: [2] })).toThrow(TypeError)
  })
})
