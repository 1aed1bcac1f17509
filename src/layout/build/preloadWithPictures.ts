import { assetUrl } from '@/core/resources/ResourceCache'
import { untilPagesAreThere } from '@/core/screens/arrivals'
import { logFailure } from '@/platform/errors'
import type { LayoutName } from '../layoutNames'
import type { LayoutNode } from '../model/LayoutNode'
import { decodePicture } from './decodePicture'
import { fillStyleName } from './decoration'
import { isHidden } from './isHidden'
import { layoutPath, loadLayoutByName } from './loadLayout'

/** Loads a layout with all of its pictures, for a page that must also open without a network. */
export async function preloadWithPictures(name: LayoutName): Promise<void> {
  // Pictures that can't be loaded now are loaded when they are shown.
  const tree = await loadLayoutByName(layoutPath(name)).catch(logFailure)
  if (tree) await fetchPictures(picturesIn(tree))
}

/** Loads questions and results once the page is there, so that they can be shown at once later, also without a network. */
export async function preloadForLater(...names: LayoutName[]): Promise<void> {
  await untilPagesAreThere()
  for (const name of names) await preloadWithPictures(name)
}

/** Loads the pictures that a layout hides at first, when there is time for it, so that they can be shown at once. */
export async function preloadHiddenPictures(root: LayoutNode): Promise<void> {
  const pictures = hiddenBelow(root).flatMap(picturesIn)
  if (!pictures.length) return
  await untilPagesAreThere()
  await fetchPictures(pictures)
}

/** Loads the pictures one by one, so that whatever the child opens meanwhile goes first. */
async function fetchPictures(paths: string[]): Promise<void> {
  for (const path of paths) await decodePicture(assetUrl(path))
}

const hiddenBelow = (node: LayoutNode): LayoutNode[] => (isHidden(node) ? [node] : node.children.flatMap(hiddenBelow))

function picturesIn(node: LayoutNode): string[] {
  const pictures: string[] = []
  const background = /^bg1\/(.+)/.exec(fillStyleName(node) ?? '')?.[1]
  if (background) pictures.push(`assets/x/images/bg/${background}.webp`)
  if (/^(img|btn)_/.test(node.name)) pictures.push(`assets/x/images/figmas/${node.name}.png`)
  for (const child of node.children) pictures.push(...picturesIn(child))
  return pictures
}
