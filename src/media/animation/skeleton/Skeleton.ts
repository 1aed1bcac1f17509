import {
  type Attachment,
  type Box,
  boneValue,
  boneValues,
  type MeshAttachment,
  type RegionAttachment,
  type SkeletonAnimation,
  type SkeletonData,
  type Skin,
} from './SkeletonData'

const radians = Math.PI / 180
const { x, y, angle, scaleX, scaleY, shearX, shearY } = boneValue

/**
 * One figure in one pose. Posing writes into the same numbers again and again: forty figures move without leaving
 * anything for the garbage collector, which would stop them all.
 */
export class Skeleton {
  readonly pose: Float32Array
  /** The matrix of each bone, six numbers as a canvas takes them: from the bone's space to the figure's. */
  readonly matrices: Float32Array
  /** Slots from back to front. */
  readonly order: Uint16Array
  /** What each slot shows: an index in the slot's choices, or -1 for nothing. */
  private readonly choices: Int16Array
  private worn: Skin = []
  /** What a screen has put into the slots in place of skins and animations; null stands for an empty slot. */
  private readonly replacements: (Attachment | null | undefined)[]
  /** The position of the whole figure. */
  x = 0
  y = 0

  constructor(readonly data: SkeletonData) {
    this.pose = new Float32Array(data.setup.length)
    this.matrices = new Float32Array(data.bones.length * 6)
    this.order = new Uint16Array(data.slots.length)
    this.choices = new Int16Array(data.slots.length)
    this.replacements = new Array(data.slots.length)
    this.wear([])
    this.rest()
    this.place()
  }

  /** Wears the skins together; an earlier one wins, and the default one fills the gaps. Unknown ones are left out. */
  wear(names: readonly string[]): void {
    const skins = [...names, 'default'].map(name => this.data.skins.get(name)).filter(skin => skin !== undefined)
    this.worn = this.data.slots.map((slot, at) =>
      slot.choices.map((_, choice) => skins.map(skin => skin[at]![choice]).find(found => found)),
    )
  }

  attachmentOf(slot: number): Attachment | undefined {
    const replacement = this.replacements[slot]
    return replacement === undefined ? this.worn[slot]![this.choices[slot]!] : (replacement ?? undefined)
  }

  /** The first thing that a slot can show, even where the slot is empty now. */
  firstChoiceOf(slot: number): Attachment | undefined {
    return this.worn[slot]?.find(shown => shown)
  }

  /** Gives a slot something else to show, or nothing (null), until it gets `undefined` and follows its animations again. */
  give(slot: number, attachment: Attachment | null | undefined): void {
    this.replacements[slot] = attachment
  }

  /** Puts the pose back to how the figure was drawn. */
  rest(): void {
    this.pose.set(this.data.setup)
    const { slots } = this.data
    for (let slot = 0; slot < slots.length; slot++) {
      this.order[slot] = slot
      this.choices[slot] = slots[slot]!.choice
    }
  }

  /** Moves what the animation moves, and nothing else. */
  apply(animation: SkeletonAnimation, time: number): void {
    const { moves, keys, choices, orders } = animation
    const { pose } = this
    for (let move = 0; move < moves.length; move += 3) {
      const start = moves[move + 1]!
      const end = start + moves[move + 2]! * 2
      let low = start
      let high = end
      // The last key that isn't later than now; of two at the same time the second, which is where a jump lands.
      while (high - low > 2) {
        const middle = low + (((high - low) >> 2) << 1)
        if (keys[middle]! <= time) low = middle
        else high = middle
      }
      const from = keys[low]!
      const value = keys[low + 1]!
      pose[moves[move]!] =
        high === end || time <= from
          ? value
          : value + ((keys[high + 1]! - value) * (time - from)) / (keys[high]! - from)
    }
    for (let index = 0; index < choices.length; index++) {
      const { slot, times, choices: shown } = choices[index]!
      const key = lastKey(times, time)
      if (key >= 0) this.choices[slot] = shown[key]!
    }
    if (orders) {
      const key = lastKey(orders.times, time)
      if (key >= 0) this.order.set(orders.orders[key]!)
    }
  }

  /** Mixes another pose into this one; `amount` is the share of this pose. */
  mixFrom(other: Float32Array, amount: number): void {
    const { pose, data } = this
    const bones = data.colours
    for (let at = 0; at < pose.length; at++) {
      let way = pose[at]! - other[at]!
      if (at < bones && at % boneValues === angle) way -= Math.round(way / 360) * 360
      pose[at] = other[at]! + way * amount
    }
  }

  /** Works out where the pose puts every bone. */
  place(): void {
    const { pose, matrices } = this
    const { bones } = this.data
    for (let index = 0, from = 0, to = 0; index < bones.length; index++, from += boneValues, to += 6) {
      const across = (pose[from + angle]! + pose[from + shearX]!) * radians
      const down = (pose[from + angle]! + pose[from + shearY]!) * radians
      const a = Math.cos(across) * pose[from + scaleX]!
      const b = Math.sin(across) * pose[from + scaleX]!
      const c = -Math.sin(down) * pose[from + scaleY]!
      const d = Math.cos(down) * pose[from + scaleY]!
      const e = pose[from + x]!
      const f = pose[from + y]!
      const parent = bones[index]!.parent * 6
      if (parent < 0) {
        matrices[to] = a
        matrices[to + 1] = b
        matrices[to + 2] = c
        matrices[to + 3] = d
        matrices[to + 4] = e + this.x
        matrices[to + 5] = f + this.y
        continue
      }
      const pa = matrices[parent]!
      const pb = matrices[parent + 1]!
      const pc = matrices[parent + 2]!
      const pd = matrices[parent + 3]!
      matrices[to] = pa * a + pc * b
      matrices[to + 1] = pb * a + pd * b
      matrices[to + 2] = pa * c + pc * d
      matrices[to + 3] = pb * c + pd * d
      matrices[to + 4] = pa * e + pc * f + matrices[parent + 4]!
      matrices[to + 5] = pb * e + pd * f + matrices[parent + 5]!
    }
  }

  /** Where a bone is now; none when the figure has no such bone. */
  positionOf(name: string): { x: number; y: number } | undefined {
    const at = this.data.bones.findIndex(bone => bone.name === name) * 6
    return at < 0 ? undefined : { x: this.matrices[at + 4]!, y: this.matrices[at + 5]! }
  }

  /** Writes where the points of a mesh lie in the figure's space: x and y in turn. */
  bend(mesh: MeshAttachment, points: Float32Array, at: number): void {
    const { pose, matrices } = this
    const { counts, bones, weights, bends } = mesh
    for (let point = 0, each = 0; point < counts.length; point++) {
      let px = 0
      let py = 0
      for (const end = each + counts[point]!; each < end; each++) {
        const bone = bones[each]! * 6
        const weight = weights[each * 3 + 2]!
        const bx = weights[each * 3]! + pose[bends + each * 2]!
        const by = weights[each * 3 + 1]! + pose[bends + each * 2 + 1]!
        px += (matrices[bone]! * bx + matrices[bone + 2]! * by + matrices[bone + 4]!) * weight
        py += (matrices[bone + 1]! * bx + matrices[bone + 3]! * by + matrices[bone + 5]!) * weight
      }
      points[at + point * 2] = px
      points[at + point * 2 + 1] = py
    }
  }

  /** Writes where the corners of a picture lie: upper left, upper right, lower right, lower left. */
  corner(
    { matrix, width, height }: Pick<RegionAttachment, 'matrix' | 'width' | 'height'>,
    slot: number,
    points: Float32Array,
    at: number,
  ): void {
    const { matrices } = this
    const bone = this.data.slots[slot]!.bone * 6
    const a = matrices[bone]!
    const b = matrices[bone + 1]!
    const c = matrices[bone + 2]!
    const d = matrices[bone + 3]!
    const acrossX = (a * matrix[0]! + c * matrix[1]!) * width
    const acrossY = (b * matrix[0]! + d * matrix[1]!) * width
    const downX = (a * matrix[2]! + c * matrix[3]!) * height
    const downY = (b * matrix[2]! + d * matrix[3]!) * height
    const px = a * matrix[4]! + c * matrix[5]! + matrices[bone + 4]!
    const py = b * matrix[4]! + d * matrix[5]! + matrices[bone + 5]!
    points[at] = px
    points[at + 1] = py
    points[at + 2] = px + acrossX
    points[at + 3] = py + acrossY
    points[at + 4] = px + acrossX + downX
    points[at + 5] = py + acrossY + downY
    points[at + 6] = px + downX
    points[at + 7] = py + downY
  }

  /** The bounds of the visible parts in this pose; nothing where no part is visible. */
  bounds(): Box | undefined {
    const { data, pose } = this
    let left = Infinity
    let top = Infinity
    let right = -Infinity
    let bottom = -Infinity
    for (let slot = 0; slot < data.slots.length; slot++) {
      const attachment = this.attachmentOf(slot)
      if (!attachment || pose[data.colours + slot * 4 + 3]! * attachment.colour[3] < 0.01) continue
      const points = new Float32Array(attachment.kind === 'mesh' ? attachment.counts.length * 2 : 8)
      if (attachment.kind === 'mesh') this.bend(attachment, points, 0)
      else this.corner(attachment, slot, points, 0)
      for (let at = 0; at < points.length; at += 2) {
        left = Math.min(left, points[at]!)
        right = Math.max(right, points[at]!)
        top = Math.min(top, points[at + 1]!)
        bottom = Math.max(bottom, points[at + 1]!)
      }
    }
    return left <= right ? { x: left, y: top, width: right - left, height: bottom - top } : undefined
  }
}

/** The last of the times that isn't later than now; -1 before the first. */
function lastKey(times: Float32Array, now: number): number {
  let key = times.length - 1
  while (key >= 0 && times[key]! > now) key--
  return key
}
