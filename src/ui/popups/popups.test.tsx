// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { TypedEventBus } from '@/core/events/appEvents'
import { SignedOutEvent } from '@/core/user/session'
import { showQuestion } from './notice'
import { askOverPage, backFromPopup, Popups } from './popups'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

test('whoever has asked hears an answer, also where the question goes without one', async () => {
  const root = createRoot(document.createElement('div'))
  await act(async () => root.render(<Popups />))
  const ask = () => {
    let answer = (_: string) => {}
    const asked = askOverPage<string>(given => {
      answer = given
      return null
    })
    return { asked, answer }
  }
  const answered = ask()
  answered.answer('yes')
  expect(await answered.asked).toBe('yes')

  const backClosed = askOverPage<string>(() => null, { backCloses: true })
  backFromPopup()
  expect(await backClosed).toBe(undefined)
  const question = showQuestion({ message: '现在就测吗？', cancelText: '先不测', confirmText: '去测一测' })
  backFromPopup()
  expect(await question).toBe(false)

  const { asked } = ask()
  TypedEventBus.fire(new SignedOutEvent())
  expect(await asked).toBe(undefined)
  act(() => root.unmount())
})
