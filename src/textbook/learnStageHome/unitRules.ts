import type { CourseProgressType } from '@/core/enumerations'
import { bandTitle } from '@/core/study/levels'
import type { UnitContent } from '@/lesson'
import type { UnitModule } from '../bookApi'
import { secondsFor, slotModules, slots } from '../syncHome/studySet'

/** The seconds for a word that the child only hears. */
const heardSeconds = 1.5

export const isAboutWords = (module: CourseProgressType): boolean =>
  module === 'WORD_LEARNING' || module === 'WORD_GAME' || module === 'WORD_DICTATION'

/** How many minutes a module takes, by the same rule as on the evening's list; at least one. */
export function minutesFor(module: CourseProgressType, contents: readonly UnitContent[]): number {
  const slot = slots.find(slot => slotModules[slot] === module)
  const words = contents.reduce((sum, { word_count = 0 }) => sum + word_count, 0)
  return Math.max(1, Math.ceil((slot ? secondsFor(slot, contents) : words * heardSeconds) / 60))
}

/**
 * The index of the next step: the one after the last learnt step, or else the first that was left out; undefined where
 * all are learnt.
 */
export function nextStep(modules: readonly Pick<UnitModule, 'star'>[]): number | undefined {
  const isLearnt = ({ star }: Pick<UnitModule, 'star'>) => (star ?? -1) >= 0
  const next = modules.findLastIndex(isLearnt) + 1
  if (next < modules.length) return next
  const leftOut = modules.findIndex(module => !isLearnt(module))
  return leftOut < 0 ? undefined : leftOut
}

/** The words or lines of a step. */
export function linesOn({ module, scripts }: UnitModule): string[] {
  if (isAboutWords(module)) return scripts.map(({ word }) => word).filter(word => word !== undefined)
  return scripts.flatMap(({ texts = [], target_sentence = [] }) => (texts.length ? texts : target_sentence))
}

/** The exam that a course leads to; a blank where none goes with the unit. */
export const alignmentOf = (band?: string): string => (bandTitle(band) ? `对标${bandTitle(band)}` : ' ')
