import { ApiError } from '@/core/net/ApiError'
import { NothingCame, Refused } from '@/core/screens/ScreenState'
import { showToast } from '@/ui/toasts/toasts'

/** Tells the child that the open page couldn't load its new data. */
export function sayFailed(error: unknown): void {
  if (!(error instanceof ApiError || error instanceof NothingCame)) throw error
  showToast(error instanceof Refused ? error.message : '网络异常，请稍后重试!!!')
}
