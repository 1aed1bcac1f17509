import type { CSSProperties } from 'react'
import { LayoutImageCache, useImage } from '@/layout'

const appIcon = 'assets/kiv/images/AppStore-1024.png'

interface PathImageProps {
  /**
   * The path of a picture from a server, from the app, or from a file on the device; without one, the app's own face is
   * shown.
   */
  path?: string
  width?: CSSProperties['width']
  fit?: CSSProperties['objectFit']
  className?: string
}

export function PathImage({ path, width, fit, className }: PathImageProps) {
  const shown = !path || path.startsWith('Preview') ? appIcon : path
  const url = useImage(LayoutImageCache.imageProviderFor(shown))
  const showAppIcon = ({ currentTarget }: { currentTarget: HTMLImageElement }) => {
    if (!currentTarget.src.endsWith(appIcon)) currentTarget.src = `/${appIcon}`
  }
  return (
    <img
      src={url}
      alt=""
      className={className}
      // Browsers draw a grey frame around a picture that hasn't come yet.
      style={{ width, objectFit: fit, visibility: url ? undefined : 'hidden' }}
      onError={showAppIcon}
      draggable={false}
    />
  )
}

/** A person's picture, `size` across. */
export function CircularPicture({ path, size }: { path?: string; size: number }) {
  return (
    <span style={{ display: 'block', width: size, height: size, borderRadius: '50%', overflow: 'hidden' }}>
      <PathImage path={path} width="100%" fit="cover" />
    </span>
  )
}
