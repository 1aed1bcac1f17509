import { array, safeParse } from 'valibot'
import type { CourseProgressType } from '@/core/enumerations'
import { parseJson } from '@/core/net/parseJson'
import { childSettings } from '@/core/user/childSettings'
import { type UnitContent, unitContent } from '@/lesson'
import { debugLog } from '@/platform/log'

/** The modules that can be put into a study set, by their numbers there. */
export const slotModules = {
  1: 'FOLLOW_READ',
  2: 'WORD_LEARNING',
  3: 'WORD_DICTATION',
  4: 'WORD_GAME',
  5: 'SCENARIO_DIALOGUE',
} as const satisfies Record<number, CourseProgressType>
export type Slot = keyof typeof slotModules
export const slots = [1, 2, 3, 4, 5] as const

export interface LearnListSlot {
  /** The state of the item. 0: chosen. 1: begun. 2: learnt. */
  done: number
  list: UnitContent[]
  /** The time that the item takes, in seconds. */
  costTime: number
}
export type LearnLists = Partial<Record<Slot, LearnListSlot>>

interface UnitAtHand {
  unitId?: number
  unitFullTitle?: string
}

/** Reads the stored list. An item that can't be read is left out. */
export function readLearnLists(): LearnLists {
  debugLog('loadLearnList')
  const lists: LearnLists = {}
  for (const slot of slots) {
    const list = safeParse(array(unitContent), parseJson(childSettings.getText(`learnlist${slot}`) ?? ''))
    if (!list.success || !list.output.length) continue
    lists[slot] = {
      done: childSettings.getNumber(`learndone${slot}`) ?? 0,
      list: list.output,
      costTime: childSettings.getNumber(`cost${slot}`) ?? 0,
    }
  }
  return lists
}

export const readStoredUnit = (): UnitAtHand => ({
  unitId: childSettings.getNumber('unitId'),
  unitFullTitle: childSettings.getText('unitFullTitle'),
})

/** Called when the child has chosen a unit, also the same one again: its list is then made anew. */
export const unitIsChosen = (): void => childSettings.remove('unitId')

export function saveLearnLists(set: LearnLists, { unitId, unitFullTitle }: UnitAtHand = {}): void {
  debugLog('saveLearnList')
  for (const slot of slots) {
    const item = set[slot]
    childSettings.set(`learnlist${slot}`, item ? JSON.stringify(item.list) : '')
    if (!item) continue
    childSettings.set(`learndone${slot}`, item.done)
    childSettings.set(`cost${slot}`, item.costTime)
  }
  if (unitId !== undefined) childSettings.set('unitId', unitId)
  if (unitFullTitle) childSettings.set('unitFullTitle', unitFullTitle)
}

const secondsForWord: Partial<Record<Slot, number>> = { 2: 11, 3: 30, 4: 60 }

/** The number of letters and blanks in the lines, without punctuation, which takes no time to read. */
const bareLength = (lines: readonly string[] = []) =>
  lines
    .join(' ')
    .replaceAll(/[\p{P}\p{S}]/gu, ' ')
    .replaceAll(/\s+/g, ' ').length

export function secondsFor(slot: Slot, contents: readonly UnitContent[]): number {
  const each = ({ texts, target_sentence }: UnitContent) =>
    secondsForWord[slot] ?? (slot === 1 ? bareLength(texts) : 1.5 * bareLength(target_sentence))
  return contents.reduce((sum, content) => sum + each(content), 0)
}

export const minutesText = (seconds: number): string => `${Math.ceil(seconds / 60)}分钟`

/** How many letters fit in a row; a Chinese one counts as two. */
const rowLength = 24
const lengthOf = (text: string) => text.replaceAll(/[^\x20-\x7e]/g, '··').length

/** The title of an item: as many whole names as fit in its row, and the number of all. */
export function slotTitle(slot: Slot, { list }: LearnListSlot): string {
  const isAboutTexts = slot === 1 || slot === 5
  const names = list.map(({ word = '', title = '' }) => (isAboutTexts ? title : word)).filter(Boolean)
  for (let count = names.length; count > 1; count--) {
    const text = names.slice(0, count).join('、') + (count < names.length ? `等${names.length}个` : '')
    if (lengthOf(text) <= rowLength) return text
  }
  return names.length > 1 ? `${names[0]}等${names.length}个` : (names[0] ?? '')
}

/** The first item that isn't learnt yet, also where it was begun and left. */
export const nextSlot = (set: LearnLists): Slot | undefined => slots.find(slot => (set[slot]?.done ?? 2) < 2)
