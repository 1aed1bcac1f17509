import type { ReactNode } from 'react'
import { lifeClass } from '../life/lifeClass'
import type { LayoutNode, NodePicture } from '../model/LayoutNode'
import { cssRadius } from './decoration'
import { isFetched, LayoutImageCache } from './LayoutImageCache'
import { nodeTap } from './nodeTap'
import { designWidth, placement, sized } from './placement'
import { styleClass } from './styleClass'
import { useImage } from './useImage'

/** A node that stands for a picture: one of the design's, or one that the screen names. */
export function buildReplacedImage(node: LayoutNode, picture: NodePicture): ReactNode {
  const { path, moves = '', grey } = typeof picture === 'string' ? { path: picture } : picture
  if (!path) return null
  const radius = cssRadius(node)
  const place = placement(node) + sized(node) + (radius ? `border-radius:${radius};` : '')
  if (path === 'hide') return <div data-node={node.name} className={styleClass(place)} />

  const tap = nodeTap(node)
  const props = (css: string) => ({
    ...tap,
    'data-node': node.name,
    className: `picture ${styleClass(place + css)} ${moves} ${tap?.className ?? ''}${lifeClass(node)}`.trim(),
  })
  if (isFetched(path)) return <FetchedPicture {...props('background-size:auto 100%;')} path={path} />
  if (/^(covers|home|book)\//.test(path))
    return <div {...props(`${shown(`assets/kiv/images/${path}`)}background-size:100% auto;`)} />

  // A picture never grows with its box beyond the width that it was drawn for.
  const spare = node.targetAspectRatio ? 0 : Math.max(0, node.width - designWidth(node))
  const css = [
    shown(`assets/x/images/figmas/${path}.png`),
    spare > 0 && `padding:0 ${spare / 2}px;`,
    grey && 'filter:grayscale(1);',
  ]
  return <div {...props(css.filter(Boolean).join(''))} />
}

function shown(path: string): string {
  return `background-image:url("${encodeURI(LayoutImageCache.imageProviderFor(path).url ?? '')}");`
}

function FetchedPicture({ path, ...props }: { path: string; className: string }) {
  const url = useImage(LayoutImageCache.imageProviderFor(path))
  return <div {...props} style={url ? { backgroundImage: `url("${url}")` } : undefined} />
}
