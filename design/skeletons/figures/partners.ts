import { type Box, bubble, buttonFace, place } from '../../art'
import { type Actor, acted, acting, characterFigure, loopOf, motionOf, together } from '../kit/character'
import type { FigurePose } from '../kit/figure'
import { springy, through, wave } from '../kit/tween'

/** The rhythm partners of the gem store, by the names under which the servers know them. */
export const partners: Record<string, Actor> = {
  otter: 'moq',
  fox: 'fox',
  rabbit: 'rabbit',
  monkey: 'monkey',
  princess: 'princess',
  witch: 'moqWitch',
  pirate: 'moqPirate',
}

const hero: Actor = 'moq'
const withDrum = { parts: { carried: 'drum' } }

/** Partners show what they do best: they beat the drum, and are glad to be chosen. */
const idle = {
  idle1: acted(hero, 'drum'),
  idle2: acting(hero, motionOf('cheer').seconds, t => together(motionOf('cheer').pose(t), withDrum)),
}

export const storePartner = characterFigure({
  path: 'assets/x/spine/varn_2/varn',
  skins: partners,
  animations: idle,
})

/**
 * The scale from the words page, where everybody is 590 high, to the figure, where they are 1000. The boxes below are
 * in the page's units.
 */
const scale = 1000 / 590
const stands = { x: 296, foot: 1186 }
const across = (x: number) => 500 + (x - stands.x) * scale
const down = (y: number) => 1200 + (y - stands.foot) * scale
const onPage = ({ x, y, width, height }: Box): Box => ({
  x: across(x),
  y: down(y),
  width: width * scale,
  height: height * scale,
})

const mouth = [across(336), down(620)] as const
const talk = (y: number, height: number) =>
  bubble(onPage({ x: 48, y, width: 604, height }), { x: mouth[0], y: mouth[1] }, undefined, 64 * scale)
const buttonAt = (y: number, kind: 'main' | 'second') => place(across(195), down(y), buttonFace(310, kind), { scale })
const label = (y: number) => ({ blank: onPage({ x: 235, y: y + 4, width: 230, height: 80 }) })

/** What is around the partner. The app writes the texts into the blank places: how many words are due, and the labels. */
const things = [
  { name: 'bubble', bone: 'bubble', drawn: talk(190, 310) },
  { name: 'button', bone: 'bubble', drawn: buttonAt(362, 'main') },
  { name: 'text', bone: 'bubble', drawn: { blank: onPage({ x: 78, y: 212, width: 544, height: 130 }) } },
  { name: 'button_text', bone: 'bubble', drawn: label(362) },
  { name: 'small_bubble', bone: 'small_bubble', drawn: talk(300, 170) },
  { name: 'small_button', bone: 'small_bubble', drawn: buttonAt(334, 'second') },
  { name: 'review_s_text', bone: 'small_bubble', drawn: label(334) },
]

const words = ['bubble', 'button', 'text', 'button_text']
const fewWords = ['small_bubble', 'small_button', 'review_s_text']
const seen = (names: string[], amount: number) => Object.fromEntries(names.map(name => [name, amount]))

/** The bubble while words are due: the partner says how many. */
const calling = (shown: number, t: number) => saying('bubble', words, fewWords, shown, 0.6 * wave(t), 5 * wave(t, 2))

/** The bubble while no word is due, with a less striking button. */
const waiting = (shown: number) => saying('small_bubble', fewWords, words, shown)

function saying(bone: string, said: string[], unsaid: string[], shown: number, angle = 0, y = 0): FigurePose {
  const size = Math.max(shown, 0.01)
  return {
    bones: { [bone]: { scaleX: size, scaleY: size, angle, y } },
    alpha: { ...seen(said, Math.min(shown * 3, 1)), ...seen(unsaid, 0) },
  }
}

const caller: Actor = 'fox'

/** The partner who calls for a review, with a large bubble: 700 x 1010 on the words page. */
export const reviewPartner = characterFigure({
  path: 'assets/x/spine/fox/fox',
  skins: { fox: caller, ...partners },
  frame: onPage({ x: 0, y: 186, width: 700, height: 1010 }),
  bones: {
    bubble: { parent: 'root', pivot: [...mouth] },
    small_bubble: { parent: 'root', pivot: [...mouth] },
  },
  things,
  animations: {
    'review/in_out_review': acting(
      caller,
      1.4,
      t => motionOf('speak').pose(through(t, [0, 0], [0.6, 0.16])),
      t => calling(through(t, [0.2, 0], [0.55, 1, springy]), 0),
    ),
    'review/review': acting(
      caller,
      3.3,
      // The partner speaks for two rounds of this gesture.
      t => loopOf('speak', (t * 2) % 1),
      t => calling(1, t),
    ),
    'review/in_out_review_s': acting(
      caller,
      1.1,
      t => motionOf('stand').pose(t * 0.02),
      t => waiting(through(t, [0.1, 0], [0.7, 1, springy])),
    ),
    'review/review_s': acting(
      caller,
      3.6,
      t => motionOf('stand').pose(t),
      () => waiting(1),
    ),
  },
})
