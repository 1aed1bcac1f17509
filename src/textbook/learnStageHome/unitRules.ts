import type { CourseProgressType } from '@/core/enumerations'
import { bandTitle } from '@/core/study/levels'
import type { UnitContent } from '@/lesson'
import type { UnitModule } from '../bookApi'

const wordSeconds = 11
const readSeconds = 1.5

export const isAboutWords = (module: CourseProgressType): boolean =>
  module === 'WORD_LEARNING' || module === 'WORD_GAME' || module === 'WORD_DICTATION'

/** At least one, so that nobody thinks it is nothing. */
export function minutesFor(module: CourseProgressType, contents: readonly UnitContent[]): number {
  const words = contents.reduce((sum, { word_count = 0 }) => sum + word_count, 0)
  const seconds = isAboutWords(module) ? contents.length * wordSeconds : words * readSeconds
  return Math.max(1, Math.floor(seconds / 60))
}

/** The step after the last one that was learnt; none after the end. */
export function nextStep(modules: readonly Pick<UnitModule, 'star'>[]): number | undefined {
  const next = modules.findLastIndex(({ star }) => (star ?? -1) >= 0) + 1
  return next < modules.length ? next : undefined
}

/** What a step is about: its words, or its lines. */
export const linesOn = ({ module, scripts }: UnitModule): string[] =>
  isAboutWords(module)
    ? scripts.flatMap(({ word }) => word ?? [])
    : scripts.flatMap(({ texts, target_sentence }) => texts ?? target_sentence ?? [])

/** The exam that a course leads to; a blank where none goes with the unit. */
export const alignmentOf = (band?: string): string => (bandTitle(band) ? `对标${bandTitle(band)}` : ' ')
