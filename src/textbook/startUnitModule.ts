import { type ModuleToLearn, startTextbookLesson } from '@/lesson'
import { launchBeatWordsGame } from '@/words'

/** The one way to open a module of a textbook unit. True once the child has learnt it to its end. */
export async function startUnitModule(given: ModuleToLearn): Promise<boolean> {
  const { module, unitId, contents, step } = given
  if (module !== 'WORD_GAME') return startTextbookLesson(given)
  const wordIds = contents.map(({ word_id }) => word_id).filter(id => id !== undefined)
  return (await launchBeatWordsGame({ sessionType: 'selection_learning', wordIds, unitId, step })) === true
}
