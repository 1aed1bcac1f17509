import { notices } from '@/core/notices'
import { within } from '@/platform/clock'

/** Longer no child waits: what comes later is shown when it is there. */
const timeoutMs = 4000

/** Nothing where it takes too long. The busy sign offers a way on as well. */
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
