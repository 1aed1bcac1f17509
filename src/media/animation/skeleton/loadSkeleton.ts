import { debugLog } from '@/platform/log'
import { readFile } from '../readFile'
import { type Atlas, readAtlas } from './atlas'
import { readSkeleton } from './readSkeleton'
import type { SkeletonData } from './SkeletonData'

/** The files of a figure: their common path without ending, or the two paths where they differ. */
export type SkeletonFiles = string | { atlas: string; skeleton: string }

/** What all figures made from the same files share. */
export interface SkeletonAsset {
  data: SkeletonData
  atlas: Atlas
  atlasText: string
  /** None where a picture is missing: its parts then draw nothing. */
  pages: (ImageBitmap | undefined)[]
}

interface Kept {
  asset: Promise<SkeletonAsset>
  users: number
  leaving?: ReturnType<typeof setTimeout>
}

/** Going back to a screen finds its figures ready; after that their pictures' memory is given back. */
const lingering = 20_000
const kept = new Map<string, Kept>()

/** Fails with the reason where a file is missing or broken. Everyone who got the asset hands it back with `release`. */
export function loadSkeleton(files: SkeletonFiles): { asset: Promise<SkeletonAsset>; release: () => void } {
  const { atlas, skeleton } = typeof files === 'string' ? { atlas: `${files}.atlas`, skeleton: `${files}.json` } : files
  const key = `${atlas} ${skeleton}`
  const entry: Kept = kept.get(key) ?? { asset: read(atlas, skeleton), users: 0 }
  kept.set(key, entry)
  clearTimeout(entry.leaving)
  entry.users++
  // What failed is tried again the next time.
  entry.asset.catch(() => kept.get(key) === entry && kept.delete(key))
  let released = false
  return {
    asset: entry.asset,
    release() {
      if (released) return
      released = true
      if (--entry.users > 0) return
      entry.leaving = setTimeout(() => {
        if (kept.get(key) === entry) kept.delete(key)
        entry.asset.then(closePages, () => {})
      }, lingering)
    },
  }
}

const closeListeners = new Set<(page: ImageBitmap) => void>()

/** For copies of pages that are kept elsewhere, such as on the graphics chip. */
export function onPageClosed(listener: (page: ImageBitmap) => void): void {
  closeListeners.add(listener)
}

function closePages({ pages }: SkeletonAsset): void {
  for (const page of pages) {
    if (!page) continue
    for (const listener of closeListeners) listener(page)
    page.close()
  }
}

async function read(atlasPath: string, skeletonPath: string): Promise<SkeletonAsset> {
  const [atlasText, skeletonText] = await Promise.all([readText(atlasPath), readText(skeletonPath)])
  const atlas = readAtlas(atlasText)
  const data = readSkeleton(JSON.parse(skeletonText), atlas)
  const folder = atlasPath.slice(0, atlasPath.lastIndexOf('/') + 1)
  const pages = await Promise.all(atlas.pages.map(page => readPage(folder + page.image)))
  return { data, atlas, atlasText, pages }
}

async function readText(path: string): Promise<string> {
  return new TextDecoder().decode(await readFile(path))
}

async function readPage(path: string): Promise<ImageBitmap | undefined> {
  try {
    return await createImageBitmap(new Blob([await readFile(path)]))
  } catch (error) {
    debugLog(`骨骼动画图片加载失败: ${path}, 错误: ${error}`)
    return undefined
  }
}
