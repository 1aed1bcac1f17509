import { type RefObject, useContext, useLayoutEffect, useReducer, useRef } from 'react'
import { useArrival } from '@/core/screens/Arriving'
import { decodePicture, isDrawable } from './decodePicture'
import type { CachedImageProvider } from './LayoutImageCache'
import { PicturesTogether } from './PicturesTogether'

/**
 * The picture's address for CSS, as soon as there is one. A new picture replaces the old one once it can be drawn, and
 * at the same time as all others that change in the same layout.
 */
export function useImage(
  provider: CachedImageProvider | undefined,
  element?: RefObject<Element | null>,
): string | undefined {
  const shownUrl = useRef<string>(undefined)
  const [, redraw] = useReducer((times: number) => times + 1, 0)
  const together = useContext(PicturesTogether)
  const arrival = useArrival()
  const url = provider?.url
  const isReady = url !== undefined && (!shownUrl.current || isDrawable(url))
  if (!provider || isReady) shownUrl.current = url
  useLayoutEffect(() => {
    if (!provider || isReady) return
    let wanted = true
    const arrived = element && arrival?.picture(element)
    const change = shownUrl.current ? together?.begin() : undefined
    const load = async () => {
      const loadedUrl = await provider.load()
      if (loadedUrl) await decodePicture(loadedUrl)
      arrived?.()
      const show = () => {
        if (!wanted) return
        shownUrl.current = loadedUrl
        redraw()
      }
      if (change) change(show)
      else show()
    }
    void load()
    return () => {
      wanted = false
      arrived?.()
    }
  }, [provider, isReady, element, arrival, together])
  return shownUrl.current
}
