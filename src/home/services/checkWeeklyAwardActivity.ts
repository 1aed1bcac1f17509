import { childState } from '@/core/user/childState'
import { appSettings } from '@/platform/settings'
import { fetchWeeklyAwardAvailability } from './homeApi'

class WeeklyAward {
  /** Whether the child can still share the week's award with its friends. */
  sharePending = false
}
const weeklyAward = childState(WeeklyAward)

/** Asks whether the week's award can still be shared. Without an answer the home stays as it is. */
export async function checkWeeklyAwardActivity(): Promise<void> {
  const reply = await fetchWeeklyAwardAvailability()
  if (!reply?.result) return
  appSettings.set('get_week_award', Math.trunc(reply.result.weekAward))
  weeklyAward.sharePending = !reply.result.isShare
}
