/**
 * Adds functions that the app uses and that the oldest supported browsers (see index.html) lack. Many tablets never get
 * a newer web view.
 */
const ofArrays = {
  toReversed(this: unknown[]) {
    return [...this].reverse()
  },
  toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
    return [...this].sort(compare)
  },
  toSpliced(this: unknown[], ...change: [start: number, left: number, ...added: unknown[]]) {
    const changed = [...this]
    // Passes the arguments on as they came: `c, a, b` with `(0, 2, 'd', 'e')` gives `d, e, b`.
    changed.splice(...change)
    return changed
  },
  with(this: unknown[], index: number, value: unknown) {
    const changed = [...this]
    // `splice` counts a negative index from the end, which a plain assignment would not: -1
    // replaces the last item.
    changed.splice(index, 1, value)
    return changed
  },
}
// Properties defined this way aren't enumerable, so `for...in` over an array doesn't meet them.
for (const [name, value] of Object.entries(ofArrays)) {
  if (!(name in Array.prototype))
    Object.defineProperty(Array.prototype, name, { value, writable: true, configurable: true })
}

URL.canParse ??= (address, base) => {
  try {
    return Boolean(new URL(address, base))
  } catch {
    return false
  }
}

AbortSignal.any ??= signals => {
  const first = new AbortController()
  for (const signal of signals) {
    const end = () => first.abort(signal.reason)
    // An aborted signal sends no further event, so it is passed on at once. For the others, the
    // first abort also removes the remaining listeners.
    if (signal.aborted) end()
    else signal.addEventListener('abort', end, { signal: first.signal })
  }
  return first.signal
}

export {}
