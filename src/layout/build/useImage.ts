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
  place?: RefObject<Element | null>,
): string | undefined {
  const shown = useRef<string>(undefined)
  const [, redraw] = useReducer((times: number) => times + 1, 0)
  const together = useContext(PicturesTogether)
  const arrival = useArrival()
  const url = provider?.url
  const isReady = url !== undefined && (!shown.current || isDrawable(url))
  if (!provider || isReady) shown.current = url
  useLayoutEffect(() => {
    if (!provider || isReady) return
    let wanted = true
    const arrived = place && arrival?.picture(place)
    const change = shown.current ? together?.begin() : undefined
    const load = async () => {
      const found = await provider.load()
      if (found) await decodePicture(found)
      arrived?.()
      const show = () => {
        if (!wanted) return
        shown.current = found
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
  }, [provider, isReady, place, arrival, together])
  return shown.current
}
