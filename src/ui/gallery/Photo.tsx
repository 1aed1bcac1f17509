/*
 * Loads a picture and a mark through the resource cache, then hands both to the view that draws
 * the marks over two fixed regions.
 */
import { useEffect, useState } from 'react'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { RegionMarksPhoto } from '../pictures/RegionMarksPhoto'

/**
 * A region is told by two opposite corners: corners(60, 60, 160, 140) spans 100 across and 80
 * down.
 */
const corners = (left: number, top: number, right: number, bottom: number) => ({
  vertices: [
    { x: left, y: top },
    { x: right, y: bottom },
  ],
})
const regions = [corners(60, 60, 160, 140), corners(240, 180, 380, 300)]

/** A picture on which two things were recognised. */
export function Photo() {
  // Empty at first, so photo and mark are both undefined until the two loads have finished; then
  // they arrive together, in the order of the loads.
  const [pictures, setPictures] = useState<(ImageBitmap | undefined)[]>([])
  useEffect(() => {
    const load = (path: string) => ResourceCache.instance.loadImage(path)
    void Promise.all([load('assets/x/images/figmas/img_boy.png'), load('assets/x/images/right.png')]).then(setPictures)
  }, [])
  const [photo, mark] = pictures
  return <RegionMarksPhoto photo={photo} mark={mark} regions={regions} />
}
