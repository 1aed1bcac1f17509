import { childState } from '@/core/user/childState'
import { settings } from '@/platform/settings'
import { fetchWeeklyAwardAvailability } from './homeApi'

class WeeklyAward {
  /** The child could still show its friends what the week has brought. */
  sharePending = false
}
const weeklyAward = childState(WeeklyAward)

/** Asks whether the week's award can still be shared. Without an answer the home stays as it is. */
export async function checkWeeklyAwardActivity(): Promise<void> {
  const reply = await fetchWeeklyAwardAvailability()
  if (!reply?.result) return
  settings.set('get_week_award', Math.trunc(reply.result.weekAward))
  weeklyAward.sharePending = !reply.result.isShare
}
