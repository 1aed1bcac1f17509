import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { notices } from '../notices'

const oneDay = 24 * 60 * 60 * 1000

let waiting: Promise<void> | undefined

/** One wait, with one notice on the screen, for all requests that find the network down. */
export function waitForNetwork(): Promise<void> {
  if (!waiting && network.online) return Promise.resolve()
  waiting ??= untilOnline().finally(() => {
    waiting = undefined
  })
  return waiting
}

async function untilOnline(): Promise<void> {
  debugLog('_shouldWaitForNetwork: 网络断开，等待网络恢复')
  const closeToast = notices.toast('网络断开，等待网络恢复', { duration: oneDay, picture: 'networkLost' })
  await new Promise<void>(resolve => {
    const stop = network.watch(online => {
      if (!online) return
      stop()
      resolve()
    })
  })
  closeToast()
  notices.toast('网络恢复，重新尝试请求', { picture: 'networkBack' })
  debugLog('_shouldWaitForNetwork: 网络恢复，重新尝试请求')
}
