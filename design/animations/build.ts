import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { block, colors, meadow, picture } from '../art'
import { drawPictures } from '../drawPictures'
import type { Picture } from '../kit'
import { components } from './components'

/** A face that stretches between its corners of 15. */
const stretching = (name: string, face: string, lip: string): Picture => ({
  path: `assets/x/images/${name}.png`,
  width: 90,
  height: 37,
  svg: block({ x: 0, y: 4, width: 90, height: 33 }, lip, 15) + block({ x: 0, y: 0, width: 90, height: 33 }, face, 15),
})

/** The pictures that components show until a feature gives them its own. */
const pictures: readonly Picture[] = [
  { path: 'assets/x/images/car.png', width: 240, height: 240, svg: picture('automobile', 120, 120, 216) },
  { path: 'assets/x/images/bg/forest_2.jpg', width: 2208, height: 1242, svg: meadow(2208) },
  stretching('btn-org', '#FCE5B8', colors.tanLip),
  stretching('btn-border', '#B5DB93', colors.greenLip),
]

/** Writes the animated components as the app reads them. */
export async function buildAnimations(publicFolder: string): Promise<void> {
  const folder = join(publicFolder, 'assets/x/animations')
  await mkdir(folder, { recursive: true })
  await Promise.all([
    ...Object.entries(components).map(([name, json]) => writeFile(join(folder, `${name}.json`), JSON.stringify(json))),
    drawPictures(pictures, publicFolder),
  ])
}
