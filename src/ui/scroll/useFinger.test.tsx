// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { StripMotion } from './StripMotion'
import { useFinger } from './useFinger'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

function Strip({ motion }: { motion: StripMotion }) {
  // `isDown` is no event handler, so it is kept off the element.
  const { isDown, ...hand } = useFinger(motion)
  return <div {...hand} />
}

test('a mouse draws a strip until it is let go, also where that was over something else', async () => {
  const motion = new StripMotion({ moved() {} })
  motion.measure(3000, 1000)
  const element = document.body.appendChild(document.createElement('div'))
  const root = createRoot(element)
  await act(async () => root.render(<Strip motion={motion} />))
  const strip = element.firstElementChild
  const tell = (type: string, clientX: number, buttons: number) =>
    strip?.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId: 1, clientX, buttons }))

  tell('pointerdown', 500, 1)
  tell('pointermove', 300, 1)
  const drawn = motion.position
  // No button is down any more, so this move counts as the release: its 200 pixels aren't drawn,
  // and the next move finds no finger.
  tell('pointermove', 100, 0)
  tell('pointermove', 0, 0)
  // Letting go has started the frames for the rest of the swipe; stopping them keeps the position
  // at the 500 − 300 = 200 that was drawn.
  motion.dispose()
  expect(drawn).toBe(200)
  expect(motion.position).toBe(200)
  await act(async () => root.unmount())
})
