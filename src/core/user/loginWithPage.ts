import { object, safeParse } from 'valibot'
import { buildSettings } from '../buildSettings'
import { trackAnalyticsEvent } from '../net/analytics'
import { parseJson } from '../net/parseJson'
import { enter } from './login'
import { loginResult } from './loginApi'

/**
 * For the web page in which a parent signs in by scanning a code: called with every address that it loads and the text
 * that it then shows, which at the end is the sign-in. `close` ends the wait for it.
 */
export async function loginWithPage(address: string, text: string, close: () => void): Promise<boolean> {
  if (!isLoginPage(address)) return false
  close()
  const shown = parseJson(text)
  // Some browsers hand out the text of a page as JSON of its own.
  const login = safeParse(object({ result: loginResult }), typeof shown === 'string' ? parseJson(shown) : shown)
  if (!login.success) return false
  trackAnalyticsEvent('login_wechat_scan_click_success')
  return enter(login.output.result, 'qrLogin')
}

/** True for a page of the service itself: only that can sign a child in. */
export function isLoginPage(address: string): boolean {
  const own = new URL(`${buildSettings.apiBaseAddress}/v1/login/`, globalThis.location?.origin)
  try {
    return new URL(address).href.startsWith(own.href)
  } catch {
    return false
  }
}
