import { cp, mkdir } from 'node:fs/promises'
import { join, resolve } from 'node:path'
import { buildSounds } from './sounds/build'

const here = import.meta.dirname
const assets = resolve(here, '../public/assets')

/** Makes everything under `public/assets` from the sources in this folder. */
export async function buildDesign(): Promise<void> {
  await mkdir(join(assets, 'x'), { recursive: true })
  await cp(join(here, 'language'), join(assets, 'x/language'), { recursive: true })
  await buildSounds(resolve(here, '../public'))
}
