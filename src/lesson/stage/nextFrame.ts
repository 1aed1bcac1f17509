/** What takes long is spread over several frames, so that none of them comes late. */
export function nextFrame(): Promise<unknown> {
  return new Promise(requestAnimationFrame)
}
