// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { NotYet } from '../screens/Arriving'
import { untilPagesAreThere } from '../screens/arrivals'
import { PageStack } from './PageStack'
import { PageStackView } from './PageStackView'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

test('a page that still waits below another one keeps nobody there from speaking', async () => {
  const stack = new PageStack()
  const page = { key: '', args: undefined, transition: 'none', transitionMs: 0 } as const
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(<PageStackView stack={stack} leave={() => {}} />))
  await act(async () => stack.push({ ...page, name: '/choose_page', screen: NotYet }))
  await act(async () => stack.push({ ...page, name: '/album_stage', screen: () => null }))
  await act(untilPagesAreThere)
  expect(stack.top?.phase).toBe('open')
  await act(async () => root.unmount())
})
