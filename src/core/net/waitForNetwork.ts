import { debugLog } from '@/platform/log'
import { network } from '@/platform/network'
import { notices } from '../notices'

let waiting: Promise<void> | undefined
let notice: { close(): void } | undefined

/** All requests that find the network down share one wait. The child is told of it where it waits for one of them. */
export function waitForNetwork({ isAwaited = false } = {}): Promise<void> {
  if (!waiting && network.online) return Promise.resolve()
  waiting ??= untilOnline().finally(() => {
    waiting = undefined
  })
  if (isAwaited) notice = { close: notices.toast('网络断开，等待网络恢复', { stays: true, picture: 'networkLost' }) }
  return waiting
}

async function untilOnline(): Promise<void> {
  debugLog('_shouldWaitForNetwork: 网络断开，等待网络恢复')
  await new Promise<void>(resolve => {
    const stop = network.watch(online => {
      if (!online) return
      stop()
      resolve()
    })
  })
  notice?.close()
  if (notice) notices.toast('网络恢复，重新尝试请求', { picture: 'networkBack' })
  notice = undefined
  debugLog('_shouldWaitForNetwork: 网络恢复，重新尝试请求')
}
