// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { TypedEventBus } from '../events/appEvents'
import { UncoveredEvent } from '../events/guardedTap'
import { pageArrives } from '../screens/arrivals'
import { PageStack } from './PageStack'
import { SecondTap } from './SecondTap'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

test('a child that taps on and on taps nothing on the next page, or below a dialog, before it has seen that', async () => {
  vi.useFakeTimers()
  const stack = new PageStack()
  const page = { name: '/home_stage', key: '', screen: () => null, args: undefined, transitionMs: 0 } as const
  const element = document.createElement('div')
  const root = createRoot(element)
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))
  await act(async () => root.render(<SecondTap stack={stack} />))

  document.dispatchEvent(new MouseEvent('click', { detail: 1 }))
  const isThere = pageArrives()
  stack.push({ ...page, transition: 'none' })
  await pass(2000)
  expect(element.childElementCount).toBe(1)
  isThere()
  await pass(300)
  expect(element.childElementCount).toBe(1)
  await pass(300)
  expect(element.childElementCount).toBe(0)

  document.dispatchEvent(new MouseEvent('click', { detail: 1 }))
  TypedEventBus.fire(new UncoveredEvent())
  await pass(100)
  expect(element.childElementCount).toBe(1)
  await pass(500)
  expect(element.childElementCount).toBe(0)

  // Nobody here hears what is tapped in a game.
  document.body.innerHTML = '<div class="page"><iframe srcdoc=""></iframe></div>'
  stack.pop()
  await pass(100)
  expect(element.childElementCount).toBe(1)
  act(() => root.unmount())
  vi.useRealTimers()
})
