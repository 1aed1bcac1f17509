/*
 * Checks a skeleton file and lays it out as one array of numbers, the pose: first the values of
 * each bone, then four colour parts for each slot, then the bends of the meshes. Attachments have
 * to be read before `setup` is made, since their meshes settle its length. The y axis is turned
 * over on the way, so y, angles and shears change sign, as they do in `readAnimation`. The
 * animations are only handed on, with the tables needed to place their keys.
 */
import { parse } from 'valibot'
import { AnimationShelf } from './AnimationShelf'
import type { Atlas, AtlasRegion } from './atlas'
import {
  type Attachment,
  boneValue,
  boneValues,
  type MeshAttachment,
  type RegionAttachment,
  type SkeletonData,
  type Slot,
} from './SkeletonData'
import { colourOf, type SkeletonFile, skeletonFile } from './skeletonFile'

type AttachmentFile = SkeletonFile['skins'][number]['attachments'][string][string]
type RegionFile = Extract<AttachmentFile, { width: number }>
type MeshFile = Extract<AttachmentFile, { uvs: number[] }>

/** Reads a skeleton file; what it throws says what is wrong with the file. */
export function readSkeleton(json: unknown, atlas: Atlas): SkeletonData {
  const file = parse(skeletonFile, json)
  const boneAt = new Map(file.bones.map((bone, index) => [bone.name, index]))
  const slotAt = new Map(file.slots.map((slot, index) => [slot.name, index]))

  const slots = file.slots.map(({ name, bone, blend, attachment }): Slot => {
    // Gathers the choices of all skins, so that a choice has the same number in each skin; a skin
    // without it holds undefined there.
    const choices = new Set(file.skins.flatMap(skin => Object.keys(skin.attachments[name] ?? {})))
    const names = [...choices]
    return { name, bone: boneIndex(bone, boneAt), blend, choices: names, choice: names.indexOf(attachment ?? '') }
  })

  const colours = file.bones.length * boneValues
  const bends = colours + slots.length * 4
  const meshes = new Map<string, MeshAttachment>()
  let length = bends

  const skins = new Map(
    file.skins.map(skin => {
      const attachments = slots.map(slot =>
        slot.choices.map(choice => {
          const found = skin.attachments[slot.name]?.[choice]
          const attachment = found && readAttachment(found, choice, slot.bone, atlas)
          // Each mesh takes the next free stretch of the pose: one with 5 pairs of point and bone
          // moves `length` on by 10.
          if (attachment?.kind === 'mesh') {
            attachment.bends = length
            length += attachment.bones.length * 2
            meshes.set(JSON.stringify([skin.name, slot.name, choice]), attachment)
          }
          return attachment
        }),
      )
      return [skin.name, attachments]
    }),
  )

  // The bends stay 0, which leaves the meshes in their own shape.
  const setup = new Float32Array(length)
  for (const [index, bone] of file.bones.entries()) {
    const at = index * boneValues
    setup[at + boneValue.x] = bone.x
    setup[at + boneValue.y] = -bone.y
    setup[at + boneValue.angle] = -bone.rotation
    setup[at + boneValue.scaleX] = bone.scaleX
    setup[at + boneValue.scaleY] = bone.scaleY
    setup[at + boneValue.shearX] = -bone.shearX
    setup[at + boneValue.shearY] = -bone.shearY
  }
  for (const [index, slot] of file.slots.entries()) setup.set(colourOf(slot.color), colours + index * 4)

  // With y turned over, the upper edge becomes the smallest y: a y of -10 and a height of 100 give
  // -90.
  const { x, y, width, height } = file.skeleton
  const places = { boneAt, slotAt, slots, meshes, setup, colours }
  return {
    frame: { x, y: -y - height, width, height },
    bones: file.bones.map(({ name, parent }, index) => {
      const at = parent === undefined ? -1 : boneIndex(parent, boneAt)
      // With parents first, one pass from front to back meets each parent before its children.
      // This also refuses a bone that is its own parent.
      if (at >= index) throw new SyntaxError(`The bone ${name} stands before its parent`)
      return { name, parent: at }
    }),
    slots,
    skins,
    animations: new AnimationShelf(file.animations, places),
    setup,
    colours,
    bends,
  }
}

function boneIndex(name: string, indexes: Map<string, number>): number {
  const index = indexes.get(name)
  if (index === undefined) throw new SyntaxError(`No bone is called ${name}`)
  return index
}

/** Kinds that only guide a designer's hand (points, paths, boxes) give nothing to draw. */
function readAttachment(file: AttachmentFile, name: string, bone: number, atlas: Atlas): Attachment | undefined {
  // The schema drops fields that it doesn't name, so `width` is left only on regions and `uvs`
  // only on meshes.
  if ('width' in file) return readRegion(file, atlas.regions.get(file.path ?? name))
  if ('uvs' in file) return readMesh(file, atlas.regions.get(file.path ?? name), bone, atlas)
  return undefined
}

/** The matrix from the region's pixels on the page to those of the upright picture. */
function upright({ turned, width, height }: AtlasRegion): readonly [number, number, number, number, number, number] {
  // `width` and `height` are those of the upright picture. With 30 by 10, the page's corner (0, 0)
  // lands on (30, 0), and (10, 0) on (30, 10).
  if (turned === 90) return [0, 1, -1, 0, width, 0]
  if (turned === 180) return [-1, 0, 0, -1, width, height]
  if (turned === 270) return [0, -1, 1, 0, 0, height]
  return [1, 0, 0, 1, 0, 0]
}

/**
 * Lets the matrix be worked out where the atlas lacks the region; the attachment's own `region`
 * stays undefined, and `FigureMesh` then skips it.
 */
const nothing = { name: '', page: 0, x: 0, y: 0, turned: 0, left: 0, top: 0 }

/**
 * The matrix joins three steps: turning the page's pixels upright, moving the middle of the uncut
 * picture to the origin, and then scaling, turning and placing it at the bone.
 */
function readRegion(file: RegionFile, region: AtlasRegion | undefined): RegionAttachment {
  const { width, height } = file
  const picture = region ?? { ...nothing, width, height, fullWidth: width, fullHeight: height }
  const angle = (-file.rotation * Math.PI) / 180
  const across = (file.scaleX * width) / picture.fullWidth
  const down = (file.scaleY * height) / picture.fullHeight
  const a = across * Math.cos(angle)
  const b = across * Math.sin(angle)
  const c = -down * Math.sin(angle)
  const d = down * Math.cos(angle)
  const [p, q, r, s, u, v] = upright(picture)
  // `left` and `top` are margins missing on the page: 10 of a full width of 100 put the left edge
  // of an unturned region at -40.
  const x = u + picture.left - picture.fullWidth / 2
  const y = v + picture.top - picture.fullHeight / 2
  return {
    kind: 'region',
    region,
    colour: colourOf(file.color),
    width: picture.turned % 180 ? picture.height : picture.width,
    height: picture.turned % 180 ? picture.width : picture.height,
    matrix: Float32Array.of(
      a * p + c * q,
      b * p + d * q,
      a * r + c * s,
      b * r + d * s,
      a * x + c * y + file.x,
      b * x + d * y - file.y,
    ),
  }
}

function readMesh(file: MeshFile, region: AtlasRegion | undefined, bone: number, atlas: Atlas): MeshAttachment {
  const points = file.uvs.length / 2
  // Weighted points hold a count and then bone, x, y and weight for each bone, so four points with
  // one bone each take 20 numbers; unweighted ones take 8, like their uvs.
  const weighted = file.vertices.length !== file.uvs.length
  const counts = new Uint16Array(points)
  const bones: number[] = []
  const weights: number[] = []
  let at = 0
  const next = () => file.vertices[at++] ?? 0
  for (let point = 0; point < points; point++) {
    counts[point] = weighted ? next() : 1
    for (let each = counts[point] ?? 0; each > 0; each--) {
      bones.push(weighted ? next() : bone)
      // The arguments are worked out from left to right, which is the order of the numbers in the
      // file.
      weights.push(next(), -next(), weighted ? next() : 1)
    }
  }
  return {
    kind: 'mesh',
    region,
    colour: colourOf(file.color),
    uvs: region ? placesOnPage(file.uvs, region, atlas) : Float32Array.from(file.uvs),
    triangles: Uint16Array.from(file.triangles),
    counts,
    bones: Uint16Array.from(bones),
    weights: Float32Array.from(weights),
    bends: 0,
  }
}

/** Turns places on the upright picture into places on the page, both from 0 to 1. */
function placesOnPage(uvs: readonly number[], region: AtlasRegion, atlas: Atlas): Float32Array {
  const { width = 1, height = 1 } = atlas.pages[region.page] ?? {}
  const [a, b, c, d, e, f] = upright(region)
  const places = new Float32Array(uvs.length)
  for (let index = 0; index < uvs.length; index += 2) {
    // Undoes `upright`: the shift is taken off first, then the turn is reversed by swapping b and
    // c.
    const u = (uvs[index] ?? 0) * region.fullWidth - region.left - e
    const v = (uvs[index + 1] ?? 0) * region.fullHeight - region.top - f
    // Without turn or margin, u = 0.5 on a width of 100, at x = 20 of a page 200 wide, gives 70 /
    // 200 = 0.35.
    places[index] = (region.x + a * u + b * v) / width
    places[index + 1] = (region.y + c * u + d * v) / height
  }
  return places
}
