import { linesTaken } from './phrases'

/** The smallest letters that can be read on a tablet. */
const smallest = 30

export interface Letters {
  size: number
  weight: number
  family: string
}

let pen: OffscreenCanvasRenderingContext2D | null | undefined

/**
 * The letter size at which a text fits into its room. A long text gets smaller before it is cut, and where that isn't
 * enough, one line becomes two, since the longest name is still a name.
 */
export function fittingSize(characters: string, { size, weight, family }: Letters, room: number, lines: number) {
  const asDrawn = { size, lines }
  if (size <= smallest || characters.includes('\n')) return asDrawn
  pen ??= new OffscreenCanvas(1, 1).getContext('2d')
  if (!pen) return asDrawn
  const letters = pen
  letters.font = `${weight} ${size}px ${family}`
  const widthOf = (text: string) => {
    // Chinese letters may not be loaded yet, but all are as wide as they are high.
    const chinese = text.match(/\p{Script=Han}/gu) ?? []
    return letters.measureText(text.replaceAll(/\p{Script=Han}/gu, '')).width + chinese.length * size
  }
  const width = widthOf(characters)
  if (width <= room) return asDrawn
  const takes = (fitting: number) => linesTaken(characters, (room * size) / fitting, widthOf)
  if (lines === 1) {
    const fitting = Math.floor((size * room) / width)
    if (fitting >= smallest) return { size: fitting, lines }
    return { size: smallest, lines: takes(smallest) === 2 ? 2 : 1 }
  }
  // Letters that fill all lines without a gap are the largest that can fit.
  let fitting = Math.max(smallest, Math.min(size, Math.ceil((size * room * lines) / width)))
  while (fitting > smallest && takes(fitting) > lines) fitting = Math.max(smallest, fitting - 1)
  return { size: fitting, lines }
}
