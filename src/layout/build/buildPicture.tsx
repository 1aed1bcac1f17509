import type { CSSProperties, ReactNode } from 'react'
import { isObject } from '../model/jsonFields'
import type { LayoutNode } from '../model/LayoutNode'
import { cssRadius } from './decoration'
import { isFetched, LayoutImageCache } from './LayoutImageCache'
import { nodeTap } from './nodeTap'
import { placement } from './placement'
import { useImage } from './useImage'

interface PictureValue {
  path: string
  /** "rotation" turns the picture, "scale" lets it pulse. */
  action: string
  /** Anything here takes its colours away. */
  blend: string
}

/** A text is the picture's path; a screen may also give JSON with "path", "action" and "blend". */
export function readPictureValue(value: string): PictureValue {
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
  const { width, height, designRect } = node
  const style: CSSProperties = { ...placement(node), width, height, borderRadius: cssRadius(node) }
  if (path === 'hide') return <div data-node={node.name} style={style} />

  const tap = nodeTap(node)
  const moves = action === 'rotation' ? 'turning' : action === 'scale' ? 'pulsing' : ''
  const props = { ...tap, 'data-node': node.name, className: `picture ${moves} ${tap?.className ?? ''}`.trim() }
  if (isFetched(path))
    return <FetchedPicture {...props} path={path} style={{ ...style, backgroundSize: 'auto 100%' }} />
  if (/^(covers|home|book)\//.test(path))
    return <div {...props} style={{ ...style, ...shown(`assets/kiv/images/${path}`), backgroundSize: '100% auto' }} />

  // A picture never grows with its box beyond the width that it was drawn for.
  const spare = width - (designRect.right - designRect.left)
  if (spare > 0 && !node.targetAspectRatio) style.paddingInline = spare / 2
  if (blend) style.filter = 'grayscale(1)'
  return <div {...props} style={{ ...style, ...shown(`assets/x/images/figmas/${path}.png`) }} />
}

function shown(path: string): CSSProperties {
  return { backgroundImage: `url("${encodeURI(LayoutImageCache.imageProviderFor(path).url ?? '')}")` }
}

function FetchedPicture({ path, style, ...props }: { path: string; style: CSSProperties }) {
  const url = useImage(LayoutImageCache.imageProviderFor(path))
  return <div {...props} style={url ? { ...style, backgroundImage: `url("${url}")` } : style} />
}
