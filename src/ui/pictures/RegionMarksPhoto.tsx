import { useLayoutEffect, useRef } from 'react'
import { type MarkedPhoto, paintMarkedPhoto } from './regionMarks'

/** A photo with ticks on what was recognised. It fills its place, which is empty until the photo is there. */
export function RegionMarksPhoto({ photo, mark, regions }: Omit<MarkedPhoto, 'photo'> & { photo?: ImageBitmap }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  useLayoutEffect(() => {
    const element = canvas.current
    const pen = element?.getContext('2d')
    if (!element || !pen || !photo) return
    element.width = element.offsetWidth * devicePixelRatio
    element.height = element.offsetHeight * devicePixelRatio
    const paint = () => paintMarkedPhoto(pen, { photo, mark, regions }, element)
    paint()
    // A tablet that runs out of memory drops the canvas, which is then painted again.
    element.addEventListener('contextrestored', paint)
    return () => element.removeEventListener('contextrestored', paint)
  }, [photo, mark, regions])
  return <canvas ref={canvas} style={{ display: 'block', width: '100%', height: '100%' }} />
}
