import { useEffect, useRef } from 'react'
import { ResourceCache } from '@/core/resources/ResourceCache'
import { everyFrame, isCalmFrame } from '@/platform/frames'
import { lastingPicture } from '@/platform/lastingPicture'
import { doesSomethingMove } from '@/platform/moving'
import { driftingFog, floatingDots, type Particle, type ParticleStep, risingBubbles } from './particleRules'

interface Layer {
  picture: 'dot' | 'bubble' | 'fog'
  step: ParticleStep
  /** True where the picture only gives the shape of a coloured particle. */
  tinted?: boolean
}

const dots = (first: string, second: string, options = {}): Layer => ({
  picture: 'dot',
  step: floatingDots({ colours: [first, second], ...options }),
  tinted: true,
})

const layersByType: Readonly<Record<number, readonly Layer[]>> = {
  1: [dots('#fffc32', '#b1ff32')],
  2: [{ picture: 'bubble', step: risingBubbles }],
  3: [dots('#7432ff', '#706dff')],
  4: [{ picture: 'fog', step: driftingFog }, dots('#fffc32', '#b1ff32', { across: [0.05, 0.1], down: [0.3, 0.7] })],
  5: [dots('#84c4ff', '#9e7cff')],
}

/** The particles over the background of the older home: lights, bubbles or fog. */
export function HomeBackgroundEffect({ type }: { type: number }) {
  return layersByType[type]?.map(layer => <ParticleLayer key={`${type}-${layer.picture}`} layer={layer} />)
}

/** The time of one frame. Particles move by it, whatever the display's frame rate is. */
const frameMs = 1000 / 60
/** How much of a coloured light is white. */
const core = 0.55
/** Canvas pixels for each pixel of the page: particles are soft, so half of them show as much. */
const density = 0.5

function ParticleLayer({ layer }: { layer: Layer }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  // An offscreen canvas costs nothing while only the page before it moves: others are copied for every frame.
  const surface = useRef<OffscreenCanvas>(undefined)
  useEffect(() => {
    const element = canvas.current
    if (!element) return
    surface.current ??= element.transferControlToOffscreen()
    const pen = surface.current.getContext('2d')
    let seen = false
    let stop = () => {}
    const sprite = ResourceCache.instance.loadImage(`assets/kiv/images/home/${layer.picture}.png`)
    const sight = new IntersectionObserver(async ([entry]) => {
      seen = entry?.isIntersecting ?? false
      const loaded = await sprite
      stop()
      if (seen && loaded && pen && canvas.current) stop = float(element, pen, loaded, layer)
    })
    sight.observe(element)
    return () => {
      sight.disconnect()
      stop()
    }
  }, [layer])
  return (
    <canvas
      ref={canvas}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', pointerEvents: 'none' }}
    />
  )
}

/** Draws the particles, frame by frame. Gives the function that ends it. */
function float(
  { offsetWidth: width, offsetHeight: height }: HTMLElement,
  pen: OffscreenCanvasRenderingContext2D,
  sprite: ImageBitmap,
  { step, tinted }: Layer,
): () => void {
  const area = { width, height }
  pen.canvas.width = width * density
  pen.canvas.height = height * density
  pen.scale(density, density)
  const sheet = { width: sprite.width, height: sprite.height, frames: 1 }
  const spriteFor = tinted ? tintedSprites(sprite) : () => sprite
  let particles: Particle[] = []
  let waited = 0
  return everyFrame(elapsed => {
    if (doesSomethingMove()) return
    waited += elapsed
    if (!isCalmFrame()) return
    for (; waited >= frameMs; waited -= frameMs) particles = step(particles, area, sheet)
    pen.clearRect(0, 0, area.width, area.height)
    for (const { x, y, scale, colour } of particles)
      pen.drawImage(spriteFor(colour), x, y, sheet.width * scale, sheet.height * scale)
  })
}

/**
 * Pictures of particles in each colour, white in the middle like a light. Each colour is painted once, not at every
 * frame.
 */
function tintedSprites(sprite: ImageBitmap): (colour: string) => CanvasImageSource {
  const painted = new Map<string, OffscreenCanvas>()
  return colour => {
    const known = painted.get(colour)
    if (known) return known
    const canvas = new OffscreenCanvas(sprite.width, sprite.height)
    const pen = canvas.getContext('2d', lastingPicture)
    if (!pen) return sprite
    pen.drawImage(sprite, 0, 0)
    pen.globalCompositeOperation = 'source-in'
    pen.fillStyle = colour
    pen.fillRect(0, 0, sprite.width, sprite.height)
    pen.globalCompositeOperation = 'source-over'
    const width = sprite.width * core
    const height = sprite.height * core
    pen.drawImage(sprite, (sprite.width - width) / 2, (sprite.height - height) / 2, width, height)
    painted.set(colour, canvas)
    return canvas
  }
}
