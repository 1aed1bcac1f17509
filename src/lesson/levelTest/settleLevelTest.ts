import { parse } from 'valibot'
import { ApiError } from '@/core/net/ApiError'
import { formApi } from '@/core/net/api'
import { showQuestion } from '@/ui/popups/notice'
import type { Play } from '../player/Play'
import { showLevelTestResult } from './DataResultPopup'
import { levelTestResult } from './levelTestApi'
import { levelTestState } from './levelTestState'

/** Sends what a test has found and shows it. Gives the share of right answers, from 0 to 1. */
export async function settleLevelTest({ counters, stage }: Play): Promise<number> {
  const { totalQuestion, correctQuestion, skillCounters, answers } = counters
  const { lastResultMap: _, levelTestRound: totalRounds, ...level } = levelTestState
  const found = {
    rightPercent: totalQuestion ? correctQuestion / totalQuestion : 0,
    seconds: Math.trunc(stage.clock.now / 1000),
    totalQuestions: totalQuestion,
    ...skillCounters,
  }
  const body = { ...found, ...level, totalRounds, answerTOList: answers, weakVocabularies: [], weakSentences: [] }
  const result = parse(levelTestResult, body)
  while (!(await isSaved(body)) && (await triesAgain()));
  levelTestState.lastResultMap = result
  await showLevelTestResult(result)
  return result.rightPercent
}

async function isSaved(body: Record<string, unknown>): Promise<boolean> {
  try {
    return (await formApi.post('/v1/stuQuiz/saveResultV2', body, { json: true }))?.ok ?? false
  } catch (error) {
    if (error instanceof ApiError) return false
    throw error
  }
}

const triesAgain = () =>
  new Promise<boolean>(resolve =>
    showQuestion({
      message: '测试结果还没有保存，再试一次吗？',
      cancelText: '不保存',
      confirmText: '再试一次',
      onCancel: () => resolve(false),
      onConfirm: () => resolve(true),
    }),
  )
