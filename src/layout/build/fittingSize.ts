/** Smaller ones are hard to read on a tablet. */
const smallest = 30

export interface Letters {
  size: number
  weight: number
  family: string
}

let pen: OffscreenCanvasRenderingContext2D | null | undefined

/** A line that is too long for its room gets smaller, before it is cut: the longest name is still a name. */
export function fittingSize(characters: string, { size, weight, family }: Letters, room: number): number {
  if (size <= smallest) return size
  pen ??= new OffscreenCanvas(1, 1).getContext('2d')
  if (!pen) return size
  pen.font = `${weight} ${size}px ${family}`
  // Chinese letters may not have come yet, but all are as wide as they are high.
  const chinese = characters.match(/\p{Script=Han}/gu)?.length ?? 0
  const width = Math.max(pen.measureText(characters).width, chinese * size)
  return width <= room ? size : Math.max(smallest, Math.floor((size * room) / width))
}
