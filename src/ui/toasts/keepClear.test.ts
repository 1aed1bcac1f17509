// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { keepClear } from './keepClear'

// With visualViewport null, keepClear counts the offset of the visible part as 0.
Object.assign(globalThis, {
  visualViewport: null,
  ResizeObserver: class {
    disconnect = () => {}
    /**
     * The callback itself becomes the observe method, so keepClear's call of observe places the
     * messages at once, without waiting for a frame.
     */
    constructor(readonly observe: () => void) {}
  },
})

const at = (element: HTMLElement, top: number, height: number) => {
  element.getBoundingClientRect = () => new DOMRect(0, top, 300, height)
  Object.defineProperty(element, 'offsetHeight', { value: height })
}

// The gap is 0.02 of 1000, so 20. Messages at 20 need room down to 120: a field at 400 leaves it,
// one from 30 to 90 doesn't, so they go to 90 + 20 = 110.
test.each([
  ['in the middle of the page', 400, 20],
  ['at the upper edge, as where a keyboard leaves little room', 30, 110],
])('a message keeps clear of a field %s', (_where, fieldAt, top) => {
  Object.assign(window, { innerHeight: 1000 })
  document.body.innerHTML = '<input /><div></div>'
  const [field, messages] = document.body.children as unknown as [HTMLInputElement, HTMLElement]
  at(field, fieldAt, 60)
  at(messages, 300, 80)
  keepClear(messages)()
  expect(messages.style.top).toBe('')
  field.focus()
  const end = keepClear(messages)
  expect(Number.parseFloat(messages.style.top)).toBe(top)
  end()
})
