import { assetUrl } from '@/core/resources/ResourceCache'
import type { LayoutName } from '../layoutNames'
import type { LayoutNode } from '../model/LayoutNode'
import { fillStyleName } from './decoration'
import { layoutPath, loadLayoutByName } from './loadLayout'

/** Browsers keep a picture at hand as long as somebody holds it. */
const held = new Map<LayoutName, HTMLImageElement[]>()

/** For a page that has to show without a network: it is fetched with all of its pictures. */
export async function holdLayoutReady(name: LayoutName): Promise<void> {
  if (held.has(name)) return
  const tree = await loadLayoutByName(layoutPath(name))
  const pictures = picturesIn(tree).map(path => Object.assign(new Image(), { src: assetUrl(path) }))
  held.set(name, pictures)
}

function picturesIn(node: LayoutNode): string[] {
  const background = /^bg1\/(.+)/.exec(fillStyleName(node) ?? '')?.[1]
  return [
    ...(background ? [`assets/x/images/bg/${background}.webp`] : []),
    ...(/^(img|btn)_/.test(node.name) ? [`assets/x/images/figmas/${node.name}.png`] : []),
    ...node.children.flatMap(picturesIn),
  ]
}
