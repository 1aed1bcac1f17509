import { type Box, block, bubble, buttonFace, colors, place } from '../../art'
import { type Actor, acted, acting, characterFigure, motionOf, together } from '../kit/character'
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

export const friendCardPartner = characterFigure({
  path: 'assets/x/spine/otter_2/otter',
  skins: partners,
  animations: idle,
})

const speech: Box = { x: 900, y: 220, width: 1060, height: 700 }
const sign: Box = { x: 700, y: 800, width: 420, height: 220 }

/** The app writes how many words are due, and paints the words into these places. */
const things = [
  { name: 'bubble', bone: 'bubble', drawn: bubble(speech, { x: 800, y: 640 }) },
  {
    ...{ name: 'button', bone: 'bubble' },
    drawn: place(1430 - 300, 690, buttonFace(375, 'main'), { scale: 1.6 }),
  },
  { name: 'text', bone: 'bubble', drawn: { blank: { x: 1060, y: 310, width: 740, height: 330 } } },
  { name: 'button_text', bone: 'bubble', drawn: { blank: { x: 1280, y: 700, width: 300, height: 130 } } },
  {
    ...{ name: 'sign', bone: 'sign', behind: 'nearHand' },
    drawn:
      block({ x: sign.x + 190, y: sign.y + 150, width: 34, height: 300 }, colors.woodDark, 12) +
      block({ ...sign, y: sign.y + 18 }, colors.tanLip, 60) +
      block(sign, '#FCE5B8', 60),
  },
  {
    name: 'review_s_text',
    bone: 'sign',
    behind: 'nearHand',
    drawn: { blank: { x: 760, y: 845, width: 300, height: 130 } },
  },
]

const words = ['bubble', 'button', 'text', 'button_text']
const board = ['sign', 'review_s_text']
const seen = (names: string[], amount: number) => Object.fromEntries(names.map(name => [name, amount]))

/** Words are due: they come out of the partner's mouth. */
function calling(shown: number, t: number): FigurePose {
  const size = Math.max(shown, 0.01)
  return {
    bones: { bubble: { scaleX: size, scaleY: size, angle: 1.2 * wave(t), y: 8 * wave(t, 2) } },
    alpha: { ...seen(words, Math.min(shown * 3, 1)), ...seen(board, 0) },
  }
}

/** Nothing is due: a small board is enough. */
function waiting(shown: number): FigurePose {
  return {
    bones: { sign: { y: 500 * (1 - shown) } },
    alpha: { ...seen(words, 0), ...seen(board, Math.min(shown * 3, 1)) },
  }
}

const reviewPartner = (path: string, first: Actor) =>
  characterFigure({
    path,
    skins: { [first === 'moq' ? 'otter' : first]: first, ...partners },
    frame: { x: 0, y: 200, width: 2000, height: 1000 },
    bones: { bubble: { parent: 'root', pivot: [800, 640] }, sign: { parent: 'root', pivot: [906, 1200] } },
    things,
    animations: {
      'review/in_out_review': acting(
        first,
        1.4,
        t => motionOf('speak').pose(through(t, [0, 0], [0.6, 0.16])),
        t => calling(through(t, [0.2, 0], [0.55, 1, springy]), 0),
      ),
      'review/review': acting(
        first,
        3.3,
        t => speaking(t),
        t => calling(1, t),
      ),
      'review/in_out_review_s': acting(
        first,
        1.1,
        t => motionOf('stand').pose(t * 0.02),
        t => waiting(through(t, [0.1, 0], [0.7, 1, springy])),
      ),
      'review/review_s': acting(
        first,
        3.6,
        t => motionOf('stand').pose(t),
        () => waiting(1),
      ),
    },
  })

/** Two rounds of talk. */
function speaking(t: number) {
  const { loop: [from, to] = [0, 1], pose } = motionOf('speak')
  return pose(from + (to - from) * ((t * 2) % 1))
}

export const reviewFox = reviewPartner('assets/x/spine/fox/fox', 'fox')
export const reviewLumo = reviewPartner('assets/x/spine/lumo/lumo', 'fox')
