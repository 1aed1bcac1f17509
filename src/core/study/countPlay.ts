import { settings } from '@/platform/settings'
import { AppState } from '../startup/AppState'

/** Counts for the rewards how often a book or lesson was played. */
export function countPlay(itemId: number): void {
  const setting = `${AppState.instance.settingKeyPrefix}adventure_learn_time_${itemId}`
  settings.set(setting, (settings.getNumber(setting) ?? 0) + 1)
}
