/** The place of an element in the pixels of one around it, since a page that comes or goes is drawn smaller as a whole. */
export function placeWithin(around: HTMLElement, element: Element) {
  const outer = around.getBoundingClientRect()
  const inner = element.getBoundingClientRect()
  const scale = outer.width / around.offsetWidth || 1
  return {
    x: (inner.x - outer.x) / scale,
    y: (inner.y - outer.y) / scale,
    width: inner.width / scale,
    height: inner.height / scale,
  }
}
