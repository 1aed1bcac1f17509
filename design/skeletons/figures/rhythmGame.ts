/*
 * Supplies what the rhythm game shows: the partner holding a word card, the praise after a hit,
 * the drum stick, two tips, the microphone and a picture card. Partner and tips are character
 * figures, whose clips join a body pose with moves of extra bones; the rest are plain effects made
 * of parts. Tables such as the card widths and the praises generate drawings and animation names
 * alike, so one entry changes both. In each clip a single t drives everything, which keeps body,
 * card and sparks in time.
 */
import { block, colors, disc, picture, place, roundButton, star, stroke } from '../../art'
import type { Pose } from '../../characters/pose'
import { type Actor, acted, acting, characterFigure, loopOf, motionOf, only, together } from '../kit/character'
import { type EffectClip, effect, type Move, sparks } from '../kit/effect'
import type { Clip, FigurePose } from '../kit/figure'
import { lettering } from '../kit/letters'
import { even, slowing, soft, speeding, springy, through, wave } from '../kit/tween'
import { partners } from './partners'

const hero: Actor = 'moq'

/** The widths of the cards over which the partner looks. The app writes the words into the region of the same name. */
const cards = { card_s: 900, card_m: 1320, card_l: 1740 }
/**
 * Object.keys gives plain strings, so the names are cast back to the keys of cards.
 */
type CardName = keyof typeof cards
const cardNames = Object.keys(cards) as CardName[]
const top = 860
const height = 490
const middle = 500
/**
 * Every card is centred on x 500. The largest runs from -370 to 1370 and down to 1350, which are
 * the left, right and lower edges of the frame in wordCard; a wider card needs a wider frame.
 */
const areaOf = (name: CardName) => ({ x: middle - cards[name] / 2, y: top, width: cards[name], height })
/**
 * Three layers from back to front: a lip 20 lower, the paper, and a lighter field inset by 28 on
 * each side, hence the 56 taken from width and height.
 */
const paper = (name: CardName) => {
  const box = areaOf(name)
  return (
    block({ ...box, y: top + 20 }, colors.tanLip, 70) +
    block(box, colors.paper, 70) +
    block({ x: box.x + 28, y: top + 28, width: box.width - 56, height: height - 56 }, '#FBEFD4', 50)
  )
}

/**
 * Shows the paper and the blank word region of one size together. Both hang on the card bone, so
 * the words follow each move of the card.
 */
const shownCard = (name: CardName, card: Move): FigurePose => ({
  bones: { card },
  parts: { [name]: 'shown', [`${name} paper`]: 'shown' },
})

/** The pose for holding a card, with both paws on its edge. */
const holding: Pose = {
  reach: { nearHand: { to: 'root', x: -205, y: -362, amount: 1 } },
  parts: { nearHand: 'fist' },
}
const posed = (motion: string, t: number) => motionOf(motion).pose(t)
/**
 * The parts that may follow a motion while a card is held. The rest is left out so that a gesture
 * such as cheering does not work against the paws on the card's edge.
 */
const above = ['head', 'face', 'eyes', 'brows', 'mouth', 'nearEar', 'farEar']
/**
 * Used by await, where the partner thinks and the card stays put.
 */
const still = { y: 0 }

/** The partner's animations with a card of one size. */
function withCard(name: CardName): Record<string, Clip> {
  // Pairs a gesture of the head with a move of the card. Both receive the same t, so they last
  // equally long and stay in step.
  const clip = (seconds: number, pose: (t: number) => Pose, card: (t: number) => Move) =>
    acting(
      hero,
      seconds,
      t => ({ ...together(only(pose(t), above), holding) }),
      t => shownCard(name, card(t)),
    )
  // Offsets are relative to the card's place, where its top is at 860. Drawing starts 900 lower
  // and losing ends 1000 lower, both below the frame's edge at 1350, so the card comes from and
  // goes out of sight. Drawing also plays the beginning of the nod backwards, from 0.3 to 0. The
  // shaking in timeout and error is multiplied by 1 - t, so it has died away when the clip ends.
  return {
    draw_card: clip(
      0.7,
      t => posed('nod', 0.3 * (1 - t)),
      t => ({ y: through(t, [0, 900], [0.7, 0, springy]) }),
    ),
    lost_card: clip(
      0.5,
      t => posed('stand', t * 0.1),
      t => ({ y: through(t, [0, 0], [0.15, -40], [1, 1000, speeding]) }),
    ),
    wait: clip(
      3.6,
      t => posed('stand', t),
      t => ({ angle: 0.8 * wave(t) }),
    ),
    await: clip(
      2.8,
      t => loopOf('think', t),
      () => still,
    ),
    speak: clip(
      2.04,
      t => loopOf('speak', t),
      t => ({ y: -6 * Math.abs(wave(t, 2)) }),
    ),
    timeout: clip(
      1.2,
      t => loopOf('sad', through(t, [0, 0], [1, 1])),
      t => ({ angle: 3 * wave(t, 3) * (1 - t) }),
    ),
    correct: clip(
      1.2,
      t => loopOf('cheer', t),
      t => ({ y: -50 * Math.abs(wave(t, 1)) }),
    ),
    error: clip(
      1,
      t => loopOf('sad', t),
      t => ({ x: 24 * wave(t, 3) * (1 - t) }),
    ),
    rhythm: clip(
      1,
      t => loopOf('speakHappy', t),
      t => ({ y: -30 * Math.abs(wave(t, 1)), angle: 2 * wave(t, 2) }),
    ),
  }
}

/** The partner's animations without a card: it moves to the music. */
const free: Record<string, Clip> = {
  '2-3': acted(hero, 'dance'),
  'review/review': acted(hero, 'speakHappy'),
}
/**
 * Spread without a prefix in wordCard, so plain names such as draw_card mean the small card. The
 * same clips also appear under card_s/, beside those of the other sizes.
 */
const small = withCard('card_s')

/** The partner in the middle of the rhythm game, who shows the words. */
export const wordCard = characterFigure({
  path: 'assets/x/spine/otter/otter',
  detail: 0.5,
  skins: partners,
  frame: { x: -370, y: 190, width: 1740, height: 1160 },
  bones: {
    card: { parent: 'root', pivot: [middle, top + height / 2] },
    /** The place for a picture above the card, beside the partner's head. */
    A: { parent: 'root', pivot: [middle + 620, top] },
  },
  things: cardNames.flatMap(name => [
    { name: `${name} paper`, bone: 'card', rest: '', behind: 'beside', drawn: paper(name) },
    { name, bone: 'card', rest: '', behind: 'beside', drawn: { blank: areaOf(name) } },
  ]),
  animations: {
    ...free,
    ...small,
    ...Object.fromEntries(
      cardNames.flatMap(name => Object.entries(withCard(name)).map(([action, clip]) => [`${name}/${action}`, clip])),
    ),
  },
})

/** The words after a hit, such as "PERFECT!". */
const praises = { perfect: ['PERFECT!', colors.yellow], good: ['GOOD!', '#B5DB5A'], miss: ['MISS', '#F3E1C0'] } as const
const praiseAt = [400, 200] as const
/**
 * Dots and stars alternate, with the stars on even places.
 */
const praiseSparks = sparks(14, praiseAt, index =>
  index % 2 ? disc(...praiseAt, 13, '#FFE07A') : star(...praiseAt, 54, 'full'),
)
/**
 * Drawings and clips both come from praises, so a new word there gets its lettering and its
 * animation under the same name.
 */
export const feedback = effect({
  path: 'assets/x/spine/feedback/feedback',
  width: 800,
  height: 400,
  detail: 0.7,
  parts: {
    ...praiseSparks.parts,
    words: {
      at: praiseAt,
      drawn: Object.fromEntries(
        Object.entries(praises).map(([name, [word, colour]]) => [
          name,
          lettering(word, ...praiseAt, 120, colour, colors.text),
        ]),
      ),
    },
  },
  animations: Object.fromEntries(
    Object.keys(praises).map((name): [string, EffectClip] => [
      name,
      {
        seconds: 0.9,
        // A miss sinks by 40 with a fading wobble and has no sparks; the others rise by 30, and
        // perfect throws its sparks further than good, 340 against 240. The word overshoots to
        // 1.15, rests from 0.4 to 0.8 and is transparent at the end, so nothing stays on the
        // screen.
        moves: t => ({
          words: {
            shows: name,
            scale: through(t, [0, 0.2], [0.25, 1.15, slowing], [0.4, 1], [0.8, 1], [1, 0.8]),
            alpha: through(t, [0, 0], [0.1, 1], [0.75, 1], [1, 0]),
            y: name === 'miss' ? 40 * t : -30 * t,
            angle: name === 'miss' ? 6 * wave(t, 2) * (1 - t) : 0,
          },
          ...praiseSparks.moves(
            name === 'miss' ? 0 : through(t, [0.05, 0], [0.9, 1, even]),
            name === 'perfect' ? 340 : 240,
            60,
          ),
        }),
      },
    ]),
  ),
})

/** The stick over the drum, which shows when to hit. */
export const drumPrompt = effect({
  path: 'assets/x/spine/drum_Prompt/drum_Prompt',
  width: 500,
  height: 500,
  detail: 0.7,
  parts: {
    ring: {
      at: [250, 400],
      drawn: `<ellipse cx="250" cy="400" rx="170" ry="56" fill="none" stroke="${colors.yellow}" stroke-width="18"/>`,
    },
    stick: {
      at: [420, 120],
      drawn:
        stroke('M420 120 L270 350', '#C98748', 30) +
        stroke('M414 116 L268 340', '#E8BD85', 10) +
        disc(262, 362, 40, '#F7D39B'),
    },
  },
  animations: {
    hit: {
      seconds: 0.5,
      // The stick turns about its upper end: it swings out to 38 by 0.35, then strikes slightly
      // past its rest to -4 at 0.6. The ring begins to show at 0.5 and is fully visible at that
      // same 0.6, so it seems to spring from the blow. Move these times together.
      moves: t => ({
        stick: { angle: through(t, [0, 0], [0.35, 38, slowing], [0.6, -4, speeding], [1, 0]) },
        ring: { scale: through(t, [0.55, 0.5], [1, 1.2, slowing]), alpha: through(t, [0.5, 0], [0.6, 1], [1, 0]) },
      }),
    },
    stand: { seconds: 1, moves: t => ({ stick: { angle: 5 * wave(t) }, ring: { alpha: 0 } }) },
  },
})

/** Moq with a bubble that says "listen" or "speak" by a sign. */
const tip = (path: string, sign: string, motion: string) =>
  characterFigure({
    path,
    skins: { otter: 'moq' },
    frame: { x: 0, y: 100, width: 1150, height: 1110 },
    bones: { sign: { parent: 'root', pivot: [930, 330] } },
    things: [
      {
        name: 'sign',
        bone: 'sign',
        drawn:
          disc(930, 342, 190, colors.tan) +
          disc(930, 330, 190, '#FFFDF7') +
          disc(760, 480, 34, '#FFFDF7') +
          picture(sign, 930, 330, 220),
      },
    ],
    animations: {
      stand: acting(
        hero,
        motionOf(motion).seconds,
        t => posed(motion, t),
        t => ({ bones: { sign: { scaleX: 1 + 0.05 * wave(t, 2), scaleY: 1 + 0.05 * wave(t, 2) } } }),
      ),
    },
  })
/**
 * The two tips differ only in path, sign and gesture. The clip takes its length from the gesture,
 * so another motion also changes how fast the sign pulses.
 */
export const voiceTip = tip('assets/x/spine/voice/voice', 'studio-microphone', 'speak')
export const tooltip = tip('assets/x/spine/tooltip/tooltip', 'backhand-index-pointing-down', 'point')

/** The microphone for the child, whose petals grow with the voice. */
const micAt = [300, 300] as const
/**
 * Draws strokes outward from a radius of 150, turned evenly around the microphone. Even ones have
 * 0.65 of the length, so with 64 they alternate between about 42 and 64. The count should be even,
 * or two short petals would meet where the circle closes; 24 gives steps of 15 degrees.
 */
const petals = (length: number, count: number, colour: string) =>
  Array.from({ length: count }, (_, index) =>
    place(...micAt, stroke(`M0 -150 V${-150 - length * (index % 2 ? 1 : 0.65)}`, colour, 17), {
      turn: (index * 360) / count,
    }),
  ).join('')
const micSparks = sparks(12, micAt, index => star(...micAt, index % 2 ? 34 : 52, 'full'))
/**
 * Strength sets how far petals and button swell. Glow names the praise to show, and also decides
 * whether sparks fly.
 */
const spoken = (strength: number, glow: string): EffectClip => ({
  seconds: 1,
  // Strength multiplies only the swelling, not the turning: the petals' wave has a factor of 0.12
  // at strength 1 and 0.24 at 2. With a glow, the praise springs up within the first 0.3 while the
  // sparks spread for nearly the whole second.
  moves: t => ({
    petals: { scale: 1 + strength * 0.12 * wave(t, 4), angle: 5 * wave(t) },
    button: { scale: 1 + 0.06 * strength * Math.abs(wave(t, 2)) },
    praise: { shows: glow, scale: glow ? through(t, [0, 0], [0.3, 1, springy]) : 1 },
    ...micSparks.moves(glow ? through(t, [0.05, 0], [0.95, 1, even]) : 0, 290),
  }),
})
/**
 * The sparks, petals and button share one centre, so they grow around the same point. The praise
 * has its own place near the upper edge and scales there.
 */
export const microphone = effect({
  path: 'assets/x/spine/microphone/microphone',
  width: 600,
  height: 600,
  detail: 0.8,
  parts: {
    ...micSparks.parts,
    petals: { at: micAt, drawn: petals(64, 24, colors.yellow) },
    button: { at: micAt, drawn: roundButton('microphone', ...micAt, { size: 250, kind: 'main' }) },
    praise: {
      at: [300, 90],
      rest: '',
      drawn: {
        perfect: lettering('PERFECT!', 300, 90, 62, colors.yellow, colors.text),
        good: lettering('GOOD!', 300, 90, 62, '#B5DB5A', colors.text),
      },
    },
  },
  animations: {
    standby: {
      seconds: 2,
      // Petals are smaller and paler than in the speaking clips, so the change is plain when the
      // voice comes in.
      moves: t => ({
        petals: { scale: 0.86 + 0.05 * wave(t), alpha: 0.45 },
        button: { scale: 1 + 0.03 * wave(t) },
        ...micSparks.moves(0, 0),
      }),
    },
    input: spoken(1, ''),
    enhance: spoken(2, ''),
    perfect: spoken(1, 'perfect'),
    good: spoken(0.5, 'good'),
  },
})

/** The picture, or the line of Chinese, above the word card. */
export const pictureAbove = effect({
  path: 'assets/x/spine/image_above/image_above',
  width: 520,
  height: 420,
  detail: 0.8,
  origin: [260, 420],
  parts: {
    card: {
      at: [260, 410],
      drawn:
        block({ x: 20, y: 24, width: 480, height: 380 }, colors.tanLip, 60) +
        block({ x: 20, y: 10, width: 480, height: 380 }, colors.paper, 60),
    },
    region: { at: [260, 200], parent: 'card', drawn: { blank: { x: 60, y: 28, width: 400, height: 344 } } },
  },
  animations: {
    in: {
      seconds: 0.6,
      // The card's pivot is near its lower edge, at y 410, so it rises from there instead of
      // swelling from the centre. The blank region is its child and grows with it. It is opaque by
      // 0.2, long before it has its full size at 0.8.
      moves: t => ({ card: { scale: through(t, [0, 0], [0.8, 1, springy]), alpha: through(t, [0, 0], [0.2, 1]) } }),
    },
    play: { seconds: 2.4, moves: t => ({ card: { angle: 1.6 * wave(t) } }) },
    out: {
      seconds: 0.3,
      // The fade waits until 0.6, so the shrinking towards the lower edge is what one sees first.
      moves: t => ({ card: { scale: through(t, [0, 1], [1, 0, soft]), alpha: through(t, [0.6, 1], [1, 0]) } }),
    },
  },
})
