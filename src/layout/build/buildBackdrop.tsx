import { type ReactNode, useRef } from 'react'
import { AppState } from '@/core/startup/AppState'
import { serverConfig } from '@/core/startup/serverConfig'
import { normaliseColorStyleName } from '../model/designColours'
import type { LayoutNode } from '../model/LayoutNode'
import { fillStyleName } from './decoration'
import { LayoutImageCache } from './LayoutImageCache'
import { useFade } from './useFade'
import { useImage } from './useImage'

/** The picture behind everything in a box, for fills that name one. */
export function buildBackdrop(node: LayoutNode): ReactNode {
  const given = node.styles?.fillImage
  if (typeof given === 'string') return <Backdrop pictureOf={() => ({ path: given, blur: 0 })} />
  const name = fillStyleName(node)
  return name && /^bg(1|color)?\//.test(name) && <Backdrop pictureOf={() => pictureNamed(name)} />
}

interface BackdropPicture {
  path: string
  blur: number
}

/** Which picture it is may depend on the child, so it is asked for when it is shown. */
function Backdrop({ pictureOf }: { pictureOf: () => BackdropPicture }) {
  const { path, blur } = pictureOf()
  const place = useRef<HTMLDivElement>(null)
  const url = useImage(LayoutImageCache.imageProviderFor(path, blur), place)
  useFade(place, url)
  return <div ref={place} className="backdrop" style={url ? { backgroundImage: `url("${url}")` } : undefined} />
}

function pictureNamed(name: string): BackdropPicture {
  if (name.startsWith('bgcolor/')) return { path: themeBackground() ?? themePicture(name), blur: 5 }
  if (name === 'bg/Course_Cover') return courseCover()
  const [group, picture] = name.split('/')
  return { path: `assets/x/images/bg/${picture}.webp`, blur: group === 'bg1' ? 0 : 5 }
}

function themePicture(name: string): string {
  return `assets/x/images/bg-${normaliseColorStyleName(name).slice('bgcolor/'.length)}.webp`
}

/** The child's own choice. */
function themeBackground(): string | undefined {
  return AppState.instance.gameSettings?.themeBackground?.coverImageUrl || undefined
}

function courseCover(): BackdropPicture {
  const { level = 'starters', cover, courseNumber } = AppState.instance.currentCourse ?? {}
  const { resourceSourceUrl } = serverConfig
  if (level === 'enlighten') return { path: `${resourceSourceUrl}${cover ?? ''}`, blur: 3 }
  return { path: `${resourceSourceUrl}courses/scenes/taskcard_${level}_${courseNumber || '1.3'}_1.webp`, blur: 5 }
}
