import { observer } from 'mobx-react-lite'
import { type ReactNode, useRef } from 'react'
import { courseCoverPath } from '@/core/resources/courseAssets'
import { AppState } from '@/core/startup/AppState'
import { addressOnHost } from '@/core/startup/serverConfig'
import type { LayoutNode } from '../model/LayoutNode'
import { fillStyleName } from './decoration'
import { LayoutImageCache } from './LayoutImageCache'
import { useFade } from './useFade'
import { useImage } from './useImage'
import { wallpaper } from './wallpaper'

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
  /** The picture that is shown where the first one can't be loaded. */
  instead?: string
}

/** Shows the picture, which may depend on the child, and change while it is shown. */
const Backdrop = observer(({ pictureOf }: { pictureOf: () => BackdropPicture }) => {
  const { path, blur, instead } = pictureOf()
  const element = useRef<HTMLDivElement>(null)
  const url = useImage(LayoutImageCache.imageProviderFor(path, blur, instead), element)
  useFade(element, url)
  return <div ref={element} className="backdrop" style={url ? { backgroundImage: `url("${url}")` } : undefined} />
})

function pictureNamed(name: string): BackdropPicture {
  if (name.startsWith('bgcolor/')) return wallpaper()
  if (name === 'bg/Course_Cover') return courseCover()
  const [group, picture] = name.split('/')
  return { path: `assets/x/images/bg/${picture}.webp`, blur: group === 'bg1' ? 0 : 5 }
}

function courseCover(): BackdropPicture {
  const { level = 'starters', cover, courseNumber } = AppState.instance.currentCourse ?? {}
  if (level === 'enlighten') return { path: addressOnHost(cover ?? ''), blur: 3 }
  return { path: addressOnHost(courseCoverPath(level, courseNumber || '1.3')), blur: 5 }
}
