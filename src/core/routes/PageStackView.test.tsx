// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { wait } from '@/platform/clock'
import { notices, provideNotices } from '../notices'
import { NotYet } from '../screens/Arriving'
import { untilPagesAreThere } from '../screens/arrivals'
import { PageStack } from './PageStack'
import { PageStackView } from './PageStackView'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

const page = { key: '', args: undefined, transition: 'none', transitionMs: 0 } as const

test('a page that still waits below another one keeps nobody there from speaking', async () => {
  const stack = new PageStack()
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(<PageStackView stack={stack} leave={() => {}} />))
  await act(async () => stack.push({ ...page, name: '/choose_page', screen: NotYet }))
  await act(async () => stack.push({ ...page, name: '/album_stage', screen: () => null }))
  await act(untilPagesAreThere)
  expect(stack.top?.phase).toBe('open')
  await act(async () => root.unmount())
})

test('a page under one that is still on its way is only seen once that is closed', async () => {
  const stack = new PageStack()
  const element = document.createElement('div')
  const root = createRoot(element)
  const isSeen = (name: string) => !!element.querySelector(`[data-page="${name}"][data-arriving="false"]`)
  await act(async () => root.render(<PageStackView stack={stack} leave={() => {}} />))
  await act(async () => {
    stack.push({ ...page, name: '/choose_page', screen: () => null })
    stack.push({ ...page, name: '/LearnStart_stage', screen: NotYet })
  })
  expect(isSeen('/choose_page')).toBe(false)
  await act(async () => stack.pop())
  expect(isSeen('/choose_page')).toBe(true)
  await act(async () => root.unmount())
})

test('clouds close over the page that is left, and the next one is only seen once they have', async () => {
  let cover = () => {}
  provideNotices({
    playCloudInTransition: () =>
      new Promise(resolve => {
        cover = resolve
      }),
  })
  const stack = new PageStack()
  const element = document.createElement('div')
  const root = createRoot(element)
  const isSeen = () => !!element.querySelector('[data-arriving="false"]')
  await act(async () => root.render(<PageStackView stack={stack} leave={() => {}} />))
  void notices.playCloudInTransition()
  await act(async () => stack.push({ ...page, name: '/choose_page', screen: () => null }))
  expect(isSeen()).toBe(false)
  await act(async () => cover())
  expect(isSeen()).toBe(true)
  await act(async () => root.unmount())
})

test('a request that leads to a page which is late is one wait to the eye', async () => {
  let signs = 0
  provideNotices({
    showLoadingMask() {
      signs++
      return () => {}
    },
  })
  const stack = new PageStack()
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(<PageStackView stack={stack} leave={() => {}} />))
  notices.showLoadingMask()()
  await act(async () => stack.push({ ...page, name: '/LearnStart_stage', screen: NotYet }))
  await act(() => wait(1))
  expect(signs).toBe(2)
  await act(async () => root.unmount())
})
