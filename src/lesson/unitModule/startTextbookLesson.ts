import type { CourseProgressType } from '@/core/enumerations'
import { agreeToDictation } from '../dictation/agreeToDictation'
import type { UnitStep } from '../Lesson'
import { openLesson } from '../openLesson'
import { moduleScript } from './moduleScript'
import type { UnitContent } from './unitContent'

export interface ModuleToLearn {
  module: CourseProgressType
  unitId: number
  contents: UnitContent[]
  /** The module's place on the unit's way; nothing for what the child has chosen by itself. */
  step?: UnitStep
}

/** Opens any module of a textbook unit but its game. True once it was learnt to its end, and a dictation checked. */
export async function startTextbookLesson({ module, unitId, contents, step }: ModuleToLearn): Promise<boolean> {
  const result = await openLesson(async () => {
    const script = await moduleScript(module, contents)
    if (!script) return undefined
    const lesson = { learnType: 'textbook', bookSyncType: module, jctbUnitId: unitId, unitStep: step, script }
    return { lesson, agree: module === 'WORD_DICTATION' ? agreeToDictation : undefined }
  })
  return result === true
}
