let until = 0
let timer: ReturnType<typeof setTimeout> | undefined

/**
 * Something is moved by the child, or opens. What lives by itself rests until the last such moment is over: a cheap
 * tablet then has all its strength for what the child looks at.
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
