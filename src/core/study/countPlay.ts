import { childSettings } from '../user/childSettings'

/** Counts for the rewards how often a book or lesson was played. */
export function countPlay(itemId: number): void {
  const setting = `adventure_learn_time_${itemId}`
  childSettings.set(setting, (childSettings.getNumber(setting) ?? 0) + 1)
}
