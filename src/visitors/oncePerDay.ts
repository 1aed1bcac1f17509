import { api } from '@/core/net/api'
import { dayInBeijing } from '@/core/study/dayInBeijing'
import { childSettings } from '@/core/user/childSettings'

export const cameToday = (visitor: string) =>
  dayInBeijing(childSettings.getNumber(visitor) ?? 0) === dayInBeijing(api.serverTime)

export const noteVisit = (visitor: string) => childSettings.set(visitor, api.serverTime)
