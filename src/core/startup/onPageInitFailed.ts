import { debugLog } from '@/platform/log'
import { notices } from '../notices'
import { goToRoute } from '../routes/mainRouter'

/** For a page that is nothing without its first requests. */
export function onPageInitFailed(error: unknown): void {
  debugLog(`_init error: ${error}`)
  notices.toast('网络异常，请稍后重试!!!')
  goToRoute('/choose_page')
}
