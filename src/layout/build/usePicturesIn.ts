import { type RefObject, useLayoutEffect } from 'react'
import { useArrival } from '@/core/screens/Arriving'
import { decodePicture, isDrawable } from './decodePicture'

/** Hides a new layout until its pictures can be drawn with it. */
export function usePicturesIn(container: RefObject<HTMLElement | null>, isBuilt: boolean): void {
  const arrival = useArrival()
  useLayoutEffect(() => {
    if (!arrival || !isBuilt || !container.current) return
    const urls = [...container.current.querySelectorAll('.picture, .backdrop')].flatMap(element =>
      [...getComputedStyle(element).backgroundImage.matchAll(/url\("(.+?)"\)/g)].map(([, url = '']) => url),
    )
    const ends = [...new Set(urls)]
      .filter(url => !isDrawable(url))
      .map(url => {
        const arrived = arrival.picture(container)
        void decodePicture(url).then(arrived)
        return arrived
      })
    return () => {
      for (const end of ends) end()
    }
  }, [container, isBuilt, arrival])
}
