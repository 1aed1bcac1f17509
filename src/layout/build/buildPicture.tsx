import type { ReactNode } from 'react'
import { lifeClass } from '../life/lifeClass'
import { isObject } from '../model/jsonFields'
import type { LayoutNode } from '../model/LayoutNode'
import { cssRadius } from './decoration'
import { isFetched, LayoutImageCache } from './LayoutImageCache'
import { nodeTap } from './nodeTap'
import { designWidth, placement, sized } from './placement'
import { styleClass } from './styleClass'
import { useImage } from './useImage'

interface PictureValue {
  path: string
  /** "rotation" turns the picture, "scale" lets it pulse. */
  action: string
  /** Anything here takes its colours away. */
  blend: string
}

/** A text is the picture's path; a screen may also give JSON with "path", "action" and "blend". */
function readPictureValue(value: string): PictureValue {
  try {
    const json: unknown = value.startsWith('{') ? JSON.parse(value) : undefined
    if (isObject(json)) {
      const text = (key: string) => (typeof json[key] === 'string' ? json[key] : '')
      return { path: text('path'), action: text('action'), blend: text('blend') }
    }
  } catch {
    // A name may begin with a bracket.
  }
  return { path: value, action: '', blend: '' }
}

/** A node that stands for a picture: one of the design's, or one that the screen names. */
export function buildReplacedImage(node: LayoutNode, value: string): ReactNode {
  if (!node.visible) return null
  const { path, action, blend } = readPictureValue(value)
  if (!path) return null
  const radius = cssRadius(node)
  const place = placement(node) + sized(node) + (radius ? `border-radius:${radius};` : '')
  if (path === 'hide') return <div data-node={node.name} className={styleClass(place)} />

  const tap = nodeTap(node)
  const moves = action === 'rotation' ? 'turning' : action === 'scale' ? 'pulsing' : ''
  const picture = (css: string) => ({
    ...tap,
    'data-node': node.name,
    className: `picture ${styleClass(place + css)} ${moves} ${tap?.className ?? ''}${lifeClass(node)}`.trim(),
  })
  if (isFetched(path)) return <FetchedPicture {...picture('background-size:auto 100%;')} path={path} />
  if (/^(covers|home|book)\//.test(path))
    return <div {...picture(`${shown(`assets/kiv/images/${path}`)}background-size:100% auto;`)} />

  // A picture never grows with its box beyond the width that it was drawn for.
  const spare = node.targetAspectRatio ? 0 : Math.max(0, node.width - designWidth(node))
  const css = [
    shown(`assets/x/images/figmas/${path}.png`),
    spare > 0 && `padding:0 ${spare / 2}px;`,
    blend && 'filter:grayscale(1);',
  ]
  return <div {...picture(css.filter(Boolean).join(''))} />
}

function shown(path: string): string {
  return `background-image:url("${encodeURI(LayoutImageCache.imageProviderFor(path).url ?? '')}");`
}

function FetchedPicture({ path, ...props }: { path: string; className: string }) {
  const url = useImage(LayoutImageCache.imageProviderFor(path))
  return <div {...props} style={url ? { backgroundImage: `url("${url}")` } : undefined} />
}
