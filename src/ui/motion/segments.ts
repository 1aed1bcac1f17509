/** One stretch of a movement: where it begins and ends, and how long it takes beside the others. */
export type Segment = readonly [from: number, to: number, weight: number]

/** One value on its way through all stretches, as keyframes of a style property. */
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
