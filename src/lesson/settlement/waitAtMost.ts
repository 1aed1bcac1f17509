import { notices } from '@/core/notices'
import { within } from '@/platform/clock'

/** How long a child waits for an answer: one that comes later is shown when it is there. */
const timeoutMs = 4000

/** Waits for the result with a busy sign that offers a way on. Nothing where it takes too long. */
export async function waitAtMost<T>(work: Promise<T>): Promise<T | undefined> {
  let leave = () => {}
  const left = new Promise<undefined>(resolve => {
    leave = () => resolve(undefined)
  })
  const hide = notices.showLoadingMask(leave)
  try {
    return await within(timeoutMs, Promise.race([work, left]))
  } finally {
    hide()
  }
}
