/** One picture on an atlas page. Sizes are those before packing, in page pixels. */
export interface AtlasRegion {
  name: string
  page: number
  x: number
  y: number
  width: number
  height: number
  /** The degrees, counter-clockwise, by which the picture is turned on the page: 0, 90, 180 or 270. */
  turned: number
  /** The empty margins that were cut off at the left and the top, and the whole size with all margins. */
  left: number
  top: number
  fullWidth: number
  fullHeight: number
}

interface AtlasPage {
  image: string
  width: number
  height: number
  /** How many pixels the page has for one unit of the figure. */
  scale: number
}

export interface Atlas {
  pages: AtlasPage[]
  regions: Map<string, AtlasRegion>
}

/** Reads a number of an atlas or gives its error. */
export function realOf(text: string): number {
  const number = Number(text)
  if (!text.trim() || !Number.isFinite(number)) throw new SyntaxError(`Invalid double\n${text.trim()}`)
  return number
}

/**
 * A page starts after an empty line with its picture's name; its own settings follow, then the regions: a name, and the
 * region's settings under it.
 */
export function readAtlas(text: string): Atlas {
  const pages: AtlasPage[] = []
  const regions = new Map<string, AtlasRegion>()
  let page: AtlasPage | undefined
  let region: AtlasRegion | undefined

  for (const line of text.split('\n').map(each => each.trim())) {
    const colon = line.indexOf(':')
    if (!line) {
      page = undefined
      region = undefined
    } else if (colon >= 0) {
      const key = line.slice(0, colon).trim()
      const value = line.slice(colon + 1)
      if (region) setRegion(region, key, value)
      else if (page) setPage(page, key, value)
    } else if (page) {
      region = {
        name: line,
        page: pages.length - 1,
        x: 0,
        y: 0,
        width: 0,
        height: 0,
        turned: 0,
        left: 0,
        top: 0,
        fullWidth: 0,
        fullHeight: 0,
      }
      regions.set(line, region)
    } else {
      page = { image: line, width: 0, height: 0, scale: 1 }
      pages.push(page)
    }
  }
  return { pages, regions }
}

function setPage(page: AtlasPage, key: string, value: string): void {
  if (key === 'size') {
    const [width = 0, height = 0] = value.split(',').map(realOf)
    page.width = width
    page.height = height
  }
  if (key === 'scale') page.scale = realOf(value)
}

function setRegion(region: AtlasRegion, key: string, value: string): void {
  if (key === 'bounds') {
    const [x = 0, y = 0, width = 0, height = 0] = value.split(',').map(realOf)
    region.x = x
    region.y = y
    region.width = width
    region.height = height
    region.fullWidth ||= width
    region.fullHeight ||= height
  } else if (key === 'offsets') {
    const [left = 0, bottom = 0, fullWidth = 0, fullHeight = 0] = value.split(',').map(realOf)
    region.left = left
    region.fullWidth = fullWidth
    region.fullHeight = fullHeight
    region.top = fullHeight - bottom - region.height
  } else if (key === 'rotate') {
    region.turned = degreesOf(value.trim())
  }
}

function degreesOf(rotate: string): number {
  if (rotate === 'true') return 90
  return rotate === 'false' ? 0 : realOf(rotate)
}
