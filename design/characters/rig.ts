import { camel, frog, grandmaTurtle, grandpaOtter, hedgehog, kangaroo, leopard, mouse, seal } from './cast/animals'
import { clown, dentist, doctor, firefighter, guard, oldSailor, policeOfficer } from './cast/atWork'
import { hen, owl, parrot, penguin } from './cast/birds'
import { octopus, snail } from './cast/boneless'
import { child, emma, ken } from './cast/classmates'
import * as extras from './cast/extras'
import { fox } from './cast/fox'
import { girl } from './cast/girl'
import { jim } from './cast/jim'
import { operator, robot, tv } from './cast/machines'
import { monkey } from './cast/monkey'
import { moq, moqPirate, moqWitch } from './cast/moq'
import { dad, grandma, grandpa, librarian, oldMan, oldWoman, shopLady } from './cast/neighbours'
import { princess } from './cast/princess'
import { rabbit } from './cast/rabbit'
import { alien, noise } from './cast/strangers'
import { teacher } from './cast/teacher'
import { cloud, snowman, thunder } from './cast/weather'
import type { Point } from './shapes'

/** One drawing, or several to choose from, of which the first one is the default. */
type Part = string | Record<string, string>

/**
 * One rig for all characters, seen three-quarter from the front, looking to the right of the picture.
 * Units: the picture is 1000 wide, the ground lies at y = 1200, x = 500 is the middle; a character is about 950 high.
 * "near" is the side towards the viewer (left in the picture), "far" the other one.
 */
export interface Character {
  parts: Record<string, Part>
  /** Joints that lie elsewhere than in the common rig. */
  pivots?: Record<string, Point>
  /** Parts that are shown unless a pose says otherwise. */
  rest?: Record<string, string>
  /** Bones that turn more or less than in the common motions. */
  gain?: Record<string, number>
}

/** The bones, parents before their children. */
export const bones: Record<string, { parent?: string; pivot: Point }> = {
  root: { pivot: [500, 1200] },
  beside: { parent: 'root', pivot: [316, 1200] },
  hips: { parent: 'root', pivot: [500, 1060] },
  body: { parent: 'hips', pivot: [500, 1050] },
  head: { parent: 'body', pivot: [500, 700] },
  face: { parent: 'head', pivot: [530, 530] },
  eyes: { parent: 'face', pivot: [525, 490] },
  brows: { parent: 'face', pivot: [525, 410] },
  mouth: { parent: 'face', pivot: [545, 600] },
  nearEar: { parent: 'head', pivot: [275, 400] },
  farEar: { parent: 'head', pivot: [735, 395] },
  /** No drawing belongs to this bone: it is where a listening hand goes. */
  hearing: { parent: 'head', pivot: [217, 492] },
  cloak: { parent: 'body', pivot: [510, 730] },
  nearArm: { parent: 'body', pivot: [378, 790] },
  nearForearm: { parent: 'nearArm', pivot: [326, 878] },
  nearHand: { parent: 'nearForearm', pivot: [306, 972] },
  farArm: { parent: 'body', pivot: [606, 782] },
  farForearm: { parent: 'farArm', pivot: [668, 874] },
  farHand: { parent: 'farForearm', pivot: [696, 968] },
  nearLeg: { parent: 'hips', pivot: [430, 1036] },
  nearFoot: { parent: 'root', pivot: [424, 1140] },
  farLeg: { parent: 'hips', pivot: [577, 1036] },
  farFoot: { parent: 'root', pivot: [586, 1140] },
  tail: { parent: 'hips', pivot: [430, 1040] },
  tailMiddle: { parent: 'tail', pivot: [290, 1098] },
  tailTip: { parent: 'tailMiddle', pivot: [165, 1060] },
}

/** Legs stretch from the hips to wherever the feet stand. */
export const legs = [
  { leg: 'nearLeg', foot: 'nearFoot' },
  { leg: 'farLeg', foot: 'farFoot' },
]

/** Arms can reach for a bone; `bend` is the side to which the elbow goes. */
export const arms = [
  { arm: 'nearArm', forearm: 'nearForearm', hand: 'nearHand', bend: 1 },
  { arm: 'farArm', forearm: 'farForearm', hand: 'farHand', bend: -1 },
]

/** The slots in the order of drawing, from back to front. */
export const order = [
  { slot: 'backHair', bone: 'head' },
  { slot: 'cloak', bone: 'cloak' },
  { slot: 'tailTip', bone: 'tailTip' },
  { slot: 'tailMiddle', bone: 'tailMiddle' },
  { slot: 'tail', bone: 'tail' },
  { slot: 'farHand', bone: 'farHand' },
  { slot: 'farForearm', bone: 'farForearm' },
  { slot: 'farArm', bone: 'farArm' },
  { slot: 'farLeg', bone: 'farLeg' },
  { slot: 'farFoot', bone: 'farFoot' },
  { slot: 'ridden', bone: 'hips' },
  { slot: 'nearLeg', bone: 'nearLeg' },
  { slot: 'nearFoot', bone: 'nearFoot' },
  { slot: 'body', bone: 'body' },
  { slot: 'wear', bone: 'body' },
  { slot: 'collar', bone: 'body' },
  { slot: 'carried', bone: 'body' },
  { slot: 'farEar', bone: 'farEar' },
  { slot: 'nearEar', bone: 'nearEar' },
  { slot: 'head', bone: 'head' },
  { slot: 'face', bone: 'face' },
  { slot: 'eyes', bone: 'eyes' },
  { slot: 'mouth', bone: 'mouth' },
  { slot: 'nose', bone: 'face' },
  { slot: 'brows', bone: 'brows' },
  { slot: 'glasses', bone: 'face' },
  { slot: 'hair', bone: 'head' },
  { slot: 'hat', bone: 'head' },
  { slot: 'beside', bone: 'beside' },
  { slot: 'held', bone: 'nearHand' },
  { slot: 'nearHand', bone: 'nearHand' },
  { slot: 'nearArmShade', bone: 'nearArm' },
  { slot: 'nearForearmShade', bone: 'nearForearm' },
  { slot: 'nearArm', bone: 'nearArm' },
  { slot: 'nearForearm', bone: 'nearForearm' },
]

/** Characters who only come in a story or two. */
export const guests = {
  grandpa,
  grandma,
  dad,
  emma,
  ken,
  shopLady,
  librarian,
  oldMan,
  oldWoman,
  doctor,
  dentist,
  policeOfficer,
  guard,
  firefighter,
  oldSailor,
  clown,
  grandpaOtter,
  grandmaTurtle,
  mouse,
  leopard,
  kangaroo,
  camel,
  hedgehog,
  seal,
  frog,
  hen,
  owl,
  parrot,
  penguin,
  octopus,
  snail,
  snowman,
  robot,
  alien,
  cloud,
  thunder,
  tv,
  operator,
  noise,
}

export const characters = {
  moq,
  moqWitch,
  moqPirate,
  fox,
  monkey,
  rabbit,
  jim,
  girl,
  child,
  princess,
  teacher,
  ...guests,
  ...extras,
}
