import { type Actor, actor } from './actors'
import { animalPark, classroom, farm, livingRoom, meadow, riverside, undersea } from './backgrounds'
import { picture } from './pictures'
import { places } from './places'
import { roundTree } from './scenery'
import { block, disc, oval, place, type Svg, shape, stroke } from './svg'

/** A song's picture, 420 x 420 from 0, 0; what counts stays in the circle, so that it also fits on a record. */
type Scene = () => Svg

const on = (background: (width: number) => Svg, scale: number, foot = 1180, from = 1104): Svg =>
  place(210 - from * scale, 420 - foot * scale, background(2208), { scale })

const who = (name: Actor, x: number, height: number, motion: string, feet = 372): Svg =>
  actor(name, x, feet, height, { motion, moment: 0.4 })

const shadow = (width = 130): Svg => oval(210, 378, width, 16, '#5B2B19', 0.2)
const night = block({ x: 0, y: 0, width: 420, height: 420 }, '#1C2450', 0, 0.56)

const redCrayon: Svg = picture('crayon', 106, 132, 170, 30)
  .replaceAll('#5FBF5A', '#EB4B33')
  .replaceAll('#C2DE52', '#F7A08C')

/** The potato of the song "Funny Potato", which has eyes, a nose and a mouth, but no ears. */
const potato: Svg =
  picture('potato', 210, 236, 300, -38) +
  [160, 250]
    .map(x => disc(x, 200, 30, '#FFFFFF') + disc(x + 5, 204, 17, '#3E2217') + disc(x, 197, 6, '#FFFFFF'))
    .join('') +
  oval(206, 240, 17, 13, '#E2694A') +
  shape('M148 264 Q206 284 264 264 Q254 322 206 322 Q158 322 148 264 Z', '#8A2A2A') +
  shape('M172 304 Q206 286 240 304 Q226 322 206 322 Q186 322 172 304 Z', '#F08F8F')

const sixFish = [
  [96, 130],
  [196, 104],
  [296, 130],
  [70, 218],
  [170, 196],
  [270, 214],
] as const

/** The rhymes of the first school books in their order, each with what makes it funny. */
const scenes: Scene[] = [
  // Morning Song
  () =>
    on(meadow, 0.46) +
    picture('sun-with-face', 276, 112, 150) +
    picture('school', 118, 212, 150) +
    who('girl', 232, 236, 'cheer', 386),
  // Who Is Missing? The red crayon is behind his ear.
  () => on(classroom, 0.44, 1150) + redCrayon + who('moq', 216, 330, 'think', 424),
  // Ten Little Fish, and the last one is asleep.
  () =>
    on(undersea, 0.4, 1190, 1500) +
    sixFish.map(([x, y], index) => picture('tropical-fish', x, y, 92, index % 2 ? 6 : -6)).join('') +
    picture('blowfish', 196, 322, 124, 12) +
    picture('zzz', 276, 268, 60),
  // My Kite is in a tree!
  () =>
    on(meadow, 0.44, 1180, 900) +
    roundTree(270, 366, 330) +
    picture('kite', 262, 146, 164, 24) +
    who('jim', 112, 210, 'think'),
  // Funny Potato
  () => block({ x: 0, y: 0, width: 420, height: 420 }, '#CBE3C0') + disc(210, 230, 176, '#DDEFD3') + potato,
  // In My Bag
  () =>
    on(livingRoom, 0.44, 1190, 560) + shadow() + picture('rabbit', 214, 134, 210) + picture('backpack', 210, 268, 236),
  // Five Pairs of Shoes, and none for the baby.
  () =>
    on(livingRoom, 0.44, 1190, 620) +
    shadow(150) +
    picture('baby', 156, 174, 164) +
    picture('mans-shoe', 216, 254, 300) +
    picture('high-heeled-shoe', 304, 178, 92),
  // Breakfast Noises: crunch, slurp, and a quiet egg.
  () =>
    block({ x: 0, y: 0, width: 420, height: 420 }, '#F9DCC4') +
    disc(210, 190, 150, '#FBE9DA') +
    block({ x: 0, y: 300, width: 420, height: 120 }, '#D89B5C') +
    block({ x: 0, y: 300, width: 420, height: 14 }, '#EDBE8A') +
    picture('bread', 110, 244, 150, -4) +
    picture('glass-of-milk', 316, 236, 150) +
    picture('egg', 214, 258, 120) +
    stroke('M196 250 q8 -10 16 0 M222 250 q8 -10 16 0 M208 278 q8 8 16 0', '#7E4A25', 6),
  // What Can They Do?
  () =>
    on(width => riverside(width, 'summer', 700), 0.44) +
    picture('bird', 104, 118, 120) +
    picture('frog', 228, 210, 190, 8) +
    picture('tropical-fish', 92, 300, 96, -24) +
    picture('musical-note', 334, 110, 72),
  // Toys at Night
  () =>
    on(livingRoom, 0.44, 1190, 620) +
    night +
    disc(308, 106, 44, '#FFEFC2') +
    disc(210, 270, 166, '#FFE7A8', 0.2) +
    picture('robot', 196, 246, 146) +
    picture('racing-car', 206, 284, 262),
  // Good Morning, Farm!
  () => on(farm, 0.44) + shadow() + picture('cow', 210, 252, 260),
  // Little Rain on a cat.
  () =>
    on(width => riverside(width, 'spring'), 0.44) +
    shadow() +
    picture('umbrella', 210, 150, 250) +
    picture('cat', 210, 296, 170),
  // The Cold Snake
  () => on(meadow, 0.44) + shadow() + picture('snake', 200, 246, 250) + picture('scarf', 236, 190, 130),
  // My Feelings Box
  () => on(livingRoom, 0.44, 1190, 620) + shadow() + who('rabbit', 210, 300, 'cheer'),
  // Zoo Bedtime
  () => on(animalPark, 0.44) + night + picture('lion', 200, 250, 230) + picture('zzz', 310, 130, 90),
  // The House for Everyone
  () => on(meadow, 0.44) + shadow(150) + picture('house', 210, 226, 300) + picture('bird', 210, 66, 90),
  // The Slow Way
  () => on(places.street, 0.42, 1180) + who('girl', 140, 250, 'speakHappy') + picture('dog', 300, 300, 150),
  // Dumpling Night
  () => on(places.kitchen, 0.42, 1180) + picture('dumpling', 210, 250, 260) + picture('coin', 296, 150, 90),
  // The Lazy Clock
  () => on(places.bedroom, 0.42, 1180) + picture('alarm-clock', 210, 250, 230) + picture('zzz', 320, 120, 90),
  // My Noodle, and a dog at its other end.
  () => on(places.kitchen, 0.42, 1180) + picture('steaming-bowl', 160, 260, 230) + picture('dog-face', 318, 290, 140),
  // A Shell for Rent: this cup is just right.
  () =>
    on(undersea, 0.4, 1190, 1300) + picture('teacup-without-handle', 210, 190, 190) + picture('crab', 210, 292, 210),
  // Snail Mail
  () => on(places.garden, 0.42, 1180) + picture('snail', 180, 280, 220) + picture('love-letter', 250, 150, 130, 8),
  // Robot Dance
  () => on(places.stage, 0.42, 1180) + disc(210, 240, 160, '#FFE7A8', 0.25) + picture('robot', 210, 240, 230, 10),
  // The Penguin on Holiday
  () => on(places.beach, 0.42, 1180) + picture('penguin', 210, 262, 230) + picture('sunglasses', 204, 186, 110),
]

export const songScene = (index: number): Svg => scenes[index]?.() ?? ''
