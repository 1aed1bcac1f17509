import { debugLog } from '@/platform/log'
import { readFile } from '../readFile'
import { type Atlas, readAtlas } from './atlas'
import { readSkeleton } from './readSkeleton'
import type { SkeletonData } from './SkeletonData'

/** What all figures made from the same files share. */
export interface SkeletonAsset {
  data: SkeletonData
  atlas: Atlas
  atlasText: string
  /** The pictures of the atlas; undefined where one is missing: its parts then aren't drawn. */
  pages: (ImageBitmap | undefined)[]
}

interface SharedSkeleton {
  asset: Promise<SkeletonAsset>
  users: number
  leaving?: ReturnType<typeof setTimeout>
}

/**
 * How long the files stay in memory after their last use, in milliseconds, so that a screen that opens again finds its
 * figures ready.
 */
const lingering = 20_000
const skeletons = new Map<string, SharedSkeleton>()

/**
 * Loads the figure whose files have this path, without an ending. `asset` rejects where a file is missing or broken.
 * Each caller has to call `release` in the end.
 */
export function loadSkeleton(files: string): { asset: Promise<SkeletonAsset>; release: () => void } {
  const entry: SharedSkeleton = skeletons.get(files) ?? { asset: read(files), users: 0 }
  skeletons.set(files, entry)
  clearTimeout(entry.leaving)
  entry.users++
  // A load that failed is tried again the next time.
  entry.asset.catch(() => {
    if (skeletons.get(files) === entry) skeletons.delete(files)
  })
  let released = false
  return {
    asset: entry.asset,
    release() {
      if (released) return
      released = true
      entry.users--
      if (entry.users > 0) return
      entry.leaving = setTimeout(() => {
        if (skeletons.get(files) === entry) skeletons.delete(files)
        entry.asset.then(closePages, () => {})
      }, lingering)
    },
  }
}

const closeListeners = new Set<(page: ImageBitmap) => void>()

/** Calls back when a page's memory is freed, for copies that are kept elsewhere, such as on the graphics chip. */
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

async function read(files: string): Promise<SkeletonAsset> {
  const [atlasText, skeletonText] = await Promise.all([readText(`${files}.atlas`), readText(`${files}.json`)])
  const atlas = readAtlas(atlasText)
  const data = readSkeleton(JSON.parse(skeletonText), atlas)
  const folder = files.slice(0, files.lastIndexOf('/') + 1)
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
