import { actor, disc, picture, place, type Svg, shape, stroke } from '../art'
import { callFilm } from './callFilm'
import type { Film } from './film'
import { atPlace, frame, glowing, hopping, talkFilm } from './lessonPictures'

/** The trial lesson: Jim is at the fair, and wants to know what he sees. */

const fair = 'amusement_park_poster'
const happy = 'speakHappy'
const waits = { demowaiting: undefined }

export const trialCalls = {
  new_words: callFilm(fair, {
    demo_001: ["Hello! I'm Jim. I'm at the fair!", happy],
    demo_002: ['Look! This is the fair. Come with me!', 'point'],
    demo_003: ["Let's meet new friends!", happy],
    demo_004: ['Look! What is it?', 'point'],
    demo_005: ["Wow! It's a tiger!", happy],
    demo_006: 'What is it? It has stripes. It is orange. Yes! It is a tiger. Tiger!',
    demo_007: ['Look! What is it?', 'point'],
    demo_008: ["It's a monkey! It has a banana.", happy],
    demo_009: 'What is it? It can ride a bike. It likes bananas. Yes! It is a monkey. Monkey!',
    demo_010: ['Look! It can dance! What is it?', 'point'],
    demo_011: ['Red, yellow, and blue! It is a parrot!', happy],
    demo_012: 'What is it? It can fly. It can dance, too. Yes! It is a parrot. Parrot!',
    demo_013: ["It's your turn! Rub the cards.", happy],
    demo_014: ["It's a tiger!", happy],
    demo_015: ["It's a monkey!", happy],
    demo_016: ["It's a parrot!", happy],
    demo_017: ["Let's see more!", happy],
    demo_018: "What is it? It's a balloon. Balloon!",
    demo_019: "What is it? It's a tent. Tent!",
    demo_020: "What is it? It's candy floss. Candy floss!",
    demo_021: ['Well done! Here is your star!', 'cheer'],
    demo_change: ["Let's go! Come with me! Come with me!", 'point'],
    ...waits,
  }),
  review: callFilm(fair, {
    demo_022: ["Let's look again!", happy],
    demo_023: "What is it? It's a tiger.",
    demo_024: "What is it? It's a monkey.",
    demo_025: "What is it? It's a parrot.",
    demo_026: "What is it? It's a balloon.",
    demo_027: "What is it? It's a tent.",
    demo_028: "What is it? It's candy floss.",
    demo_029: ['Listen!', 'listen'],
    demo_030: ["It's a tiger!", happy],
    demo_031: ['Listen again!', 'listen'],
    demo_032: ["It's a balloon!", happy],
    demo_033: ['Well done! Here is your star!', 'cheer'],
    ...waits,
  }),
  quiz_time: callFilm(fair, {
    demo_034: ["It's quiz time! Are you ready?", happy],
    demo_035: ['Where is the tiger?', 'point'],
    demo_036: ['Where is the monkey?', 'point'],
    demo_037: ['Where is the parrot?', 'point'],
    demo_038: ["It's a tiger. Where is it?", 'point'],
    demo_039: ["It's a parrot. Where is it?", 'point'],
    demo_040: 'What is it? Your turn!',
    demo_041: 'What is it? Your turn!',
    demo_042: 'What is it? Your turn!',
    demo_043: "It's a monkey. Your turn!",
    demo_044: ['Wow! You know them all!', 'cheer'],
    demo_045: ['Good job! You know so many!', happy],
    demo_046: ["Good try! Let's play again soon!", happy],
    demo_047: ['Well done! You did it!', 'cheer'],
    demo_048: ['Look! A letter for you!', 'point'],
    demo_049: ['Keep it! It is yours.', happy],
    demo_050: ['And here are your presents! A book, and a song! Bye-bye!', happy],
    // The next ones are for '#/elements'.
    sample_tent: ['Where is the tent?', 'point'],
    demotesttrue01: ['Yes! Great!', 'cheer'],
    demotesttrue02: ["That's right!", happy],
    demotestfalse01: 'Look again!',
    demotestfalse02: 'Look again!',
    ...waits,
  }),
}

/** A part of the fair, where Jim's friends are. */
export const atFair = (width: number, height: number, scale: number): Svg => atPlace(fair, width, height, scale)

/** The texts of the lesson's sounds, by the names of their files. */
export const trialWords = { what_is_it: 'What is it?', tiger: 'Tiger', monkey: 'Monkey', parrot: 'Parrot' }

/** A little film with two friends: one asks, the other one knows. */
const talk = (thing: Svg, lines: [string, string]): Film => talkFilm(fair, thing, ['lily', 'rusty'], lines)

export const trialTalks = {
  demo_what_is_it: talk(picture('tiger', 480, 490, 230), ['What is it?', "It's a tiger!"]),
  demo_over_there: talk(picture('balloon', 480, 210, 190), ['What is it, over there?', "It's a balloon!"]),
}

export const framed = (drawing: Svg) => atFair(frame.width, frame.height, 0.72) + drawing

const bicycle = (x: number, y: number) => picture('bicycle', x, y, 400)

export const trialPictures: Record<string, Svg> = {
  demo_tovrin_carnival: framed(
    picture('circus-tent', 250, 520, 330) +
      picture('carousel-horse', 900, 590, 250) +
      picture('balloon', 690, 300, 150, 6) +
      picture('balloon', 780, 370, 130, -6) +
      actor('jim', 570, 770, 420, { motion: 'speakHappy', moment: 0.5 }),
  ),
  demo_monkey_riding_bike: framed(
    actor('monkey', 570, 640, 430, { motion: 'speakHappy', moment: 0.4 }) + bicycle(570, 600),
  ),
  demo_monkey_banana: framed(
    actor('monkey', 500, 770, 520, { motion: 'speakHappy', moment: 0.4 }) + picture('banana', 730, 470, 200, 14),
  ),
  demo_parrot_colourful: framed(disc(570, 420, 300, '#FFFFFF', 0.5) + picture('parrot', 570, 420, 480)),
}

/** Candyfloss on a stick, 200 high with its middle at 240, 240. */
const candyfloss: Svg = place(
  240,
  224,
  shape('M-13 20 L0 108 L13 20 Z', '#D9A566') +
    (
      [
        [-34, 8, 34],
        [34, 8, 34],
        [-44, -30, 38],
        [44, -30, 38],
        [-22, -66, 36],
        [24, -64, 36],
        [0, -20, 50],
      ] as const
    )
      .map(([x, y, r]) => disc(x, y, r, '#F29BB4'))
      .join('') +
    disc(-16, -44, 30, '#F8BCCB') +
    stroke('M-40 0 Q-10 22 30 6 M-30 -36 Q4 -14 46 -34', '#E77F9D', 7),
  { scale: 2.1 },
)

/**
 * Things to look for in a picture, each drawn around its own middle. The name ends with the thing's distances from the
 * picture's left edge and foot.
 */
export const sampleRegions: Record<string, Svg> = {
  tent_50_110: glowing(picture('circus-tent', 170, 170, 290), 340),
  balloon_490_400: glowing(picture('balloon', 170, 170, 250), 340),
  candyfloss_800_110: glowing(place(170 - 240 * 0.66, 170 - 240 * 0.66, candyfloss, { scale: 0.66 }), 340),
}
const card = (name: string) => picture(name, 240, 240, 470)
/** The cards of the lesson's words. The letter at the end uses other names for two of them. */
export const trialCards: Record<string, Svg> = {
  tiger: card('tiger'),
  tiger2: card('tiger'),
  monkey: card('monkey'),
  parrot: card('parrot'),
  parrot2: card('parrot'),
  balloon: card('balloon'),
  tent: card('circus-tent'),
  candyfloss,
}

const chosen = (drawing: Svg) => atFair(640, 640, 0.56) + drawing
export const trialChoices: Record<string, Svg> = {
  demo_tiger_1: chosen(picture('tiger', 320, 380, 380)),
  demo_monkey_1: chosen(actor('monkey', 320, 590, 430, { motion: 'cheer', moment: 0.5 })),
  demo_parrot_1: chosen(picture('parrot', 320, 370, 360)),
  demo_roy_1: chosen(actor('rabbit', 320, 590, 430, { motion: 'speakHappy', moment: 0.4 })),
}

/** An animated picture of a thing that hops. */
const jumping = (name: string, size: number, behind: Svg) =>
  hopping(behind, turn => picture(name, 500, 480, size, turn))
const ground = atFair(1000, 750, 0.68)
export const trialMovingPictures: Record<string, (moment: number) => Svg> = {
  demo_baby_tiger: jumping('tiger-face', 270, ground),
  demo_tiger: jumping('tiger', 480, ground),
  demo_parrot_dance: jumping('parrot', 430, ground),
}
