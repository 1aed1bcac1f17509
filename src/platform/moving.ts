let until = 0
let timer: ReturnType<typeof setTimeout> | undefined

/**
 * Called when the child moves something, or something opens. Decorative animations pause for this time, so that a cheap
 * tablet has all its power for the movement.
 */
export function somethingMoves(milliseconds = 200): void {
  until = Math.max(until, performance.now() + milliseconds)
  timer ??= begin()
}

export const doesSomethingMove = (): boolean => timer !== undefined

function begin() {
  document.documentElement.toggleAttribute('data-moving', true)
  return setTimeout(end, until - performance.now())
}

function end(): void {
  const left = until - performance.now()
  timer = left > 0 ? setTimeout(end, left) : undefined
  if (!timer) document.documentElement.toggleAttribute('data-moving', false)
}
