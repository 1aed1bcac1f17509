// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { AssessListView } from './AssessListView'
import { ReadAloudListPanel } from './ReadAloudListPanel'

vi.mock('@/ui/pictures/PathImage', () => ({ PathImage: () => null }))

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

test('the last line stays in sight while a child reads it, though the microphone takes room from the list', async () => {
  const list = new AssessListView(['One.', 'Two.'], 'follow', () => {})
  const height = () => (list.speaking ? 600 : 800)
  const last = 900
  const end = 1000
  let scrolled = 0
  const { prototype } = HTMLElement
  vi.spyOn(prototype, 'clientHeight', 'get').mockImplementation(height)
  vi.spyOn(prototype, 'offsetTop', 'get').mockReturnValue(last)
  vi.spyOn(prototype, 'offsetHeight', 'get').mockReturnValue(end - last)
  Object.assign(prototype, {
    scrollTo({ top = 0 }: ScrollToOptions) {
      scrolled = Math.min(top, end - height())
    },
  })
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(<ReadAloudListPanel list={list} />))
  await act(async () => list.begin(1))
  await act(async () => list.speak(true))
  expect(scrolled + height()).toBe(end)
  act(() => root.unmount())
})
