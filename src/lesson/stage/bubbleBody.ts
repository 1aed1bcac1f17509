import { Graphics } from 'pixi.js'
import type { BubbleLayout } from './bubbleLayout'

export const bubbleColours = {
  toCome: '#5B2B19',
  heard: '#5A8004',
  fairly: '#D3771A',
  failed: '#BA3B2A',
  paper: '#FFFDF7',
  lip: '#E0BD88',
} as const

/** Paper with its lip, and a tail that bends towards the speaker's head. */
export function bubbleBody({ x, y, width, height, tail: { root, tip } }: BubbleLayout, withTail = false): Graphics {
  const body = new Graphics()
  const halfRoot = 36
  /** So far its edges bend in, which end in one tip also where it lies nearly flat. */
  const bend = 8
  for (const [colour, sink] of [
    [bubbleColours.lip, 10],
    [bubbleColours.paper, 0],
  ] as const) {
    body.roundRect(x, y + sink, width, height, Math.min(64, height / 2)).fill(colour)
    if (!withTail) continue
    const rootY = root.y + sink - 4
    const middleY = (root.y + tip.y) / 2 + sink
    body
      .moveTo(root.x - halfRoot, rootY)
      .quadraticCurveTo((root.x - halfRoot + tip.x) / 2 + bend, middleY, tip.x, tip.y)
      .quadraticCurveTo((root.x + halfRoot + tip.x) / 2 - bend, middleY, root.x + halfRoot, rootY)
      .fill(colour)
  }
  return body
}
