// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { TextField } from './TextField'

// `keepInSight` reads `visualViewport` as a bare global, so it has to exist; null sends it to the
// window's own height.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, visualViewport: null })

test('a name that is chosen while another is still being put together stays', async () => {
  const texts: string[] = []
  // Only an element inside the document can take the focus.
  const element = document.body.appendChild(document.createElement('div'))
  const root = createRoot(element)
  const show = (value: string, focused: boolean) =>
    act(async () =>
      root.render(
        <TextField
          label="名字"
          value={value}
          onChange={text => texts.push(text)}
          focused={focused}
          onFocused={() => {}}
        />,
      ),
    )
  // React listens at the root, so the event has to bubble up from the input.
  const endWord = () =>
    act(async () => element.firstElementChild?.dispatchEvent(new Event('compositionend', { bubbles: true })))
  await show('Xav', true)
  await endWord()
  // The parent now ends the writing and sets another name. The late end of the word must not
  // report Lily as typed, so only the first call is expected.
  await show('Lily', false)
  await endWord()
  expect(texts).toEqual(['Xav'])
  await act(async () => root.unmount())
})
