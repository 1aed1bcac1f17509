/** A stretch of a movement: where it begins and ends, and how long it takes in relation to the others. */
export type Segment = readonly [from: number, to: number, weight: number]

/** The keyframes of a style property for a value that goes through all stretches. */
export function segmentFrames(segments: readonly Segment[], style: (value: number) => Keyframe): Keyframe[] {
  const whole = segments.reduce((sum, [, , weight]) => sum + weight, 0)
  let passed = 0
  const frames = segments.map(([from, , weight]) => {
    const offset = passed / whole
    passed += weight
    return { ...style(from), offset, easing: 'ease-in-out' }
  })
  const [, end = 0] = segments.at(-1) ?? []
  return [...frames, { ...style(end), offset: 1 }]
}
