import { parse } from 'valibot'
import { formOutbox } from '@/core/net/Outbox'
import type { Play } from '../player/Play'
import { waitAtMost } from '../settlement/waitAtMost'
import { levelTestResult } from './levelTestApi'
import { levelTestState } from './levelTestState'
import { showLevelTestResult } from './showLevelTestResult'

/** The body of the request that sends a test's result. */
function bodyOf({ counters, stage }: Play) {
  const { totalQuestion, correctQuestion, skillCounters, answers } = counters
  return {
    quizLevel: levelTestState.quizLevel,
    quizLevelType: levelTestState.quizLevelType,
    totalVocabulary: levelTestState.totalVocabulary,
    totalSentences: levelTestState.totalSentences,
    cambridgeLevel: levelTestState.cambridgeLevel,
    schoolLevel: levelTestState.schoolLevel,
    totalRounds: levelTestState.levelTestRound,
    rightPercent: totalQuestion ? correctQuestion / totalQuestion : 0,
    seconds: Math.trunc(stage.clock.now / 1000),
    totalQuestions: totalQuestion,
    ...skillCounters,
    answerTOList: answers,
    weakVocabularies: [],
    weakSentences: [],
  }
}

/** Notes the result of a test that the child ends in the middle, because it is too hard, as if it had come to its end. */
export function noteTooHard(play: Play): void {
  levelTestState.lastResultMap = parse(levelTestResult, bodyOf(play))
}

/**
 * Sends the result of a test and shows it; where the server can't be reached, it is sent later. Gives the share of
 * right answers, from 0 to 1.
 */
export async function settleLevelTest(play: Play): Promise<number> {
  const body = bodyOf(play)
  const result = parse(levelTestResult, body)
  const answer = await formOutbox.keep({ path: '/v1/stuQuiz/saveResultV2', body, json: true, insists: true })
  await waitAtMost(answer())
  levelTestState.lastResultMap = result
  await showLevelTestResult(result)
  return result.rightPercent
}
