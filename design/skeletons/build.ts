import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import { figures } from './figures'
import { packAtlas, type Region } from './kit/atlas'
import { choicesOf, type Drawing, type Figure } from './kit/figure'
import { writeAnimations, writeSkeleton } from './kit/writeSkeleton'

const here = import.meta.dirname
const cache = join(here, '../../.cache/skeletons')

/** Writes the skeletons of all characters and effects; nothing happens while their sources stay as they are. */
export async function buildSkeletons(publicFolder: string): Promise<void> {
  const sources = await hashOf([here, join(here, '../characters'), join(here, '../art')])
  const stamp = join(publicFolder, 'assets/skeletons.txt')
  if ((await readFile(stamp, 'utf8').catch(() => '')) === sources) return
  await mkdir(cache, { recursive: true })
  for (const figure of figures) await buildFigure(figure, publicFolder)
  await writeFile(stamp, sources)
}

async function buildFigure(figure: Figure, publicFolder: string): Promise<void> {
  const { path } = figure
  const files = typeof path === 'string' ? { atlas: path, skeleton: path } : path
  const page = `${basename(files.atlas)}.png`

  // What looks the same lies on the page once, whoever wears it; what nobody ever shows is left out.
  const { animations, shown } = writeAnimations(figure)
  const drawings = new Map<string, Drawing>()
  const regionNames = new Map<string, string>()
  const alike = new Map<string, string>()
  for (const [skin, slots] of Object.entries(figure.skins))
    for (const [slot, drawn] of Object.entries(slots))
      for (const [choice, drawing] of Object.entries(choicesOf(slot, drawn))) {
        if (!shown.has(choice)) continue
        const content = JSON.stringify(drawing)
        const name = alike.get(content) ?? (drawings.has(choice) ? `${skin}/${choice}` : choice)
        if (!alike.has(content)) {
          alike.set(content, name)
          drawings.set(name, drawing)
        }
        regionNames.set(`${skin} ${choice}`, name)
      }

  const packed = await packedOnce(drawings, figure)
  const regions = new Map(packed.regions.map(region => [region.name, region]))
  const skeleton = writeSkeleton(figure, animations, (skin, choice) =>
    regions.get(regionNames.get(`${skin} ${choice}`) ?? ''),
  )
  const atlas = [
    page,
    `size:${packed.width},${packed.height}`,
    'filter:Linear,Linear',
    `scale:${figure.detail}`,
    ...packed.regions.flatMap(({ name, x, y, width, height }) => [name, `bounds:${x},${y},${width},${height}`]),
  ]
  const folder = join(publicFolder, dirname(files.atlas))
  await mkdir(folder, { recursive: true })
  await writeFile(join(folder, page), packed.page)
  await writeFile(join(publicFolder, `${files.atlas}.atlas`), `${atlas.join('\n')}\n`)
  await writeFile(join(publicFolder, `${files.skeleton}.json`), JSON.stringify(skeleton))
}

interface Packed {
  regions: Region[]
  page: Buffer
  width: number
  height: number
}

/** Drawing takes seconds, and a changed movement leaves all drawings as they were. */
async function packedOnce(drawings: Map<string, Drawing>, { frame, detail }: Figure): Promise<Packed> {
  const renderer = await readFile(join(here, 'kit/atlas.ts'), 'utf8')
  const content = JSON.stringify([renderer, [...drawings], frame, detail])
  const kept = join(cache, createHash('sha1').update(content).digest('hex'))
  try {
    const [list, page] = await Promise.all([readFile(`${kept}.json`, 'utf8'), readFile(`${kept}.png`)])
    return { ...JSON.parse(list), page }
  } catch {
    const { page, ...list } = await packAtlas(drawings, frame, detail)
    await writeFile(`${kept}.png`, page)
    await writeFile(`${kept}.json`, JSON.stringify(list))
    return { ...list, page }
  }
}

async function hashOf(folders: string[]): Promise<string> {
  const hash = createHash('sha1')
  for (const folder of folders) {
    const entries = await readdir(folder, { recursive: true, withFileTypes: true })
    const files = entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name))
    for (const file of files.sort()) hash.update(file).update(await readFile(file))
  }
  return hash.digest('hex')
}
