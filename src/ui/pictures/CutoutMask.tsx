export interface Box {
  x: number
  y: number
  width: number
  height: number
}

interface CutoutMaskProps {
  /** The part that stays clear, and can be tapped. */
  clear?: Box
  colour?: string
  radius?: number
}

/** Covers everything but a rounded part. */
export function CutoutMask({ clear, colour, radius = 30 }: CutoutMaskProps) {
  return (
    <div
      className="cutout-mask"
      style={{ position: 'absolute', inset: 0, background: colour, clipPath: clear && cutoutMaskPath(clear, radius) }}
    />
  )
}

function cutoutMaskPath({ x, y, width, height }: Box, radius: number): string {
  const r = Math.min(radius, width / 2, height / 2)
  const across = width - 2 * r
  const down = height - 2 * r
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  const rounded = `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}Z`
  return `path(evenodd,"M0 0H99999V99999H0Z${rounded}")`
}
