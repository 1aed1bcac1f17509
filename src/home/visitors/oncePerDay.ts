/*
 * Notes when a visitor last came and tells whether that was today, both by the server's time; a
 * visitor never noted counts as time 0.
 */
import { api } from '@/core/net/api'
import { AppState } from '@/core/startup/AppState'
import { settings } from '@/platform/settings'
import { dayOf } from './campaignRules'

const storedAs = (visitor: string) => `${AppState.instance.settingKeyPrefix}${visitor}`

export const cameToday = (visitor: string) =>
  dayOf(settings.getNumber(storedAs(visitor)) ?? 0) === dayOf(api.serverTime)

export const noteVisit = (visitor: string) => settings.set(storedAs(visitor), api.serverTime)
