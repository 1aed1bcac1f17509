import { type RefObject, useLayoutEffect, useState } from 'react'

/** No child waits longer for a picture than this. */
const longestMs = 700

/** True once all pictures and letters in a place can be drawn: a screen comes as a whole, not piece by piece. */
export function useWhole(place: RefObject<HTMLElement | null>, built: boolean): boolean {
  const [whole, setWhole] = useState(false)
  useLayoutEffect(() => {
    if (whole || !built || !place.current) return
    let wanted = true
    const show = () => wanted && setWhole(true)
    const pictures = [...place.current.querySelectorAll('.picture, .backdrop')].flatMap(element =>
      [...getComputedStyle(element).backgroundImage.matchAll(/url\("(.+?)"\)/g)].map(([, url = '']) => url),
    )
    Promise.all([document.fonts?.ready, ...[...new Set(pictures)].map(decoded)]).then(show)
    const latest = setTimeout(show, longestMs)
    return () => {
      wanted = false
      clearTimeout(latest)
    }
  }, [place, built, whole])
  return whole
}

function decoded(url: string): Promise<void> {
  const image = new Image()
  image.src = url
  return image.decode().catch(() => {})
}
