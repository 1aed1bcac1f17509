import type { AtlasRegion } from './atlas'

/**
 * What a skeleton file says, made ready for posing. All lengths grow downwards and all angles turn clockwise, as on a
 * screen; files have them the other way round.
 *
 * A pose is one row of numbers: `boneValues` for each bone, four for each slot (red, green, blue, alpha), then those by
 * which meshes are bent. Whatever an animation moves is a place in that row, so that posing and mixing are plain loops.
 */
export interface SkeletonData {
  /** The frame in which the figure was drawn. */
  frame: Box
  bones: Bone[]
  slots: Slot[]
  skins: Map<string, Skin>
  animations: Animations
  setup: Float32Array
  /** Where the slots' colours begin in a pose, and where the bends do. */
  colours: number
  bends: number
}

/** The animations, in the order of the file. */
export interface Animations {
  has(name: string): boolean
  get(name: string): SkeletonAnimation | undefined
  keys(): Iterable<string>
}

export interface Box {
  x: number
  y: number
  width: number
  height: number
}

/** The values of a bone, in their order within a pose. Angles are degrees. */
export const boneValue = { x: 0, y: 1, angle: 2, scaleX: 3, scaleY: 4, shearX: 5, shearY: 6 }
export const boneValues = 7

interface Bone {
  name: string
  /** The parent's index in `bones`, where parents stand before their children; -1 for the first bone. */
  parent: number
}

export type Colour = readonly [red: number, green: number, blue: number, alpha: number]
export type Blend = 'normal' | 'additive' | 'multiply' | 'screen'

export interface Slot {
  name: string
  bone: number
  blend: Blend
  /** The names of all that any skin can show here; everything else speaks of them by their place in this list. */
  choices: string[]
  /** The choice that the slot shows at rest; -1 for nothing. */
  choice: number
}

/** For each slot, what the skin has for each of the slot's choices. */
export type Skin = (Attachment | undefined)[][]

export type Attachment = RegionAttachment | MeshAttachment

interface Picture {
  /**
   * The picture's region in the atlas; undefined where the atlas lacks it: such a part isn't drawn, but counts for the
   * bounds.
   */
  region: AtlasRegion | undefined
  colour: Colour
}

export interface RegionAttachment extends Picture {
  kind: 'region'
  /** The size of the picture on the page; of a missing one, its size on the figure. */
  width: number
  height: number
  /** The matrix from the region's pixels, as they lie on the page, to the bone's space. */
  matrix: Float32Array
}

export interface MeshAttachment extends Picture {
  kind: 'mesh'
  /** The points' places on the page, x and y in turn, from 0 to 1. */
  uvs: Float32Array
  triangles: Uint16Array
  /** For each point, the number of bones that move it. */
  counts: Uint16Array
  /** The indexes of these bones, point after point. */
  bones: Uint16Array
  /** For each of these bones, the point's x and y in the bone's space, and the bone's weight. */
  weights: Float32Array
  /** The index in a pose where the bends of this mesh begin. */
  bends: number
}

/** An animation of a figure; all times are in seconds. */
export interface SkeletonAnimation {
  name: string
  duration: number
  /** Three numbers for each place of the pose that moves: the place, where its keys begin, how many there are. */
  moves: Uint32Array
  /** Time and value in turn. Between two keys a value goes evenly; curves were cut into short straight pieces. */
  keys: Float32Array
  choices: { slot: number; times: Float32Array; choices: Int16Array }[]
  orders: { times: Float32Array; orders: Uint16Array[] } | undefined
  events: TimedEvent[]
}

export interface TimedEvent {
  name: string
  time: number
}
