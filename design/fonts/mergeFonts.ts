/**
 * Puts the characters of several TrueType fonts into one. The rounded font comes in more than a hundred files, and a
 * single page needs forty of them: as one file they load at once. Only outlines are taken over, as Chinese needs no
 * more.
 */
export function mergeFonts(fonts: readonly Uint8Array[]): Buffer {
  if (fonts.length === 1 && fonts[0]) return Buffer.from(fonts[0])
  const sources = fonts.map(readFont)
  const [first] = sources
  if (!first) throw new Error('There is no font to merge')
  const outlines: Uint8Array[] = []
  const metrics: [advance: number, bearing: number][] = []
  const letters = new Map<number, number>()

  for (const source of sources) {
    const places = new Map<number, number>()
    const take = (glyph: number): number => {
      const known = places.get(glyph)
      if (known !== undefined) return known
      const index = outlines.length
      places.set(glyph, index)
      outlines.push(new Uint8Array())
      metrics.push(source.metric(glyph))
      outlines[index] = withParts(source.outline(glyph), take)
      return index
    }
    // The first glyph of a font stands for characters that it lacks.
    if (source === first) take(0)
    for (const [letter, glyph] of source.letters) if (!letters.has(letter)) letters.set(letter, take(glyph))
  }
  return writeFont(first, outlines, metrics, letters)
}

interface Font {
  table(tag: string): DataView
  letters: ReadonlyMap<number, number>
  outline(glyph: number): Uint8Array
  metric(glyph: number): [advance: number, bearing: number]
}

function readFont(bytes: Uint8Array): Font {
  const file = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  const tables = new Map<string, DataView>()
  for (let entry = 0; entry < file.getUint16(4); entry++) {
    const at = 12 + entry * 16
    const tag = String.fromCharCode(...bytes.subarray(at, at + 4))
    tables.set(tag, new DataView(bytes.buffer, bytes.byteOffset + file.getUint32(at + 8), file.getUint32(at + 12)))
  }
  const table = (tag: string) => {
    const found = tables.get(tag)
    if (!found) throw new Error(`The font has no table "${tag}"`)
    return found
  }
  const places = table('loca')
  const shapes = table('glyf')
  const widths = table('hmtx')
  const long = table('head').getInt16(50) === 1
  const offsetOf = (glyph: number) => (long ? places.getUint32(glyph * 4) : places.getUint16(glyph * 2) * 2)
  const measured = table('hhea').getUint16(34)
  return {
    table,
    letters: readLetters(table('cmap')),
    outline: glyph =>
      new Uint8Array(shapes.buffer, shapes.byteOffset + offsetOf(glyph), offsetOf(glyph + 1) - offsetOf(glyph)),
    metric(glyph) {
      const own = Math.min(glyph, measured - 1)
      const bearing = glyph < measured ? own * 4 + 2 : measured * 4 + (glyph - measured) * 2
      return [widths.getUint16(own * 4), widths.getInt16(bearing)]
    },
  }
}

/** Reads the table of characters, which in today's fonts has format 4 or 12. */
function readLetters(cmap: DataView): Map<number, number> {
  const letters = new Map<number, number>()
  for (let entry = 0; entry < cmap.getUint16(2); entry++) {
    const at = cmap.getUint32(4 + entry * 8 + 4)
    const format = cmap.getUint16(at)
    if (format === 12) {
      for (let group = 0; group < cmap.getUint32(at + 12); group++) {
        const from = at + 16 + group * 12
        const start = cmap.getUint32(from)
        const end = cmap.getUint32(from + 4)
        const glyph = cmap.getUint32(from + 8)
        for (let letter = start; letter <= end; letter++) letters.set(letter, glyph + letter - start)
      }
    }
    if (format !== 4) continue
    const doubled = cmap.getUint16(at + 6)
    for (let segment = 0; segment < doubled; segment += 2) {
      const end = cmap.getUint16(at + 14 + segment)
      const start = cmap.getUint16(at + 16 + doubled + segment)
      const delta = cmap.getUint16(at + 16 + 2 * doubled + segment)
      const rangeAt = at + 16 + 3 * doubled + segment
      const range = cmap.getUint16(rangeAt)
      for (let letter = start; letter <= end && letter < 0xffff; letter++) {
        const listed = range ? cmap.getUint16(rangeAt + range + (letter - start) * 2) : letter
        const glyph = (range && !listed ? 0 : listed + delta) & 0xffff
        if (glyph) letters.set(letter, glyph)
      }
    }
  }
  return letters
}

/** The outline of a glyph. Some are put together from others, which get new numbers too. */
function withParts(outline: Uint8Array, take: (glyph: number) => number): Uint8Array {
  if (!outline.length) return outline
  const copy = outline.slice()
  const view = new DataView(copy.buffer)
  if (view.getInt16(0) >= 0) return copy
  for (let at = 10, more = true; more; ) {
    const flags = view.getUint16(at)
    view.setUint16(at + 2, take(view.getUint16(at + 2)))
    const scale = flags & 0x80 ? 8 : flags & 0x40 ? 4 : flags & 0x08 ? 2 : 0
    at += 4 + (flags & 0x01 ? 4 : 2) + scale
    more = Boolean(flags & 0x20)
  }
  return copy
}

function writeFont(
  like: Font,
  outlines: Uint8Array[],
  metrics: [number, number][],
  letters: ReadonlyMap<number, number>,
): Buffer {
  const count = outlines.length
  const copied = (tag: string) => {
    const { buffer, byteOffset, byteLength } = like.table(tag)
    return new DataView(new Uint8Array(buffer, byteOffset, byteLength).slice().buffer)
  }
  const places = new DataView(new ArrayBuffer((count + 1) * 4))
  let end = 0
  outlines.forEach((outline, glyph) => {
    places.setUint32(glyph * 4, end)
    end += (outline.length + 3) & ~3
  })
  places.setUint32(count * 4, end)
  const shapes = new Uint8Array(end)
  for (const [glyph, outline] of outlines.entries()) shapes.set(outline, places.getUint32(glyph * 4))
  const widths = new DataView(new ArrayBuffer(count * 4))
  metrics.forEach(([advance, bearing], glyph) => {
    widths.setUint16(glyph * 4, advance)
    widths.setInt16(glyph * 4 + 2, bearing)
  })
  const head = copied('head')
  const hhea = copied('hhea')
  const maxp = copied('maxp')
  head.setInt16(50, 1)
  hhea.setUint16(34, count)
  maxp.setUint16(4, count)
  // The largest outline may now be larger than the largest of the first font.
  for (const most of [6, 8, 10, 12]) maxp.setUint16(most, 2000)
  const post = new DataView(new ArrayBuffer(32))
  post.setUint32(0, 0x00030000)
  return packed({
    'OS/2': copied('OS/2'),
    cmap: writeLetters(letters),
    glyf: new DataView(shapes.buffer),
    head,
    hhea,
    hmtx: widths,
    loca: places,
    maxp,
    name: copied('name'),
    post,
  })
}

function writeLetters(letters: ReadonlyMap<number, number>): DataView {
  const sorted = [...letters].sort(([a], [b]) => a - b)
  const cmap = new DataView(new ArrayBuffer(28 + sorted.length * 12))
  cmap.setUint16(2, 1)
  cmap.setUint16(4, 3)
  cmap.setUint16(6, 10)
  cmap.setUint32(8, 12)
  cmap.setUint16(12, 12)
  cmap.setUint32(16, 16 + sorted.length * 12)
  cmap.setUint32(24, sorted.length)
  sorted.forEach(([letter, glyph], index) => {
    const at = 28 + index * 12
    cmap.setUint32(at, letter)
    cmap.setUint32(at + 4, letter)
    cmap.setUint32(at + 8, glyph)
  })
  return cmap
}

function packed(tables: Record<string, DataView>): Buffer {
  const entries = Object.entries(tables)
  const start = 12 + entries.length * 16
  const size = entries.reduce((sum, [, { byteLength }]) => sum + ((byteLength + 3) & ~3), start)
  const bytes = Buffer.alloc(size)
  const file = new DataView(bytes.buffer, bytes.byteOffset)
  file.setUint32(0, 0x00010000)
  file.setUint16(4, entries.length)
  let at = start
  entries.forEach(([tag, { buffer, byteOffset, byteLength }], index) => {
    bytes.set(new Uint8Array(buffer, byteOffset, byteLength), at)
    const entry = 12 + index * 16
    for (let letter = 0; letter < 4; letter++) bytes[entry + letter] = tag.charCodeAt(letter)
    file.setUint32(entry + 8, at)
    file.setUint32(entry + 12, byteLength)
    at += (byteLength + 3) & ~3
  })
  return bytes
}
