import { sendDeedsAgain } from '@/core/net/Outbox'
import { logOutToOneKeyLogin } from '@/core/user/session'
import { isGuestUser } from '@/core/user/UserAccount'
import { within } from '@/platform/clock'
import { showToast } from '../toasts/toasts'
import { showQuestion } from './notice'

/** Runs an action that needs a phone number. A guest is asked to bind one first. */
export function runIfPhoneBound(action: () => unknown): void {
  if (!isGuestUser()) {
    action()
    return
  }
  showQuestion({
    message: '请先完成手机号码绑定，才能使用此功能哦!',
    cancelText: '放弃',
    confirmText: '绑定手机号',
    onConfirm: bindPhoneNow,
  })
}

const longestMs = 1000

/**
 * Signs in with a phone. What a guest has learnt waits on the server for the phone that signs in on this device, so
 * that the last of it is sent first.
 */
export async function bindPhoneNow(): Promise<void> {
  await within(longestMs, sendDeedsAgain())
  await logOutToOneKeyLogin()
  // The sign-in page looks as if all progress was lost.
  showToast('用手机号登录，学过的内容都会留着', { duration: 4000 })
}
