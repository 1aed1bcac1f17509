/*
 * Turns the figures of a speech report into the texts that parents read. The functions keep no
 * state, so the same report gives the same verdict.
 */
import { bandTitle } from '@/core/study/levels'
import type { SpeechReport } from './reportApi'

/** The five scores, in the order of the web: 发音, 单词, 节奏, 完整, 流利. */
export const dimensionScores = (report: SpeechReport): number[] => [
  report.argPronunciation,
  report.argWordScore,
  report.argSenseOfRhythm,
  report.argIntegrity,
  report.argFluency,
]

/**
 * Scores from 60 up to just below 75 are neither weak nor strong.
 */
const isWeakScore = (score: number) => score < 60
const isStrongScore = (score: number) => score >= 75

const unclear = '发音含糊，混淆严重，错过敏感期后矫正成本极高'

export function evaluationOf(report: SpeechReport): string {
  const { argPronunciation: pronunciation, argIntegrity: integrity } = report
  const scores = dimensionScores(report)
  // Strong scores alone don't suffice: 79, 80, 78, 82, 76 are all strong, yet pronunciation misses
  // its 80.
  if (scores.every(isStrongScore) && pronunciation >= 80 && integrity >= 80)
    return '发音饱满，连读弱读自然，具备母语韵律感'
  // A single weak score for words, rhythm or fluency still passes to the middle verdict.
  if (isWeakScore(pronunciation) || isWeakScore(integrity) || scores.filter(isWeakScore).length > 1) return unclear
  return '元音辅音基本准确，但存在中文腔调，需自然拼读系统纠音'
}

interface Course {
  level: string
  unitNo: number
  courseNo: number
}

export const reportTitle = ({ level, unitNo, courseNo }: Course): string =>
  `${bandTitle(level)} Unit${unitNo}-L${courseNo}`

export const passRate = ({ correctCount, asrCount }: SpeechReport): string =>
  `${Math.round((correctCount / (asrCount || 1)) * 100)}%`
