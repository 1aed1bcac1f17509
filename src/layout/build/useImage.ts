import { useEffect, useState } from 'react'
import type { ImageProvider } from './LayoutImageCache'

/** The picture's address for CSS, as soon as there is one. */
export function useImage(provider: ImageProvider | undefined): string | undefined {
  const [loaded, setLoaded] = useState<{ provider: ImageProvider; url?: string }>()
  useEffect(() => {
    if (!provider || provider.url) return
    let wanted = true
    provider.load().then(url => wanted && setLoaded({ provider, url }))
    return () => {
      wanted = false
    }
  }, [provider])
  return provider?.url ?? (loaded && loaded.provider === provider ? loaded.url : undefined)
}
