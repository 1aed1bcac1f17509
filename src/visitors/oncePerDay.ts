import { api } from '@/core/net/api'
import { AppState } from '@/core/startup/AppState'
import { dayInBeijing } from '@/core/study/dayInBeijing'
import { settings } from '@/platform/settings'

const storedAs = (visitor: string) => `${AppState.instance.settingKeyPrefix}${visitor}`

export const cameToday = (visitor: string) =>
  dayInBeijing(settings.getNumber(storedAs(visitor)) ?? 0) === dayInBeijing(api.serverTime)

export const noteVisit = (visitor: string) => settings.set(storedAs(visitor), api.serverTime)
