import { type RefObject, useLayoutEffect } from 'react'
import { useArrival } from '@/core/screens/Arriving'
import { decodePicture, isDrawable } from './decodePicture'

/** Hides a new layout until its pictures can be drawn with it. */
export function usePicturesIn(container: RefObject<HTMLElement | null>, isBuilt: boolean): void {
  const arrival = useArrival()
  useLayoutEffect(() => {
    if (!arrival || !isBuilt || !container.current) return
    const urls = new Set<string>()
    for (const element of container.current.querySelectorAll('.picture, .backdrop')) {
      const { backgroundImage } = getComputedStyle(element)
      for (const [, url = ''] of backgroundImage.matchAll(/url\("(.+?)"\)/g)) urls.add(url)
    }
    const ends: (() => void)[] = []
    for (const url of urls) {
      if (isDrawable(url)) continue
      const arrived = arrival.picture(container)
      void decodePicture(url).then(arrived)
      ends.push(arrived)
    }
    return () => {
      for (const end of ends) end()
    }
  }, [container, isBuilt, arrival])
}
