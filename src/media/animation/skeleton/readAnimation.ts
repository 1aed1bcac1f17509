/*
 * Turns one animation of a skeleton file into flat lists of keys. `readAnimation` hands one
 * `Moves` to the bones, slots and meshes in turn; each appends its keys to the same list and notes
 * which value of the pose they move. What a slot shows and the order of drawing jump instead of
 * moving, so they get lists of their own. Names that the skeleton lacks are passed over.
 */
import { boneValue, boneValues, type MeshAttachment, type SkeletonAnimation, type Slot } from './SkeletonData'
import { type AnimationFile, colourOf } from './skeletonFile'

export interface Places {
  boneAt: Map<string, number>
  slotAt: Map<string, number>
  slots: Slot[]
  /** The meshes by skin, slot and choice, as JSON. */
  meshes: Map<string, MeshAttachment>
  /**
   * The pose at rest, to which the keys of bones are relative.
   */
  setup: Float32Array
  /**
   * Where the colours begin in the pose, four values for each slot.
   */
  colours: number
}

interface Key {
  time: number
  curve?: 'stepped' | number[] | undefined
}

type BonePart = keyof typeof boneValue
/**
 * `vertices` starts at number `offset` of the mesh's bends; the numbers around it count as 0.
 */
type DeformKey = { offset: number; vertices: number[] }

/** Pieces into which a curve between two keys is cut. */
const pieces = 8

/** Collects what moves, one value of the pose after the other. */
class Moves {
  /**
   * Three numbers for each move: the index in the pose, the index in `keys` where its keys start,
   * and how many keys it has.
   */
  readonly moves: number[] = []
  /**
   * Pairs of time and value.
   */
  readonly keys: number[] = []
  duration = 0

  /**
   * `part` counts the values that share these keys, since each has its own handles in a curve. `value` gives the value in
   * the pose for one in the file.
   */
  add<K extends Key>(
    poseIndex: number,
    keys: K[],
    part: number,
    read: (key: K) => number,
    value: (read: number) => number,
  ): void {
    const start = this.keys.length
    for (const [index, key] of keys.entries()) {
      this.keys.push(key.time, value(read(key)))
      this.duration = Math.max(this.duration, key.time)
      const next = keys[index + 1]
      // Without a curve the two keys alone are enough, as the value changes evenly; after the last
      // key there is nothing to curve towards.
      if (!next || !key.curve) continue
      // Repeats the old value at the time of the next key, so that the change happens there at
      // once.
      if (key.curve === 'stepped') this.keys.push(next.time, value(read(key)))
      else this.bow(key.time, read(key), key.curve.slice(part * 4, part * 4 + 4), next.time, read(next), value)
    }
    this.moves.push(poseIndex, start, (this.keys.length - start) / 2)
  }

  /**
   * Replaces a Bézier curve by straight pieces: it adds the 7 points between the keys, while `add`
   * writes the keys themselves. Halfway, at t = 0.5, the four factors are 0.125, 0.375, 0.375 and
   * 0.125.
   */
  private bow(time: number, from: number, handles: number[], end: number, to: number, value: (read: number) => number) {
    const [time1 = time, value1 = from, time2 = end, value2 = to] = handles
    for (let piece = 1; piece < pieces; piece++) {
      const t = piece / pieces
      const a = (1 - t) ** 3
      const b = 3 * t * (1 - t) ** 2
      const c = 3 * t ** 2 * (1 - t)
      const d = t ** 3
      this.keys.push(a * time + b * time1 + c * time2 + d * end, value(a * from + b * value1 + c * value2 + d * to))
    }
  }
}

export function readAnimation(name: string, file: AnimationFile, places: Places): SkeletonAnimation {
  const moves = new Moves()
  moveBones(moves, file, places)
  const choices = changeSlots(moves, file, places)
  bendMeshes(moves, file, places)

  const { drawOrder, events } = file
  // Counts on keys that stand in order of time.
  const last = (keys: { time: number }[] | undefined) => keys?.at(-1)?.time ?? 0
  return {
    name,
    duration: Math.max(
      moves.duration,
      last(drawOrder),
      last(events),
      ...Object.values(file.slots).map(keys => last(keys.attachment)),
    ),
    moves: Uint32Array.from(moves.moves),
    keys: Float32Array.from(moves.keys),
    choices,
    orders: drawOrder && {
      times: Float32Array.from(drawOrder, key => key.time),
      orders: drawOrder.map(key => orderFrom(key.offsets, places.slotAt)),
    },
    events,
  }
}

/**
 * Scales multiply the value at rest and everything else is added to it. All added values but x
 * change sign, as they do in `setup`: a rest angle of -30 with a key of 10 gives -40.
 */
function moveBones(moves: Moves, file: AnimationFile, { boneAt, setup }: Places): void {
  for (const [boneName, keys] of Object.entries(file.bones)) {
    const bone = boneAt.get(boneName)
    if (bone === undefined) continue
    const move = <K extends Key>(boneKeys: K[] | undefined, part: BonePart, read: (key: K) => number, shared = 0) => {
      const poseIndex = bone * boneValues + boneValue[part]
      const rest = setup[poseIndex] ?? 0
      const factor = part === 'scaleX' || part === 'scaleY'
      const sign = part === 'x' ? 1 : -1
      if (boneKeys) moves.add(poseIndex, boneKeys, shared, read, value => (factor ? rest * value : rest + sign * value))
    }
    move(keys.rotate, 'angle', key => key.value)
    move(keys.translate, 'x', key => key.x)
    // The second value of a pair has its handles behind those of the first, at numbers 4 to 7 of
    // the curve.
    move(keys.translate, 'y', key => key.y, 1)
    move(keys.translatex, 'x', key => key.value)
    move(keys.translatey, 'y', key => key.value)
    move(keys.scale, 'scaleX', key => key.x)
    move(keys.scale, 'scaleY', key => key.y, 1)
    move(keys.scalex, 'scaleX', key => key.value)
    move(keys.scaley, 'scaleY', key => key.value)
    move(keys.shear, 'shearX', key => key.x)
    move(keys.shear, 'shearY', key => key.y, 1)
    move(keys.shearx, 'shearX', key => key.value)
    move(keys.sheary, 'shearY', key => key.value)
  }
}

/** Reads how slots change: their colours move, and what they show changes at once. */
function changeSlots(
  moves: Moves,
  file: AnimationFile,
  { slotAt, slots, colours }: Places,
): SkeletonAnimation['choices'] {
  const choices: SkeletonAnimation['choices'] = []
  for (const [slotName, keys] of Object.entries(file.slots)) {
    const slot = slotAt.get(slotName)
    if (slot === undefined) continue
    const poseIndex = colours + slot * 4
    const same = (value: number) => value
    for (let part = 0; part < 4; part++) {
      if (keys.rgba) moves.add(poseIndex + part, keys.rgba, part, key => colourOf(key.color)[part] ?? 1, same)
      // Leaves alpha alone, which can have keys of its own.
      if (keys.rgb && part < 3) moves.add(poseIndex + part, keys.rgb, part, key => colourOf(key.color)[part] ?? 1, same)
    }
    if (keys.alpha) moves.add(poseIndex + 3, keys.alpha, 0, key => key.value, same)
    // A name that isn't among the slot's choices becomes -1.
    if (keys.attachment) {
      choices.push({
        slot,
        times: Float32Array.from(keys.attachment, key => key.time),
        choices: Int16Array.from(keys.attachment, key => slots[slot]?.choices.indexOf(key.name ?? '') ?? -1),
      })
    }
  }
  return choices
}

function bendMeshes(moves: Moves, file: AnimationFile, { meshes }: Places): void {
  for (const [skin, slotsOfSkin] of Object.entries(file.attachments)) {
    for (const [slot, choicesOfSlot] of Object.entries(slotsOfSkin)) {
      for (const [choice, { deform }] of Object.entries(choicesOfSlot)) {
        // This key has to be built just as `readSkeleton` builds it.
        const mesh = meshes.get(JSON.stringify([skin, slot, choice]))
        if (!mesh || !deform) continue
        for (let part = 0; part < mesh.bones.length * 2; part++) {
          // An offset of 4 with the vertices 3 and 5 bends parts 4 and 5 and leaves the others at
          // 0.
          const bend = (key: DeformKey | undefined) => key?.vertices[part - key.offset] ?? 0
          const keys = deform.map((key, index) => ({
            ...key,
            curve: bendCurve(key.curve, bend(key), bend(deform[index + 1])),
          }))
          // Odd parts are y, which points the other way in the pose.
          moves.add(mesh.bends + part, keys, 0, bend, value => (part % 2 ? -value : value))
        }
      }
    }
  }
}

/** All points of a mesh share one curve, whose handles say how much of the way is done. */
function bendCurve(curve: Key['curve'], from: number, to: number): Key['curve'] {
  // Even numbers are times and stay; odd ones are shares of the way: 0.25 between 10 and 30
  // becomes 15.
  return Array.isArray(curve) ? curve.map((part, index) => (index % 2 ? from + part * (to - from) : part)) : curve
}

/** Slots that move keep their distance from their place at rest; the others fill the gaps in their old order. */
function orderFrom(offsets: { slot: string; offset: number }[], slotAt: Map<string, number>): Uint16Array {
  // 0xffff marks a place that is still free.
  const order = new Uint16Array(slotAt.size).fill(0xffff)
  const moved = new Set<number>()
  for (const { slot, offset } of offsets) {
    const at = slotAt.get(slot)
    if (at === undefined || at + offset < 0 || at + offset >= order.length) continue
    order[at + offset] = at
    moved.add(at)
  }
  const staying = [...slotAt.values()].filter(slot => !moved.has(slot))
  // Of four slots, the last with offset -2 takes place 1, and the others fill up from the front:
  // 0, 3, 1, 2.
  return order.map(slot => (slot === 0xffff ? (staying.shift() ?? 0) : slot))
}
