import type { Worn } from '@/media/animation/stage'

type Place = Readonly<Omit<Worn, 'picture'>>

/**
 * Where a role can wear something: the bone, the part it lies behind, the place and the size. All figures have the same
 * bones and are 1000 wide.
 */
export const wearingPlaces = {
  nose: [{ with: 'face', behind: 'beside', x: 12, y: 2, size: 130 }],
  snout: [{ with: 'face', behind: 'beside', x: 12, y: -8, size: 190 }],
  head: [{ with: 'head', behind: 'beside', x: 0, y: -450, size: 400 }],
  ears: [
    { with: 'head', behind: 'beside', x: -254, y: -334, size: 190 },
    { with: 'head', behind: 'beside', x: 252, y: -338, size: 180 },
  ],
  eyes: [{ with: 'face', behind: 'beside', x: -4, y: -40, size: 460 }],
  hand: [{ with: 'nearHand', behind: 'nearHand', x: -6, y: 88, size: 200 }],
  body: [{ with: 'body', behind: 'head', x: 10, y: -190, size: 560 }],
  chest: [{ with: 'body', behind: 'head', x: 10, y: -130, size: 220 }],
  /** The place of something in which a role sits. */
  legs: [{ with: 'body', behind: 'head', x: 0, y: -20, size: 780 }],
  tail: [{ with: 'tailTip', behind: 'tail', x: -40, y: -50, size: 170 }],
} satisfies Record<string, readonly Place[]>

/** The thing that a role stands on: its size, and how much of it is below the feet. */
export const stood = { size: 460, below: 0.42, edge: 0.08 }

/** How much taller a hat makes its wearer. */
export const hatHeight = 120
/** How much taller the umbrella makes a role that flies with it. */
export const umbrellaHeight = 440

export type WearingPlace = keyof typeof wearingPlaces | 'feet'
