import { pushRouteByName } from '@/core/routes/mainRouter'
import { serverLevel } from '@/core/study/levels'
import { levelTestState } from './levelTestState'
import { testRound } from './rounds/placement'

/** A new placement, beginning with the level that the profile shows; 0 where it shows none. Done when that is over. */
export async function startLevelTestFromProfile(profileLevel: number): Promise<void> {
  const { levelId: quizLevel, isAdvanced } = serverLevel(profileLevel)
  const shown = { quizLevel, quizLevelType: isAdvanced ? 'advanced' : 'enlighten' } as const
  if (await testRound(profileLevel ? shown : levelTestState)) await pushRouteByName('/lesson_result')
}
