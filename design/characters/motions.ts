/*
 * Turns a time t from 0 to 1 into a character's pose: offsets for named bones, points for hands to
 * reach, and the names of drawn parts. Small curve helpers (a sine wave, an eased step, a path
 * through key values) feed a table of motions looked up by name. Some motions compute the pose
 * straight from t; others go through a wrapper that turns t into a strength and a loop position
 * and blends the gesture in and out. Nothing is remembered between calls, so the same t gives the
 * same pose and a caller may sample in any order.
 */
import type { Pose } from './pose'

/**
 * The length and the pose function are separate: the pose sees only the fraction t, so a caller
 * has to divide elapsed time by the length to get it. A motion whose loop is [0, 1] has no lead-in
 * or lead-out and repeats as a whole.
 */
export interface Motion {
  /**
   * Time for the whole way from t = 0 to 1, lead-in and lead-out included. With 3 seconds and a
   * loop of [0.16, 0.84], one pass of the loop alone takes 0.68 * 3 = 2.04 seconds.
   */
  seconds: number
  /**
   * The part that can be repeated as long as it is needed: its two ends show the same pose. What lies before and after it
   * leads in from standing and back.
   */
  loop?: [from: number, to: number]
  /** The pose at t from 0 to 1. */
  pose(t: number): Pose
}

/**
 * One full swing while t goes from 0 to 1, between -1 and 1. A positive shift runs ahead and a
 * negative one lags, which is how tails and ears trail the body. Inside a repeated motion t may
 * only be multiplied by whole numbers, as in wave(2 * t): a factor of 1.5 would end half a swing
 * away from where it began, and the loop would jump.
 */
const wave = (t: number, shift = 0) => Math.sin(2 * Math.PI * (t + shift))

/** A wave that comes later, and yet begins at 0 like the resting pose. */
const follow = (t: number, late: number) => wave(t, -late) - wave(-late)

/** 0 to 1 with a soft start and end. */
const ease = (t: number) => {
  // Clamping lets callers pass fractions outside 0 to 1. The gesture wrapper relies on this: after
  // the lead-in its fraction grows beyond 1, and the result has to stay at 1.
  const x = Math.min(Math.max(t, 0), 1)
  // The slope is 0 at both ends, so a movement starts and stops without a jerk, and halfway gives
  // exactly 0.5. A quarter of the way gives 0.0625 * 2.5, about 0.16.
  return x * x * (3 - 2 * x)
}

/** A soft way through key values. */
function through(t: number, keys: [time: number, value: number][]) {
  // Finds the first key later than t, so the times must be in ascending order. Because the
  // comparison is strict, a t that falls exactly on a key starts the segment after it and returns
  // that key's value.
  const next = keys.findIndex(([time]) => time > t)
  // No later key is left, so the last value holds from its time onward. The list must have at
  // least one key, since an empty one would fail here.
  if (next < 0) return keys.at(-1)![1]
  // Before the first key its value holds. The ear flick in `stand` uses this: its first key is at
  // 0.7, and until then the ear rests at 0.
  if (next === 0) return keys[0]![1]
  const [from, a] = keys[next - 1]!
  const [to, b] = keys[next]!
  // Each segment is eased by itself, so the movement comes to rest at every key. The divisor
  // cannot be 0, because the key at `from` is not after t and the one at `to` is. For the keys
  // [0.7, 0] and [0.74, -9], t = 0.72 is halfway and gives -4.5.
  return a + (b - a) * ease((t - from) / (to - from))
}

/** One of the names, which follow each other while t goes from 0 to 1. */
const oneOf = (t: number, names: string[]) => names[Math.floor((((t % 1) + 1) % 1) * names.length)]

/** Eyes that blink once around `when`; `seconds` is the length of the whole motion. */
function blinking(t: number, when: number, seconds: number, open = 'open') {
  // The distance from the blink in seconds, so that a blink is equally quick in long and short
  // motions. The length is passed in separately from the motion's own `seconds`, and the two must
  // be changed together. The distance does not wrap around the ends, so `when` should keep at
  // least 0.11 seconds from 0 and 1 for a whole blink.
  const away = Math.abs(t - when) * seconds
  // The lids are shut for 0.12 seconds and half shut for 0.05 seconds on either side, 0.22 in all.
  // Otherwise `open` is shown, which lets a sad face return to 'sad' after the blink.
  return away < 0.06 ? 'closed' : away < 0.11 ? 'half' : open
}

/**
 * A gesture that comes in, lasts, and goes away again: `amount` is 0 when standing and 1 when fully there, and `beat`
 * goes from 0 to 1 through the loop.
 */
const gesture = (
  seconds: number,
  loop: [number, number],
  pose: (amount: number, beat: number, t: number) => Pose,
): Motion => ({
  seconds,
  loop,
  // The smaller of the two eased ramps wins: the first rises up to loop[0], the second falls from
  // loop[1] on, and between them both are 1. The loop must start after 0 and end before 1, or a
  // ramp divides by zero. `beat` stands still at 0 during the lead-in and at 1 during the
  // lead-out. With [0.16, 0.84], t = 0.08 gives amount 0.5 and beat 0, and t = 0.5 gives amount 1
  // and beat 0.5. The raw t is passed on for blinking, which is timed over the whole motion.
  pose: t =>
    pose(
      Math.min(ease(t / loop[0]), ease((1 - t) / (1 - loop[1]))),
      Math.min(Math.max((t - loop[0]) / (loop[1] - loop[0]), 0), 1),
      t,
    ),
})

/**
 * Mouth shapes for one pass of the loop in `speak`, spread evenly: 12 shapes over 2.04 seconds are
 * 0.17 seconds each. At beat 1 the lookup wraps round to the first shape, the same as at beat 0,
 * so the mouth does not jump when the loop repeats.
 */
const talk = ['open', 'small', 'wide', 'small', 'open', 'closed', 'small', 'open', 'small', 'wide', 'small', 'closed']

/**
 * Looked up by name; a name that is not in the table gives undefined at run time. In the gestures
 * the bone offsets are scaled by `amount` and so vanish at t = 0 and 1. Part names cannot be
 * blended, so they switch once `amount` passes a threshold. In `point`, amount passes 0.4 at about
 * t = 0.087, roughly 0.2 seconds in, and the hand changes back at the mirrored moment before the
 * end. Negative y lifts and positive y lowers.
 */
export const motions: Record<string, Motion> = {
  stand: {
    seconds: 3.6,
    loop: [0, 1],
    // Everything is neutral at t = 0 and again at 1, so other motions can start from here without
    // a jump. That is why the late parts use `follow` and not a shifted `wave`, which would begin
    // off zero. The ear flicks once between 0.7 and 0.82, about 0.43 seconds, well after the blink
    // at 0.45.
    pose: t => ({
      bones: {
        body: { scaleY: 1 + 0.012 * wave(t), scaleX: 1 - 0.008 * wave(t) },
        head: { angle: 1.2 * follow(t, 0.1) },
        nearArm: { angle: 2 * follow(t, 0.1) },
        farArm: { angle: -2 * follow(t, 0.1) },
        nearEar: {
          angle: through(t, [
            [0.7, 0],
            [0.74, -9],
            [0.78, 3],
            [0.82, 0],
          ]),
        },
        tail: { angle: 3 * wave(t) },
        tailMiddle: { angle: 5 * follow(t, 0.12) },
        tailTip: { angle: 8 * follow(t, 0.24) },
      },
      parts: { eyes: blinking(t, 0.45, 3.6) },
    }),
  },

  /** Stands there and is sad. */
  mope: {
    seconds: 3.6,
    loop: [0, 1],
    // The constants hold the drooping posture for the whole motion, and only small waves for
    // breathing, head and tail run on top. It is therefore already sad at t = 0, unlike the
    // gesture `sad`, which blends the same kind of posture in and out.
    pose: t => ({
      bones: {
        hips: { y: 5 },
        body: { scaleY: 0.975 + 0.01 * wave(t) },
        head: { angle: 5 + 1.2 * follow(t, 0.1), y: 12 },
        face: { y: 16 },
        nearArm: { angle: -7 },
        farArm: { angle: 7 },
        nearEar: { angle: -22, y: 12 },
        farEar: { angle: 22, y: 12 },
        tail: { angle: -10 + 2 * wave(t) },
        tailMiddle: { angle: -10 },
        tailTip: { angle: -14 },
      },
      parts: { eyes: blinking(t, 0.45, 3.6, 'sad'), brows: 'worried', mouth: 'sad' },
    }),
  },

  /** Stands there and is cross, with its fists at its sides. */
  sulk: {
    seconds: 3.6,
    loop: [0, 1],
    // The reach amount stays at 1, so the hands are held at mirrored points 150 to either side of
    // the hips while the body breathes. The tail tip swings twice per loop, a whole number, so
    // that it closes.
    pose: t => ({
      bones: {
        body: { scaleY: 1 + 0.014 * wave(t), angle: -2 },
        head: { angle: -4 + 1.2 * follow(t, 0.1) },
        face: { x: 10 },
        nearEar: { angle: -10 },
        farEar: { angle: 10 },
        tailTip: { angle: 16 * wave(2 * t) },
      },
      reach: {
        nearHand: { to: 'hips', x: -150, y: -30, amount: 1 },
        farHand: { to: 'hips', x: 150, y: -30, amount: 1 },
      },
      parts: {
        eyes: blinking(t, 0.6, 3.6),
        brows: 'firm',
        mouth: 'sad',
        nearHand: 'fist',
        farHand: 'fist',
      },
    }),
  },

  /** Stands there and falls asleep: its head sinks, and comes up with a start. */
  doze: {
    seconds: 5,
    loop: [0, 1],
    // One value, `sunk`, drives head, face, arms, ears and tail together, so the timing of the
    // whole motion is changed in its key list.
    pose: t => {
      // The head sinks slowly until 0.62, rests, and is up again within 0.06 of the motion, 0.3
      // seconds, which makes the start. The first and last values are both 0.3, so the loop joins
      // in a half-sunk pose; change one only with the other.
      const sunk = through(t, [
        [0, 0.3],
        [0.62, 1],
        [0.7, 1],
        [0.76, 0],
        [0.86, 0],
        [1, 0.3],
      ])
      // The eyes follow `sunk` while falling asleep but the clock on waking. They start half shut,
      // close at about t = 0.34 when `sunk` passes 0.7, and are wide open only from 0.76 to 0.84,
      // 0.4 seconds. The brows rise slightly earlier, at 0.74, while the head is still coming up.
      return {
        bones: {
          hips: { x: 6 * wave(t), y: 4 * sunk },
          body: { angle: 2.5 * sunk, scaleY: 1 - 0.025 * sunk + 0.008 * wave(2 * t) },
          head: { angle: 2 + 9 * sunk, y: 14 * sunk },
          face: { y: 4 + 16 * sunk },
          nearArm: { angle: -6 * sunk },
          farArm: { angle: 6 * sunk },
          nearEar: { angle: -10 * sunk },
          farEar: { angle: 10 * sunk },
          tail: { angle: -8 * sunk },
          tailTip: { angle: -12 * sunk },
        },
        parts: {
          eyes: sunk > 0.7 ? 'closed' : t > 0.76 && t < 0.84 ? 'open' : 'half',
          brows: t > 0.74 && t < 0.84 ? 'raised' : 'calm',
          mouth: sunk > 0.8 ? 'small' : 'closed',
        },
      }
    },
  },

  speak: gesture(3, [0.16, 0.84], (amount, beat, t) => ({
    bones: {
      body: { angle: amount * 1.5 * wave(beat), scaleY: 1 + amount * 0.012 * wave(2 * beat) },
      head: { angle: amount * (2 + 3 * wave(beat, 0.2)), y: -amount * 3 * wave(2 * beat) },
      face: { x: amount * 5 * wave(beat, 0.1), y: -amount * 3 },
      brows: { y: -amount * 6 },
      nearArm: { angle: amount * (28 + 6 * wave(beat)) },
      nearForearm: { angle: amount * (84 + 14 * wave(2 * beat)) },
      nearHand: { angle: amount * (10 + 10 * wave(2 * beat, -0.1)) },
      farArm: { angle: amount * (-6 - 4 * wave(beat)) },
      tail: { angle: amount * 5 * wave(beat) },
      tailTip: { angle: amount * 10 * wave(beat, -0.2) },
    },
    parts: {
      eyes: blinking(t, 0.55, 3),
      mouth: amount > 0.5 ? oneOf(beat, talk) : 'closed',
      nearHand: amount > 0.4 ? 'open' : undefined,
    },
  })),

  speakHappy: gesture(2.6, [0.18, 0.82], (amount, beat) => ({
    bones: {
      hips: { y: amount * (6 - 12 * Math.abs(wave(beat))) },
      body: { angle: amount * 2 * wave(beat) },
      head: { angle: amount * 5 * wave(beat, -0.08), y: -amount * 4 },
      face: { y: -amount * 5 },
      nearArm: { angle: amount * (64 + 8 * wave(2 * beat)) },
      nearForearm: { angle: amount * (62 + 14 * wave(2 * beat, -0.1)) },
      farArm: { angle: amount * (-64 - 8 * wave(2 * beat)) },
      farForearm: { angle: amount * (-62 - 14 * wave(2 * beat, -0.1)) },
      tail: { angle: amount * 8 * wave(2 * beat) },
      tailTip: { angle: amount * 14 * wave(2 * beat, -0.2) },
    },
    parts: {
      eyes: amount > 0.6 ? (beat % 0.5 < 0.28 ? 'happy' : 'open') : 'open',
      mouth: amount > 0.4 ? oneOf(beat, ['wide', 'open', 'smile', 'wide', 'small', 'wide', 'open', 'smile']) : 'smile',
      nearHand: amount > 0.4 ? 'open' : undefined,
      farHand: amount > 0.4 ? 'open' : undefined,
    },
  })),

  jump: {
    seconds: 1.1,
    loop: [0, 1],
    pose: t => {
      // Two crouches: a full one to gather at 0.2 and a slightly smaller one to absorb the landing
      // at 0.82. Both overlap the flight by a moment, so the legs are nearly straight when the
      // feet leave and meet the ground.
      const crouch = through(t, [
        [0, 0],
        [0.2, 1],
        [0.32, 0],
        [0.72, 0],
        [0.82, 0.9],
        [1, 0],
      ])
      // A parabola, like a real throw: 0 at t = 0.3 and 0.74 and 1 at the top, 0.52. At t = 0.41
      // it is 1 - 0.5 ** 2 = 0.75, which lifts the root by 172.5 of its 230. The limits are 0.52
      // plus and minus 0.22, so the three numbers must be changed together or the figure jumps at
      // take-off or landing.
      const air = t > 0.3 && t < 0.74 ? 1 - ((t - 0.52) / 0.22) ** 2 : 0
      // The arms swing back a little during the crouch, are up from 0.42 to 0.62 around the top of
      // the jump, and have nearly come down by the landing crouch.
      const arms = through(t, [
        [0, 0],
        [0.2, -0.25],
        [0.42, 1],
        [0.62, 1],
        [0.82, 0.1],
        [1, 0],
      ])
      // `crouch` and `air` pull the body in opposite ways, squashing it on the ground and
      // stretching it in flight. Ears and tail do likewise and so seem to drag behind the
      // movement.
      return {
        bones: {
          root: { y: -230 * air },
          hips: { y: 34 * crouch },
          body: { scaleY: 1 - 0.07 * crouch + 0.04 * air, scaleX: 1 + 0.05 * crouch - 0.02 * air },
          head: { angle: 3 * air, y: 8 * crouch },
          nearArm: { angle: 94 * arms },
          nearForearm: { angle: 24 * arms },
          farArm: { angle: -88 * arms },
          farForearm: { angle: -26 * arms },
          nearFoot: { x: -10 * air, y: 14 * air, angle: 14 * air },
          farFoot: { x: 12 * air, y: 2 * air, angle: -16 * air },
          nearEar: { angle: 12 * crouch - 8 * air },
          farEar: { angle: -12 * crouch + 8 * air },
          tail: { angle: 14 * crouch - 16 * air },
          tailMiddle: { angle: -14 * air },
          tailTip: { angle: 10 * crouch - 22 * air },
        },
        parts: {
          eyes: air > 0.1 ? 'happy' : 'open',
          mouth: air > 0 ? 'wide' : crouch > 0.4 ? 'closed' : 'smile',
          nearHand: arms > 0.4 ? 'open' : undefined,
          farHand: arms > 0.4 ? 'open' : undefined,
        },
      }
    },
  },

  nod: {
    seconds: 1.4,
    loop: [0, 1],
    pose: t => {
      // Two nods, the second shallower, after a small lift of the head to -0.25 as a wind-up. The
      // eyes turn happy above 0.7, so the second peak of 0.85 still counts; at 0.7 or less they
      // would stay open for it.
      const down = through(t, [
        [0, 0],
        [0.1, -0.25],
        [0.3, 1],
        [0.48, 0],
        [0.68, 0.85],
        [1, 0],
      ])
      // The face moves further than the head, 20 against 9, and the ears go the other way. These
      // differences make a flat drawing seem to tip forward.
      return {
        bones: {
          body: { scaleY: 1 - 0.012 * down },
          head: { y: 9 * down, angle: 2 * down, scaleY: 1 - 0.02 * down },
          face: { y: 20 * down },
          brows: { y: 3 * down },
          nearEar: { y: -12 * down },
          farEar: { y: -12 * down },
          tailTip: { angle: 8 * down },
        },
        parts: { eyes: down > 0.7 ? 'happy' : 'open', mouth: 'smile' },
      }
    },
  },

  think: gesture(4, [0.15, 0.85], (amount, beat, t) => ({
    bones: {
      body: { angle: -amount * 1.5, scaleY: 1 + amount * 0.01 * wave(beat) },
      head: { angle: amount * (6 + 2 * wave(beat)) },
      face: { x: amount * 10, y: -amount * 8 },
      eyes: { x: amount * 5, y: -amount * 5 },
      nearArm: { x: amount * 14, y: amount * 6 },
      nearHand: { angle: -amount * (14 + 6 * wave(2 * beat)) },
      farArm: { angle: amount * 10 },
      farForearm: { angle: amount * 34 },
      tail: { angle: amount * 4 * wave(beat) },
      tailTip: { angle: amount * 12 * wave(beat, -0.2) },
    },
    reach: { nearHand: { to: 'head', x: -14, y: 76, amount } },
    parts: {
      eyes: blinking(t, 0.62, 4),
      brows: amount > 0.5 ? 'raised' : 'calm',
      mouth: 'closed',
      nearHand: amount > 0.5 ? 'fist' : undefined,
    },
  })),

  /** A start, wide brows, and then a smile. */
  surprised: gesture(1.9, [0.14, 0.76], (amount, beat) => ({
    bones: {
      hips: { y: -amount * 10 * (1 - ease(beat * 2)) },
      body: { angle: -amount * 2, scaleY: 1 + amount * 0.025 },
      head: { angle: -amount * (4 - 2 * beat), y: -amount * 8 },
      face: { x: amount * 6, y: -amount * 8 },
      brows: { y: -amount * 12 },
      nearArm: { angle: amount * 22 },
      nearForearm: { angle: amount * 66 },
      farArm: { angle: -amount * 20 },
      farForearm: { angle: -amount * 62 },
      nearEar: { angle: -amount * 6 },
      farEar: { angle: amount * 6 },
      tail: { angle: -amount * 8 },
      tailTip: { angle: amount * 12 * wave(beat, -0.2) },
    },
    parts: {
      brows: amount > 0.4 ? 'raised' : 'calm',
      mouth: amount > 0.4 ? (beat < 0.55 ? 'open' : 'smile') : 'closed',
      nearHand: amount > 0.4 ? 'open' : undefined,
      farHand: amount > 0.4 ? 'open' : undefined,
    },
  })),

  /** Looks to one side and to the other, and steps from one foot to the other, as somebody does who waits. */
  look: gesture(3.4, [0.12, 0.88], (amount, beat, t) => ({
    bones: {
      hips: { x: amount * 12 * wave(beat) },
      body: { angle: amount * 2 * wave(beat), scaleY: 1 + amount * 0.01 * wave(2 * beat) },
      head: { angle: amount * 4 * wave(beat, -0.06) },
      face: { x: amount * 16 * wave(beat, -0.03), y: -amount * 3 },
      eyes: { x: amount * 4 * wave(beat) },
      nearArm: { angle: amount * 8 * wave(beat, -0.1) },
      farArm: { angle: amount * 8 * wave(beat, -0.1) },
      tail: { angle: amount * 6 * wave(beat) },
      tailTip: { angle: amount * 12 * wave(beat, -0.2) },
    },
    parts: { eyes: blinking(t, 0.5, 3.4), mouth: 'closed' },
  })),

  run: {
    seconds: 0.62,
    loop: [0, 1],
    pose: t => {
      // The path of one foot; `shift` sets where in the stride it is. The foot is lifted only in
      // the half where the wave is positive and stays at 0 in the other. The clamp has to come
      // before the power, because a negative number to the power 0.8 is NaN. The power makes the
      // arc fuller: a wave of 0.5 lifts by about 36, not 31.
      const step = (shift: number) => ({
        x: 74 * wave(t, shift + 0.25),
        y: -62 * Math.max(0, wave(t, shift)) ** 0.8,
        angle: 26 * wave(t, shift + 0.06),
      })
      // The feet are half a stride apart, so one is down while the other is up. Body, head and
      // root use 2 * t, because they bounce once per step and there are two steps per loop. The
      // root moves between -40 and 0 and so never sinks below its resting height. Along the tail
      // the lag grows from 0.1 to 0.25 to 0.4, which sends a whip-like wave to its tip.
      return {
        bones: {
          root: { y: -20 - 20 * wave(2 * t, 0.06) },
          hips: { y: -4 },
          body: { angle: 7 + 1.5 * wave(2 * t), scaleY: 1 - 0.02 * wave(2 * t, -0.1) },
          head: { angle: -4 + 2.5 * wave(2 * t, -0.12), y: 3 * wave(2 * t, -0.15) },
          face: { x: 10 },
          cloak: { angle: 9 + 5 * wave(2 * t, -0.2) },
          nearFoot: step(0.5),
          farFoot: step(0),
          nearArm: { angle: -6 + 42 * wave(t, 0.25) },
          nearForearm: { angle: -82 + 10 * wave(t, 0.3) },
          farArm: { angle: 22 - 40 * wave(t, 0.25) },
          farForearm: { angle: -92 - 10 * wave(t, 0.3) },
          nearEar: { angle: -7 + 5 * wave(2 * t, -0.2) },
          farEar: { angle: -7 + 5 * wave(2 * t, -0.2) },
          tail: { angle: 10 + 6 * wave(2 * t, -0.1) },
          tailMiddle: { angle: 6 * wave(2 * t, -0.25) },
          tailTip: { angle: 12 * wave(2 * t, -0.4) },
        },
        parts: { mouth: 'smile', nearHand: 'fist', farHand: 'fist' },
      }
    },
  },

  cheer: gesture(2.4, [0.18, 0.82], (amount, beat) => {
    // Taking the absolute value turns one swing into two hops per loop, with the tops at beat 0.25
    // and 0.75. As `beat` stands at 0 or 1 outside the loop, there is no hopping while the arms go
    // up or come down.
    const hop = amount * Math.abs(wave(beat))
    // The hips dip only near the ground: at hop 0 by 12, at 0.2 by 4.8, and from a third of the
    // height on not at all.
    return {
      bones: {
        root: { y: -64 * hop },
        hips: { y: amount * 12 * (1 - Math.min(hop * 3, 1)) },
        body: { scaleY: 1 + 0.03 * hop, angle: amount * 2 * wave(beat) },
        head: { angle: amount * 4 * wave(beat, -0.1), y: -4 * hop },
        face: { y: -amount * 6 },
        nearArm: { angle: amount * (90 + 8 * wave(2 * beat)) },
        nearForearm: { angle: amount * (28 + 10 * wave(2 * beat, -0.1)) },
        farArm: { angle: -amount * (84 + 8 * wave(2 * beat)) },
        farForearm: { angle: -amount * (30 + 10 * wave(2 * beat, -0.1)) },
        nearFoot: { y: 8 * hop, angle: 12 * hop },
        farFoot: { y: 4 * hop, angle: -12 * hop },
        tail: { angle: -10 * hop },
        tailTip: { angle: amount * 18 * wave(2 * beat) },
      },
      parts: {
        eyes: amount > 0.4 ? 'happy' : 'open',
        mouth: amount > 0.3 ? 'wide' : 'smile',
        nearHand: amount > 0.3 ? 'open' : undefined,
        farHand: amount > 0.3 ? 'open' : undefined,
      },
    }
  }),

  sad: gesture(3.4, [0.2, 0.8], (amount, beat, t) => ({
    bones: {
      hips: { y: amount * 6 },
      body: { scaleY: 1 - amount * (0.025 + 0.01 * wave(beat)), angle: amount * 2 },
      head: { angle: amount * (5 + 2 * wave(beat)), y: amount * 12 },
      face: { y: amount * 16 },
      nearArm: { angle: -amount * 8 },
      nearForearm: { angle: -amount * 10 },
      farArm: { angle: amount * 8 },
      farForearm: { angle: amount * 8 },
      nearEar: { angle: -amount * 22, y: amount * 12 },
      farEar: { angle: amount * 22, y: amount * 12 },
      tail: { angle: -amount * 10 },
      tailMiddle: { angle: -amount * 10 },
      tailTip: { angle: -amount * (14 + 4 * wave(beat)) },
    },
    parts: {
      eyes: blinking(t, 0.5, 3.4, amount > 0.4 ? 'sad' : 'open'),
      brows: amount > 0.3 ? 'worried' : 'calm',
      mouth: amount > 0.3 ? 'sad' : 'closed',
    },
  })),

  point: gesture(2.4, [0.2, 0.8], (amount, beat, t) => ({
    bones: {
      body: { angle: amount * 3 },
      head: { angle: amount * (2 + 1.5 * wave(beat)) },
      face: { x: amount * 12, y: -amount * 3 },
      brows: { y: -amount * 6 },
      farArm: { angle: -amount * (58 + 3 * wave(2 * beat)) },
      farForearm: { angle: -amount * (22 + 5 * wave(2 * beat)) },
      nearArm: { angle: amount * 10 },
      nearForearm: { angle: -amount * 20 },
      tail: { angle: amount * 5 },
      tailTip: { angle: amount * 10 * wave(beat) },
    },
    parts: {
      eyes: blinking(t, 0.7, 2.4),
      mouth: amount > 0.4 ? 'smile' : 'closed',
      farHand: amount > 0.4 ? 'point' : undefined,
    },
  })),

  listen: gesture(3.6, [0.16, 0.84], (amount, beat, t) => ({
    bones: {
      body: { angle: -amount * 3, scaleY: 1 + amount * 0.01 * wave(beat) },
      head: { angle: -amount * (11 + 1.5 * wave(beat)) },
      face: { x: -amount * 8 },
      brows: { y: -amount * 8 },
      nearEar: { angle: amount * 5 * wave(2 * beat) },
      nearArm: { x: -amount * 10, y: -amount * 30 },
      nearHand: { angle: amount * 24 },
      farArm: { angle: -amount * 8 },
      tail: { angle: amount * 4 * wave(beat) },
      tailTip: { angle: amount * 10 * wave(beat, -0.2) },
    },
    reach: { nearHand: { to: 'hearing', amount, bend: 1 - 2 * amount } },
    parts: { eyes: blinking(t, 0.6, 3.6), mouth: 'closed', nearHand: amount > 0.5 ? 'open' : undefined },
  })),

  /** Hears something through headphones, and sways to it. */
  tuneIn: {
    seconds: 3.2,
    loop: [0, 1],
    // The sway starts in the hips and reaches the head, the arms and then the ears, each later
    // than the one before; the ears lag by 0.2, or 0.64 seconds. The head also bobs twice per
    // sway. Shifted waves are enough here, since the loop only has to meet itself and need not
    // begin at rest.
    pose: t => ({
      bones: {
        hips: { x: 6 * wave(t) },
        body: { angle: 2 * wave(t), scaleY: 1 + 0.01 * wave(2 * t) },
        head: { angle: 5 * wave(t, -0.05), y: 5 * wave(2 * t) },
        nearArm: { angle: 4 * wave(t, -0.1) },
        farArm: { angle: 4 * wave(t, -0.1) },
        nearEar: { angle: 4 * wave(t, -0.2) },
        farEar: { angle: 4 * wave(t, -0.2) },
        tail: { angle: -6 * wave(t, -0.1) },
      },
      parts: { eyes: blinking(t, 0.6, 3.2), mouth: 'closed', hat: 'headphones' },
    }),
  },

  /** Dances for four beats: a hip to each side, an arm up on each second beat. */
  dance: {
    seconds: 2,
    loop: [0, 1],
    pose: t => {
      // Two full sways in 2 seconds, so the hips are furthest out at t = 0.125, 0.375, 0.625 and
      // 0.875: the four beats.
      const sway = wave(2 * t)
      // A quarter swing apart from `sway`: it is 1 while the hips pass the middle and 0 when they
      // are furthest out. The body thus sinks between the beats and rises on them.
      const dip = Math.abs(wave(2 * t, 0.25))
      // Each foot is clamped to its own half of the sway, so the two are never lifted together.
      // Both arms add the same wave to base angles of opposite sign, so one goes up while the
      // other comes down. Eyes and mouth change every 0.25, just as `sway` crosses 0.
      return {
        bones: {
          hips: { x: 26 * sway, y: 16 * dip, angle: -3 * sway },
          body: { angle: 6 * sway, scaleY: 1 - 0.025 * dip },
          head: { angle: -8 * wave(2 * t, -0.05), x: 6 * sway },
          nearArm: { angle: 56 + 34 * wave(t, 0.1) },
          nearForearm: { angle: 36 + 14 * wave(2 * t, 0.1) },
          farArm: { angle: -54 + 34 * wave(t, 0.1) },
          farForearm: { angle: -38 - 14 * wave(2 * t, 0.1) },
          nearFoot: { y: -26 * Math.max(0, sway), angle: 10 * Math.max(0, sway) },
          farFoot: { y: -26 * Math.max(0, -sway), angle: -10 * Math.max(0, -sway) },
          nearEar: { angle: 6 * wave(2 * t, -0.2) },
          farEar: { angle: 6 * wave(2 * t, -0.2) },
          tail: { angle: -10 * sway },
          tailMiddle: { angle: -12 * wave(2 * t, -0.1) },
          tailTip: { angle: -18 * wave(2 * t, -0.2) },
        },
        parts: {
          eyes: t % 0.5 < 0.25 ? 'happy' : 'open',
          mouth: t % 0.5 < 0.25 ? 'wide' : 'smile',
          nearHand: 'open',
          farHand: 'open',
        },
      }
    },
  },

  /** Hits the drum once, at t = 0.5. */
  drum: {
    seconds: 0.8,
    loop: [0, 1],
    pose: t => {
      // Winds up to -0.35, strikes within 0.18 of the motion, about 0.14 seconds, then springs
      // back a little and returns slowly. The peak must stay at 0.5 to keep the moment promised
      // above.
      const hit = through(t, [
        [0, 0],
        [0.32, -0.35],
        [0.5, 1],
        [0.6, 0.75],
        [1, 0],
      ])
      // Hips and head height use only the positive part, so the wind-up does not lift them. The
      // forearm goes back from -168 to about -190 in the wind-up and is at -106 on the stroke.
      return {
        bones: {
          hips: { y: 8 * Math.max(hit, 0) },
          body: { angle: 2 * hit },
          head: { angle: 4 * hit, y: 5 * Math.max(hit, 0) },
          face: { x: 4, y: 8 * hit },
          nearArm: { angle: 26 + 4 * hit },
          nearForearm: { angle: -168 + 62 * hit },
          nearHand: { angle: -16 + 40 * hit },
          farArm: { angle: 12 },
          farForearm: { angle: 26 },
          tailTip: { angle: 12 * hit },
        },
        parts: { held: 'stick', carried: 'drum', nearHand: 'fist', mouth: hit > 0.4 ? 'open' : 'smile' },
      }
    },
  },

  /** Flies with an umbrella, carried by the wind. */
  sail: {
    seconds: 2.4,
    loop: [0.001, 0.999],
    // The root stays between -184 and -116 and so is in the air throughout. It goes up and down
    // twice for each sway to the side, which draws a lying figure eight. The raised hand is tied
    // to a point beside the head, so its grip keeps up as the head tilts.
    pose: t => ({
      bones: {
        root: { x: 26 * wave(t), y: -150 + 34 * wave(2 * t), angle: 5 * wave(t, -0.1) },
        head: { angle: 3 * wave(t, 0.1) },
        farArm: { angle: -40 + 10 * wave(2 * t) },
        farForearm: { angle: -30 + 10 * wave(2 * t, -0.1) },
        nearFoot: { angle: 14 + 14 * wave(t, -0.2), y: 10 },
        farFoot: { angle: -8 + 14 * wave(t, -0.3), y: 4 },
        tail: { angle: 14 * wave(t, -0.1) },
        tailMiddle: { angle: 10 * wave(t, -0.2) },
        tailTip: { angle: 14 * wave(t, -0.3) },
      },
      reach: { nearHand: { to: 'head', x: -262, y: -90, amount: 1 } },
      parts: { held: 'umbrella', nearHand: 'fist', farHand: 'open', mouth: 'wide', eyes: blinking(t, 0.6, 2.4) },
    }),
  },

  /** Flies on the broom, hovering up and down once. */
  fly: {
    seconds: 2.4,
    loop: [0, 1],
    // The feet swing with opposite signs and slightly different lags around their own offsets, so
    // that they do not move as one. The near hand is held at a fixed point by the hips, while
    // cloak and tail trail behind the hovering.
    pose: t => ({
      bones: {
        root: { y: -110 + 22 * wave(t), angle: 2 * wave(t, -0.2) },
        body: { angle: 9 + 1.5 * wave(t, 0.1) },
        head: { angle: -7 + 2 * wave(t, -0.15) },
        face: { x: 8 },
        nearFoot: { x: -34 + 6 * wave(t, -0.2), y: 2, angle: 24 + 8 * wave(t, -0.2) },
        farFoot: { x: -62 - 6 * wave(t, -0.1), y: -14, angle: 30 - 8 * wave(t, -0.1) },
        cloak: { angle: 12 + 4 * wave(t, -0.2) },
        nearHand: { angle: 40 },
        farArm: { angle: 4 },
        farForearm: { angle: -26 },
        tail: { angle: 10 + 3 * wave(t, -0.1) },
        tailMiddle: { angle: 6 * wave(t, -0.2) },
        tailTip: { angle: 10 * wave(t, -0.3) },
      },
      reach: { nearHand: { to: 'hips', x: 28, y: -86, amount: 1 } },
      parts: {
        ridden: 'broom',
        beside: 'nothing',
        nearHand: 'fist',
        farHand: 'fist',
        mouth: 'smile',
        eyes: blinking(t, 0.6, 2.4),
      },
    }),
  },
}
