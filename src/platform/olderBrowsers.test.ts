/*
 * Compares the replacements with the runtime's own functions: `tried` runs once with the built-in
 * ones, which are then deleted, and again after the import. The deletion must come first, since
 * functions that exist are kept. `AbortSignal.any` is checked against fixed results instead.
 */
import { expect, test } from 'vitest'

test('a browser that lacks what is newer than itself is given the same', async () => {
  const letters = ['c', 'a', 'b']
  const tried = () => [
    letters.toReversed(),
    letters.toSorted(),
    letters.toSorted((one, other) => other.localeCompare(one)),
    letters.toSpliced(1, 1),
    letters.toSpliced(0, 2, 'd', 'e'),
    letters.with(-1, 'd'),
    ['moq', 'https://a.b/c', ''].map(address => URL.canParse(address)),
  ]
  const wanted = tried()
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) Reflect.deleteProperty(Array.prototype, name)
  Reflect.deleteProperty(AbortSignal, 'any')
  Reflect.deleteProperty(URL, 'canParse')
  await import('./olderBrowsers')
  expect(tried()).toEqual(wanted)
  expect(letters).toEqual(['c', 'a', 'b'])

  const first = new AbortController()
  const second = new AbortController()
  const either = AbortSignal.any([first.signal, second.signal])
  expect(either.aborted).toBe(false)
  // The first abort decides the reason; the later one changes nothing.
  second.abort('left')
  first.abort('late')
  expect(either).toMatchObject({ aborted: true, reason: 'left' })
  // This signal was aborted before the call, so no event will come from it.
  expect(AbortSignal.any([first.signal]).reason).toBe('late')
})
