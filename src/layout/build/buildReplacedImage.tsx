import { type ReactNode, useRef } from 'react'
import { lifeClass } from '../life/lives'
import type { LayoutNode, NodePicture } from '../model/LayoutNode'
import { cssRadius } from './decoration'
import { isFetched, LayoutImageCache } from './LayoutImageCache'
import { nodeTap } from './nodeTap'
import { designWidth, placement, sized } from './placement'
import { styleClass } from './styleClass'
import { useFade } from './useFade'
import { useImage } from './useImage'

/** A node that stands for a picture: one of the design's, or one that the screen names. */
export function buildReplacedImage(node: LayoutNode, picture: NodePicture): ReactNode {
  const { path, moves = '', grey } = typeof picture === 'string' ? { path: picture } : picture
  if (!path) return null
  const radius = cssRadius(node)
  const baseCss = placement(node) + sized(node) + (radius ? `border-radius:${radius};` : '')
  if (path === 'hide') return <div data-node={node.name} className={styleClass(baseCss)} />

  const tap = nodeTap(node)
  const props = (css: string) => ({
    ...tap,
    'data-node': node.name,
    className: `picture ${styleClass(baseCss + css)} ${moves} ${tap?.className ?? ''}${lifeClass(node)}`.trim(),
  })
  if (isFetched(path) || path.startsWith('assets/'))
    return <ChangingPicture {...props('background-size:auto 100%;')} path={path} />
  if (/^(covers|home|book)\//.test(path))
    return <ChangingPicture {...props('background-size:100% auto;')} path={`assets/kiv/images/${path}`} />

  // A picture never grows with its box beyond the width that it was drawn for.
  const spare = node.targetAspectRatio ? 0 : Math.max(0, node.width - designWidth(node))
  const css = (spare > 0 ? `padding:0 ${spare / 2}px;` : '') + (grey ? 'filter:grayscale(1);' : '')
  const file = `assets/x/images/figmas/${path}.png`
  if (node.picture !== undefined) return <ChangingPicture {...props(css)} path={file} />
  const url = encodeURI(LayoutImageCache.imageProviderFor(file).url ?? '')
  return <div {...props(`background-image:url("${url}");${css}`)} />
}

/** A picture from the screen, which can change, or may still be loading. */
function ChangingPicture({ path, ...props }: { path: string; className: string }) {
  const element = useRef<HTMLDivElement>(null)
  const url = useImage(LayoutImageCache.imageProviderFor(path), element)
  useFade(element, url)
  return <div ref={element} {...props} style={url ? { backgroundImage: `url("${url}")` } : undefined} />
}
