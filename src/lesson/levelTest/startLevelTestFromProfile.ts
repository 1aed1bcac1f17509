import { isBasicLevel, serverLevel } from '@/core/study/levels'
import { startLevelTest } from './startLevelTest'

/** A new placement, beginning with the level that the profile shows. */
export function startLevelTestFromProfile(profileLevel: number): Promise<unknown> {
  const quizLevelType = isBasicLevel(profileLevel) ? 'enlighten' : 'advanced'
  return startLevelTest({ quizLevel: serverLevel(profileLevel).levelId, quizLevelType })
}
