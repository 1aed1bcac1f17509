interface Point {
  x: number
  y: number
}

export interface Window extends Point {
  width: number
  height: number
}

/** The window that a guide leaves clear: a little larger than its target. */
export function highlightRect(topLeft?: Point, bottomRight?: Point): Window | undefined {
  if (!topLeft || !bottomRight) return undefined
  const width = (bottomRight.x - topLeft.x) * 1.1
  const height = (bottomRight.y - topLeft.y) * 1.1
  return {
    x: (topLeft.x + bottomRight.x - width) / 2,
    y: (topLeft.y + bottomRight.y - height) / 2,
    width,
    height,
  }
}

export function isInside(window: Window, { x, y }: Point): boolean {
  return x >= window.x && x <= window.x + window.width && y >= window.y && y <= window.y + window.height
}
