import { useEffect, useRef } from 'react'
import { reportUncaught } from '@/platform/errors'
import { boundsOfAnimation } from '../skeleton/boundsOfAnimation'
import { together } from '../skeleton/boxes'
import { CanvasPainter } from '../skeleton/CanvasPainter'
import { loadSkeleton } from '../skeleton/loadSkeleton'
import { Skeleton } from '../skeleton/Skeleton'

export interface Film {
  /** The path of the figure's files, without an ending. */
  film: string
  skin?: string | undefined
  /** A part of the names of the animations to show; without it, all are shown. */
  only?: string | undefined
  /** How many moments of each animation are shown. */
  moments?: number | undefined
}

/** Shows each animation of a figure as a row of moments, for designers who draw figures. */
export function FilmStrips(film: Film) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const filmJson = JSON.stringify(film)
  useEffect(() => {
    const { asset, release } = loadSkeleton(JSON.parse(filmJson).film)
    asset
      .then(found => {
        if (canvas.current) draw(canvas.current, found, JSON.parse(filmJson))
      })
      .catch(reportUncaught)
    return release
  }, [filmJson])
  return <canvas ref={canvas} className="film" />
}

function draw(
  canvas: HTMLCanvasElement,
  { data, pages }: Awaited<ReturnType<typeof loadSkeleton>['asset']>,
  { skin, only = '', moments = 8 }: Film,
): void {
  const context = canvas.getContext('2d')
  const skeleton = new Skeleton(data)
  skeleton.wear(skin ? [skin] : [])
  const names = [...data.animations.keys()].filter(name => name.includes(only))
  const frame = names.reduce(
    (box, name) => together(box, boundsOfAnimation(data, name, skin ? [skin] : [])) ?? box,
    data.frame,
  )
  canvas.width = innerWidth * devicePixelRatio
  const tile = canvas.width / moments
  const scale = tile / frame.width
  const row = frame.height * scale + 24
  canvas.height = row * names.length
  if (!context) return
  const painter = new CanvasPainter()
  for (const [line, name] of names.entries()) {
    const animation = data.animations.get(name)
    if (!animation) continue
    for (let moment = 0; moment < moments; moment++) {
      skeleton.rest()
      skeleton.apply(animation, (animation.duration * moment) / (moments - 1))
      skeleton.place()
      painter.paint(context, skeleton, pages, scale, moment * tile - frame.x * scale, line * row + 24 - frame.y * scale)
    }
    context.resetTransform()
    context.globalAlpha = 1
    context.font = '20px sans-serif'
    context.fillText(`${name}  ${animation.duration.toFixed(2)} s`, 6, line * row + 20)
  }
}
