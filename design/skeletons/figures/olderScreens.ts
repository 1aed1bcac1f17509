/*
 * Describes five small animated figures as plain data: each call to effect gets a canvas size,
 * named parts drawn as SVG, and clips whose moves function turns t, running from 0 to 1, into
 * scale, angle, offset and alpha per part. Part names tie the two halves together, so a name in
 * moves must also stand in parts. A part with a parent moves along with it, which lets one move
 * carry a whole group. Clips that may repeat are shaped to end as they began, or to be invisible
 * at the seam.
 */
import { colors, disc, face, lock, place, shape, sign, star, stroke } from '../../art'
import { type EffectClip, effect } from '../kit/effect'
import { slowing, soft, speeding, springy, through, wave } from '../kit/tween'

/** The lock of an episode that can be opened now: it rattles, and falls off when it is tapped. */
export const episodeUnlock = effect({
  path: 'assets/kiv/flr/xinke',
  width: 240,
  height: 240,
  parts: { lock: { at: [120, 60], drawn: lock(120, 120, 200) } },
  animations: {
    xinkecheng: {
      seconds: 2,
      // The envelope reaches full strength at 0.1 and is back at 0 by 0.5, so of the two seconds
      // the lock rattles for one and hangs still for the other. It starts and ends at angle 0, so
      // a repeat does not jump.
      moves: t => ({ lock: { angle: 9 * wave(t, 3) * through(t, [0, 0], [0.1, 1], [0.5, 0]) } }),
    },
    jiesuo: {
      seconds: 1.1,
      // The three tracks overlap on purpose: the shaking runs to 0.3, the lock hops up 40 between
      // 0.35 and 0.5, and then drops 700, far beyond the canvas height of 240. The fade begins
      // only at 0.8, when it is well on its way down.
      moves: t => ({
        lock: {
          angle: through(t, [0, 0], [0.1, -12], [0.2, 12], [0.3, -8], [1, 70]),
          y: through(t, [0.35, 0], [0.5, -40], [1, 700, speeding]),
          alpha: through(t, [0.8, 1], [1, 0]),
        },
      }),
    },
  },
})

/** The child's own picture while it speaks, and then its result. */
const photo = { x: 60, y: 60, width: 180, height: 180 }
/**
 * A radius of 100 with a stroke of 18 covers 91 to 109 from the centre, which just clears the 180
 * wide photo with its half width of 90. Change one of these and the other must follow.
 */
const ring = (colour: string) => `<circle cx="150" cy="150" r="100" fill="none" stroke="${colour}" stroke-width="18"/>`
/**
 * Builds both halves of a result: the one second entrance, and with out set the half second exit.
 * The value of shows must be a key in the drawings of both ring and mark, since it picks the
 * picture in each.
 */
const answered = (shows: string, out: boolean): EffectClip => ({
  seconds: out ? 0.5 : 1,
  moves: t => {
    // Only the exit shrinks the head. Ring, mark and photo hang on the head and shrink with it,
    // which is why the mark keeps scale 1 on the way out.
    const seen = out ? through(t, [0, 1], [1, 0, speeding]) : 1
    // A wrong answer shakes sideways, dying out by 0.7; a right one hops instead, lower each time
    // through the factor 1 - t. Neither happens on the way out.
    const shaken = shows === 'wrong' && !out ? 8 * wave(t, 4) * through(t, [0.2, 1], [0.7, 0]) : 0
    return {
      head: { scale: seen, x: shaken, y: shows === 'right' && !out ? -30 * Math.abs(wave(t)) * (1 - t) : 0 },
      ring: { shows },
      mark: { shows, scale: out ? 1 : through(t, [0.1, 0], [0.4, 1, springy]) },
      waves: { alpha: 0 },
    }
  },
})
/**
 * The head has no drawing of its own. It is a joint that carries the photo, ring and mark, while
 * the waves stay outside it so that they can spread without moving the face. For that reason each
 * clip must set the waves itself, even if only to hide them.
 */
export const speakingChild = effect({
  path: 'assets/kiv/flr/assess',
  width: 300,
  height: 300,
  parts: {
    waves: {
      at: [150, 150],
      drawn: `<circle cx="150" cy="150" r="112" fill="none" stroke="${colors.yellow}" stroke-width="12"/>`,
    },
    head: { at: [150, 150] },
    back: { at: [150, 150], parent: 'head', drawn: face('moq', 150, 150, 104) },
    face: { at: [150, 150], parent: 'head', drawn: { blank: photo } },
    ring: {
      at: [150, 150],
      parent: 'head',
      drawn: { speaking: ring(colors.orange), right: ring(colors.lime), wrong: ring(colors.red) },
    },
    mark: {
      at: [226, 226],
      parent: 'head',
      rest: '',
      drawn: {
        right: disc(226, 226, 40, colors.lime) + place(226, 226, stroke('M-18 2 L-5 15 L19 -13', colors.label, 13)),
        wrong:
          disc(226, 226, 40, colors.red) + place(226, 226, stroke('M-13 -13 L13 13 M13 -13 L-13 13', colors.label, 13)),
      },
    },
  },
  animations: {
    assess_start: {
      seconds: 0.6,
      // The waves are hidden by name here because the head's scale of 0 does not reach them.
      moves: t => ({ head: { scale: through(t, [0, 0], [0.8, 1, springy]) }, waves: { alpha: 0 } }),
    },
    assess_review: {
      seconds: 1.2,
      // The circle grows from 0.9 to 1.35 of its radius of 112, so from about 101 to 151, the edge
      // of the canvas. Its alpha is 0 at both ends, which hides the jump back when the clip
      // repeats.
      moves: t => ({
        head: { scale: 1 + 0.03 * wave(t) },
        waves: { scale: 0.9 + 0.45 * t, alpha: through(t, [0, 0], [0.1, 1], [1, 0]) },
      }),
    },
    assess_true: answered('right', false),
    assess_true_out: answered('right', true),
    assess_false: answered('wrong', false),
    assess_false_out: answered('wrong', true),
  },
})

/** The dots while the telephone rings, which come one after the other until somebody answers. */
const dots = ['first', 'second', 'third']
/**
 * Parts and moves are both made from the list of dots, so their names cannot drift apart.
 */
export const ringingPhone = effect({
  path: 'assets/kiv/flr/dengdaijieting',
  width: 200,
  height: 60,
  parts: Object.fromEntries(
    dots.map((dot, index) => {
      // Gives 34, 100 and 166, which is even around the middle of the 200 wide canvas.
      const x = 34 + 66 * index
      return [dot, { at: [x, 30], drawn: disc(x, 30, 20, colors.yellow) }]
    }),
  ),
  animations: {
    Untitled: {
      seconds: 1.2,
      moves: t =>
        Object.fromEntries(
          dots.map((dot, index) => {
            // Each dot peaks at t = (index + 1) / 4, so at 0.25, 0.5 and 0.75, and fades over a
            // quarter on either side. At 0.375 the first two are both half lit. At 0 and 1 all are
            // dim, so the round closes smoothly.
            const lit = Math.max(0, 1 - Math.abs(t * 4 - 1 - index))
            return [dot, { scale: 0.7 + 0.5 * lit, alpha: 0.4 + 0.6 * lit }]
          }),
        ),
    },
  },
})

/** The shooting star over the special picture books; the shelf below follows it. */
const sky = [0, 1, 2, 3, 4, 5, 6, 7].map(index => ({
  x: 200 + index * 400,
  y: 120 + ((index * 5) % 4) * 110,
  size: 50 + ((index * 3) % 4) * 14,
}))
/**
 * The eight twinkles stand 400 apart, while the remainders in the sky list step their heights
 * through 120, 230, 340 and 450 and their sizes through 50, 92, 78 and 64. Their names carry the
 * index, and the moves rebuild the same names.
 */
export const bookShelfStar = effect({
  path: 'assets/kiv/flr/teshuhuiben',
  width: 3200,
  height: 600,
  detail: 0.5,
  parts: {
    ...Object.fromEntries(
      sky.map(({ x, y, size }, index) => [`twinkle ${index}`, { at: [x, y], drawn: star(x, y, size, 'full') }]),
    ),
    star: {
      at: [100, 300],
      drawn:
        stroke('M-160 330 L60 305', '#FFE07A', 30, 0.5) +
        stroke('M-90 280 L60 295', '#FFE07A', 20, 0.4) +
        star(100, 300, 150, 'full', 12),
    },
  },
  animations: {
    xingxing: {
      seconds: 6,
      // Offsets count from the star's place at x 100, so it flies from -200 to 3600, past both
      // edges of the 3200 wide canvas, in an arc 120 high. It is transparent at both ends, which
      // hides its return to the start.
      moves: t => ({
        star: {
          x: through(t, [0, -300], [1, 3500, soft]),
          y: -120 * Math.sin(Math.PI * t),
          angle: 20 * t,
          alpha: through(t, [0, 0], [0.05, 1], [0.95, 1], [1, 0]),
        },
        ...Object.fromEntries(
          sky.map((_, index) => [
            `twinkle ${index}`,
            { scale: 0.8 + 0.3 * wave(t, 3, index * 0.3), angle: 12 * wave(t, 1, index * 0.2) },
          ]),
        ),
      }),
    },
  },
})

/** The flag beside Moq, which leads back to the next lesson. Its pole is lower than the cards. */
export const wayBack = effect({
  path: 'assets/kiv/spine/back_current/skeleton',
  width: 200,
  height: 210,
  parts: {
    pole: { at: [18, 202], drawn: stroke('M18 14 V202', colors.woodDark, 14) },
    flag: {
      at: [18, 72],
      parent: 'pole',
      drawn: place(
        -4,
        10,
        shape('M30 28 Q90 2 140 28 Q186 50 240 32 L236 168 Q186 186 140 164 Q90 142 30 166 Z', colors.orangeLip) +
          shape('M30 16 Q90 -10 140 16 Q186 38 240 20 L236 156 Q186 174 140 152 Q90 130 30 154 Z', colors.orange) +
          sign('forward', 134, 88, 112),
        { scale: 0.74 },
      ),
    },
  },
  animations: {
    idle: { seconds: 1.6, moves: t => ({ flag: { angle: 3 * wave(t), scale: 1 + 0.03 * wave(t, 2) } }) },
    in: {
      seconds: 0.6,
      // The pole turns and scales about its foot, so it grows out of the ground and takes the flag
      // with it. The flag swings in from 50 degrees after 0.3, while the pole is still rising.
      moves: t => ({
        pole: { scale: through(t, [0, 0.05], [0.7, 1, slowing], [0.85, 1.03], [1, 1]) },
        flag: { angle: through(t, [0.3, 50], [1, 0, springy]) },
      }),
    },
  },
})
