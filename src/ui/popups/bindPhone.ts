import { sendDeedsAgain } from '@/core/net/Outbox'
import { logOutToOneKeyLogin } from '@/core/user/session'
import { isGuestUser } from '@/core/user/UserAccount'
import { within } from '@/platform/clock'
import { showToast } from '../toasts/toasts'
import { showQuestion } from './notice'

/** Some things need a phone number: a guest is asked to bind one first. */
export function runIfPhoneBound(action: () => unknown): void {
  if (!isGuestUser()) return void action()
  showQuestion({
    message: '请先完成手机号码绑定，才能使用此功能哦!',
    cancelText: '放弃',
    confirmText: '绑定手机号',
    onConfirm: bindPhoneNow,
  })
}

const longestMs = 1000

/** What a guest has learnt waits on the server for the phone that signs in on this device: the last of it goes there first. */
export async function bindPhoneNow(): Promise<void> {
  await within(longestMs, sendDeedsAgain())
  await logOutToOneKeyLogin()
  // It looks like the end of all that was learnt.
  showToast('用手机号登录，学过的内容都会留着', { duration: 4000 })
}
