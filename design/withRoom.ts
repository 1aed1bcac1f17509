import { availableParallelism } from 'node:os'

/** How many pixels are drawn at once. Each takes some thirty bytes until its picture is packed. */
const mostPixels = 32_000_000
/** Small pictures count for more than they are, so that each processor draws one at most. */
const leastPixels = mostPixels / availableParallelism()

interface Waiting {
  pixels: number
  begin(): void
}

const waiting: Waiting[] = []
let room = mostPixels

/**
 * Draws a picture as soon as there is memory for it. The largest that fits comes first, so that no single one is left for
 * the end, and small ones are drawn beside it.
 */
export async function withRoom<Result>(
  { width, height }: { width: number; height: number },
  draw: () => Promise<Result>,
): Promise<Result> {
  const pixels = Math.min(Math.max(width * height, leastPixels), mostPixels)
  await new Promise<void>(begin => {
    waiting.push({ pixels, begin })
    waiting.sort((one, other) => other.pixels - one.pixels)
    beginNext()
  })
  try {
    return await draw()
  } finally {
    room += pixels
    beginNext()
  }
}

function beginNext(): void {
  const next = waiting.find(({ pixels }) => pixels <= room)
  if (!next) return
  waiting.splice(waiting.indexOf(next), 1)
  room -= next.pixels
  next.begin()
  beginNext()
}
