import { realOf } from './atlas'

interface RegionDescription {
  bounds?: { left: number; top: number; right: number; bottom: number }
  /** The angle of the picture on the page, in radians. */
  rotate?: number
  offset?: { x: number; y: number }
}

/** What an atlas text says about its first page, for callers that cut single pictures out of it or paint into them. */
export interface AtlasDescription {
  png: string
  size: { width: number; height: number }
  filter: string
  scale: number | string
  regions: Map<string, RegionDescription>
}

/** Reads an atlas text. A number that can't be read throws "Invalid double". */
export function parseAtlasText(text: string): AtlasDescription {
  const lines = text.split('\n').map(line => line.trimEnd())
  const scaleLine = lines.findIndex(line => line.includes('scale'))
  const [width = 0, height = 0] = numbersOf(lines[1] ?? '')
  const regions = new Map<string, RegionDescription>()
  let region: RegionDescription | undefined

  for (const line of lines.slice(scaleLine < 0 ? 4 : scaleLine + 1)) {
    if (!line) {
      region = undefined
    } else if (!line.includes(':')) {
      region = {}
      regions.set(line, region)
    } else if (region && line.includes('bounds')) {
      const [x = 0, y = 0, w = 0, h = 0] = numbersOf(line)
      region.bounds = { left: x, top: y, right: x + w, bottom: y + h }
    } else if (region && line.includes('rotate')) {
      region.rotate = ((numbersOf(line)[0] ?? 0) * -Math.PI) / 180
    } else if (region && line.includes('offset')) {
      const [x = 0, y = 0] = numbersOf(line)
      region.offset = { x, y }
    }
  }
  return {
    png: lines[0] ?? '',
    size: { width, height },
    filter: lines[2] ?? '',
    scale: scaleOf(lines[scaleLine]),
    regions,
  }
}

function scaleOf(line: string | undefined): number | string {
  if (line === undefined) return 1
  return line.includes(':') ? (numbersOf(line)[0] ?? 1) : line
}

function numbersOf(line: string): number[] {
  return line
    .slice(line.indexOf(':') + 1)
    .split(',')
    .map(realOf)
}
