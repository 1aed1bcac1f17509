/*
 * Checks that `restartWhenHarmless` ignores a call in the first minute after a start, and later
 * holds the restart back until the stack has shrunk to two pages.
 */
import { expect, test, vi } from 'vitest'
import { appProcess } from '@/platform/app'
import { PageStack } from '../routes/PageStack'
import { restartWhenHarmless } from './LostProgram'

test('after a new release the app starts anew once the child is back from where something could be lost', async () => {
  const restart = vi.spyOn(appProcess, 'restart').mockResolvedValue(true)
  const age = vi.spyOn(performance, 'now').mockReturnValue(5_000)
  const stack = new PageStack()
  const content = {
    name: '',
    key: '',
    screen: () => null,
    args: undefined,
    transition: 'none',
    transitionMs: 0,
  } as const
  for (let page = 0; page < 4; page++) stack.push(content)
  // An empty stack meets the depth rule at once, so only the age of 5 seconds prevents a restart
  // here.
  restartWhenHarmless(new PageStack())
  age.mockReturnValue(3_600_000)
  restartWhenHarmless(stack)
  stack.pop()
  await Promise.resolve()
  expect(restart).not.toHaveBeenCalled()
  stack.pop()
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce())
})
