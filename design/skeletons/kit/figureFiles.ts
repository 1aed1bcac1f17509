import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { keepFile } from '../../putFile'
import { packAtlas, type Region } from './atlas'
import { choicesOf, type Drawing, type Figure } from './figure'
import { writeAnimations, writeSkeleton } from './writeSkeleton'

const cache = join(import.meta.dirname, '../../../.cache/skeletons')

export interface FigureFiles {
  atlas: string
  skeleton: string
  /** The picture with all drawings, as PNG. */
  page: Buffer
}

/** The files that the app loads for a figure; `name` is the files' name. */
export async function figureFiles(figure: Figure, name: string): Promise<FigureFiles> {
  // Equal drawings are on the page only once, whichever skin has them; drawings that no animation shows are left out.
  const { animations, shown } = writeAnimations(figure)
  const drawings = new Map<string, Drawing>()
  const regionNames = new Map<string, string>()
  const alike = new Map<string, string>()
  for (const [skin, slots] of Object.entries(figure.skins)) {
    for (const [slot, drawn] of Object.entries(slots)) {
      for (const [choice, drawing] of Object.entries(choicesOf(slot, drawn))) {
        if (!shown.has(choice)) continue
        const content = JSON.stringify(drawing)
        let name = alike.get(content)
        if (!name) {
          name = drawings.has(choice) ? `${skin}/${choice}` : choice
          alike.set(content, name)
          drawings.set(name, drawing)
        }
        regionNames.set(`${skin} ${choice}`, name)
      }
    }
  }

  const packed = await packedOnce(drawings, figure)
  const regions = new Map(packed.regions.map(region => [region.name, region]))
  const skeleton = writeSkeleton(figure, animations, (skin, choice) =>
    regions.get(regionNames.get(`${skin} ${choice}`) ?? ''),
  )
  const atlas = [
    `${name}.png`,
    `size:${packed.width},${packed.height}`,
    'filter:Linear,Linear',
    `scale:${figure.detail}`,
    ...packed.regions.flatMap(({ name, x, y, width, height }) => [name, `bounds:${x},${y},${width},${height}`]),
  ]
  return { atlas: `${atlas.join('\n')}\n`, skeleton: JSON.stringify(skeleton), page: packed.page }
}

interface Packed {
  regions: Region[]
  page: Buffer
  width: number
  height: number
}

/**
 * Packs the drawings, or takes them from the cache, since drawing takes seconds. A changed movement alone changes none
 * of them.
 */
async function packedOnce(drawings: Map<string, Drawing>, { frame, detail }: Figure): Promise<Packed> {
  const renderer = await readFile(join(import.meta.dirname, 'atlas.ts'), 'utf8')
  const content = JSON.stringify([renderer, [...drawings], frame, detail])
  const kept = join(cache, createHash('sha1').update(content).digest('hex'))
  try {
    const [list, page] = await Promise.all([readFile(`${kept}.json`, 'utf8'), readFile(`${kept}.png`)])
    return { ...JSON.parse(list), page }
  } catch {
    const { page, ...list } = await packAtlas(drawings, frame, detail)
    await keepFile(`${kept}.png`, page)
    await keepFile(`${kept}.json`, JSON.stringify(list))
    return { ...list, page }
  }
}
