/*
 * Draws skeletons with pixi.js. `fill` walks the slots in drawing order, has the skeleton work out
 * where their corners lie, and writes them as quads into layers, starting a new layer where the
 * page changes. Layers stay for the next `fill`, and those it doesn't need are hidden. Textures,
 * the index buffer and the shader program are shared by all figures, so `destroy` leaves them
 * alone; a texture goes when its page is closed.
 */
import {
  Buffer,
  BufferUsage,
  Container,
  Geometry,
  GlProgram,
  ImageSource,
  Mesh,
  Shader,
  type TextureSource,
} from 'pixi.js'
import type { PageImage } from '../skeleton/CanvasPainter'
import { onPageClosed } from '../skeleton/loadSkeleton'
import { nothingPainted } from '../skeleton/paintRegions'
import type { Skeleton } from '../skeleton/Skeleton'
import type { MeshAttachment, RegionAttachment, SkeletonData } from '../skeleton/SkeletonData'

/**
 * pixi.js sets the uniforms for projection, transforms and tint by these names, so they can't be
 * renamed here.
 */
const vertex = `
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
out vec2 vUV;
out vec4 vColor;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform vec4 uWorldColorAlpha;
uniform mat3 uTransformMatrix;
uniform vec4 uColor;
void main(void) {
  mat3 place = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix;
  gl_Position = vec4((place * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
  vUV = aUV;
  vColor = aColor * uColor * uWorldColorAlpha;
}`

/**
 * Texture and corner colour are both already multiplied by their alpha, and so is their product.
 */
const fragment = `
in vec2 vUV;
in vec4 vColor;
out vec4 finalColor;
uniform sampler2D uTexture;
void main(void) {
  finalColor = texture(uTexture, vUV) * vColor;
}`

/** The numbers of each corner: position, place on the page, and colour in one number. */
const vertexValues = 5
/**
 * Two triangles for corners that run clockwise from the upper left.
 */
const cornerOrder = [0, 1, 2, 0, 2, 3]
/**
 * These have 8192 corners, well within what 16-bit indices can reach.
 */
const mostQuads = 2048
/**
 * All 32 bits set: each colour part and alpha at 255.
 */
const white = -1

let quadIndices: Buffer | undefined
let program: GlProgram | undefined

/** One texture for all figures that show the same page. */
const sources = new WeakMap<PageImage, TextureSource>()

export function sourceOf(page: PageImage): TextureSource {
  const found = sources.get(page)
  // A destroyed texture can't be drawn any more, so the page gets a new one.
  if (found && !found.destroyed) return found
  const made = new ImageSource({ resource: page, alphaMode: 'premultiply-alpha-on-upload' })
  sources.set(page, made)
  return made
}

/** Frees a page's memory on the graphics chip. */
export function forgetPage(page: PageImage): void {
  sources.get(page)?.destroy()
  sources.delete(page)
}

onPageClosed(forgetPage)

/** A picture that a figure wears or holds. */
export interface Worn {
  picture: ImageBitmap
  /** The part of the figure that moves the picture. */
  with: string
  /** The part of the figure that covers the picture where they meet. */
  behind: string
  /** The middle of the picture, from the joint of the part that moves it. */
  x: number
  y: number
  /**
   * The length of the picture's longer side.
   */
  size: number
}

interface Layer {
  mesh: Mesh<Geometry, Shader>
  shader: Shader
  geometry: Geometry
  buffer: Buffer
  /**
   * `floats` and `colours` are two views of the same memory, as a corner mixes both kinds of
   * numbers.
   */
  floats: Float32Array
  colours: Uint32Array
  page: PageImage | undefined
  /**
   * How many quads are written, which is also the place of the next one.
   */
  quads: number
}

/**
 * Draws a posed skeleton in a stage, as one mesh; where neighbouring parts lie on different pages, as several. A canvas
 * can multiply and screen colours, a mesh can't without being cut apart: here those parts are drawn plainly.
 */
export class FigureMesh extends Container {
  private readonly layers: Layer[] = []
  private readonly most: number
  /**
   * Holds the corners of one part at a time; the next part overwrites them, so they have to be
   * written to a layer at once.
   */
  private points = new Float32Array(8)

  constructor(data: SkeletonData) {
    super()
    this.most = mostQuadsOf(data)
  }

  fill(
    skeleton: Skeleton,
    pages: readonly (PageImage | undefined)[],
    painted = nothingPainted,
    worn: readonly Worn[] = [],
  ): void {
    const { data, order } = skeleton
    let layerCount = 0
    let layer: Layer | undefined
    for (let index = 0; index < order.length; index++) {
      const slot = order[index] ?? 0
      // Comes before the slot's own attachment, so that the picture lies beneath it, and is drawn
      // even where the slot shows nothing.
      for (const thing of worn) {
        if (data.slots[slot]?.name !== thing.behind) continue
        layer = this.layer(layerCount++, thing.picture)
        this.addWorn(layer, skeleton, thing)
      }
      const attachment = skeleton.attachmentOf(slot)
      if (!attachment?.region) continue
      // A painted region is a page of its own, which is then shown from edge to edge.
      const own = attachment.kind === 'region' ? painted.get(attachment.region) : undefined
      const page = own ?? pages[attachment.region.page]
      if (!page) continue
      const colour = packColour(skeleton, slot, attachment.colour, data.slots[slot]?.blend === 'additive')
      if (!colour) continue
      // Pages 0, 0, 1, 0 make three layers: putting the last part into the first layer would draw
      // it beneath page 1.
      if (layer?.page !== page) layer = this.layer(layerCount++, page)
      if (attachment.kind === 'region') {
        skeleton.corner(attachment, slot, this.points, 0)
        addRegion(layer, this.points, own ? undefined : attachment, colour)
      } else {
        if (this.points.length < attachment.uvs.length) this.points = new Float32Array(attachment.uvs.length)
        skeleton.bend(attachment, this.points, 0)
        addMesh(layer, this.points, attachment, colour)
      }
    }
    // Also hides layers that are left from an earlier `fill` with more of them.
    for (let index = 0; index < this.layers.length; index++) this.show(this.layers[index], index < layerCount)
  }

  /** The pages from which the figure is drawn now. */
  get pages(): PageImage[] {
    // Hidden layers still remember their last page, which doesn't count.
    const drawn = this.layers.filter(({ mesh }) => mesh.visible)
    return drawn.map(({ page }) => page).filter(page => page !== undefined)
  }

  override destroy(): void {
    for (const { geometry, shader, buffer } of this.layers) {
      geometry.destroy()
      buffer.destroy()
      shader.destroy()
    }
    super.destroy({ children: true })
  }

  private addWorn(
    layer: Layer,
    skeleton: Skeleton,
    { with: part, x, y, size, picture: { width, height } }: Worn,
  ): void {
    const slot = skeleton.data.slots.findIndex(({ name }) => name === part)
    if (slot < 0) return
    // A picture of 300 by 200 with size 60 gets scale 0.2, so it is drawn 60 by 40 and moved back
    // by 30 and 20 to centre it.
    const scale = size / Math.max(width, height)
    const matrix = Float32Array.of(scale, 0, 0, scale, x - (width * scale) / 2, y - (height * scale) / 2)
    skeleton.corner({ matrix, width, height }, slot, this.points, 0)
    addRegion(layer, this.points, undefined, white)
  }

  private show(layer: Layer | undefined, used: boolean): void {
    if (!layer) return
    layer.mesh.visible = used
    if (!used) return
    layer.geometry.indexCount = layer.quads * 6
    // Uploads only the part in use: 5 values of 4 bytes for 4 corners, so 80 bytes for each quad.
    layer.buffer.update(layer.quads * vertexValues * 16)
  }

  /**
   * Gives an emptied layer. Indexes have to be asked for in order from 0, since a new layer goes
   * to the end of the list.
   */
  private layer(index: number, page: PageImage): Layer {
    const layer = this.layers[index] ?? this.addLayer(page)
    layer.quads = 0
    if (layer.page !== page) {
      layer.page = page
      layer.shader.resources.uTexture = sourceOf(page)
      layer.shader.resources.uSampler = sourceOf(page).style
    }
    return layer
  }

  private addLayer(page: PageImage): Layer {
    // Quad n uses corners 4n to 4n + 3: entry 7 belongs to quad 1 and points to corner 5. The
    // pattern fits each layer, so one buffer serves all.
    quadIndices ??= new Buffer({
      data: Uint16Array.from({ length: mostQuads * 6 }, (_, at) => Math.floor(at / 6) * 4 + (cornerOrder[at % 6] ?? 0)),
      usage: BufferUsage.INDEX | BufferUsage.COPY_DST,
    })
    program ??= GlProgram.from({ vertex, fragment, name: 'skeleton' })
    // Each layer has room for the whole figure, as all its parts may lie on one page.
    const floats = new Float32Array(this.most * vertexValues * 4)
    const buffer = new Buffer({ data: floats, usage: BufferUsage.VERTEX | BufferUsage.COPY_DST })
    const stride = vertexValues * 4
    const geometry = new Geometry({
      attributes: {
        aPosition: { buffer, format: 'float32x2', stride, offset: 0 },
        aUV: { buffer, format: 'float32x2', stride, offset: 8 },
        aColor: { buffer, format: 'unorm8x4', stride, offset: 16 },
      },
      indexBuffer: quadIndices,
    })
    const source = sourceOf(page)
    const shader = new Shader({ glProgram: program, resources: { uTexture: source, uSampler: source.style } })
    const mesh = new Mesh<Geometry, Shader>({ geometry, shader })
    // Children are drawn in the order they are added, which keeps later layers on top.
    this.addChild(mesh)
    const layer: Layer = {
      mesh,
      shader,
      geometry,
      buffer,
      floats,
      page,
      quads: 0,
      colours: new Uint32Array(floats.buffer),
    }
    this.layers.push(layer)
    return layer
  }
}

/** Adds a picture to a layer. One without a region of its own fills the page. */
function addRegion(layer: Layer, points: Float32Array, attachment: RegionAttachment | undefined, colour: number): void {
  const { width = 1, height = 1 } = layer.page ?? {}
  const left = (attachment?.region?.x ?? 0) / width
  const top = (attachment?.region?.y ?? 0) / height
  // `width` and `height` of the attachment are measured on the page, so a turned region needs no
  // special case here.
  const right = attachment ? left + attachment.width / width : 1
  const bottom = attachment ? top + attachment.height / height : 1
  // Counts in values, not bytes: quad 2 starts at 40.
  const at = layer.quads++ * vertexValues * 4
  write(layer, at, points, 0, left, top, colour)
  write(layer, at + vertexValues, points, 2, right, top, colour)
  write(layer, at + vertexValues * 2, points, 4, right, bottom, colour)
  write(layer, at + vertexValues * 3, points, 6, left, bottom, colour)
}

/** Adds a mesh to a layer. Each triangle is a quad whose last two corners meet. */
function addMesh(layer: Layer, points: Float32Array, { uvs, triangles }: MeshAttachment, colour: number): void {
  for (let corner = 0; corner < triangles.length; corner += 3) {
    const start = layer.quads++ * vertexValues * 4
    for (let each = 0; each < 4; each++) {
      // Gives corners 0, 1, 2, 2, so the quad's second triangle has no area.
      const point = (triangles[corner + Math.min(each, 2)] ?? 0) * 2
      write(layer, start + each * vertexValues, points, point, uvs[point] ?? 0, uvs[point + 1] ?? 0, colour)
    }
  }
}

function write(
  { floats, colours }: Layer,
  at: number,
  points: Float32Array,
  point: number,
  u: number,
  v: number,
  colour: number,
): void {
  floats[at] = points[point] ?? 0
  floats[at + 1] = points[point + 1] ?? 0
  floats[at + 2] = u
  floats[at + 3] = v
  // Written through the whole-number view, since storing it as a float would change its bits.
  colours[at + 4] = colour
}

/** Colours are stored already multiplied by their alpha; without an alpha of its own, a part only adds light. */
function packColour(skeleton: Skeleton, slot: number, own: readonly number[], additive: boolean): number {
  // Multiplies the slot's colour in the pose by the attachment's own and packs the result with red
  // in the lowest byte. Opaque white gives -1, the same as `white`.
  const { pose, data } = skeleton
  const at = data.colours + slot * 4
  const alpha = Math.min(Math.max((pose[at + 3] ?? 1) * (own[3] ?? 1), 0), 1) * 255
  // Too faint to show; `fill` skips a part whose colour is 0.
  if (alpha < 0.5) return 0
  const red = alpha * (pose[at] ?? 1) * (own[0] ?? 1)
  const green = alpha * (pose[at + 1] ?? 1) * (own[1] ?? 1)
  const blue = alpha * (pose[at + 2] ?? 1) * (own[2] ?? 1)
  // The bit operations cut off fractions: white at half alpha has 127.5 in each part and stores
  // 127.
  return ((additive ? 0 : alpha) << 24) | (blue << 16) | (green << 8) | red | 0
}

/**
 * Counts the quads a figure can need at once. A slot shows one attachment at a time, so only its
 * largest counts: a region and meshes of 10 and 30 triangles need 30.
 */
function mostQuadsOf({ slots, skins }: SkeletonData): number {
  let total = 0
  for (const slot of slots.keys()) {
    // A region takes one quad.
    let most = 1
    for (const skin of skins.values()) {
      for (const shown of skin[slot] ?? [])
        if (shown?.kind === 'mesh') most = Math.max(most, shown.triangles.length / 3)
    }
    total += most
  }
  return Math.min(total, mostQuads)
}
