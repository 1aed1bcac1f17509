/*
 * Checks the report's wording at the limits between the verdicts, its title and pass rate, and
 * that the page refuses to load without figures.
 */
import { parse } from 'valibot'
import { expect, test, vi } from 'vitest'
import { api } from '@/core/net/api'
import { courseItem } from '@/core/study/courseItem'
import { AssessmentReportPage } from './AssessmentReportPage'
import { speechReport } from './reportApi'
import { evaluationOf, passRate, reportTitle } from './reportRules'

/** Pronunciation, words, rhythm, integrity, fluency. */
const spoken = (...[argPronunciation, argWordScore, argSenseOfRhythm, argIntegrity, argFluency]: number[]) =>
  parse(speechReport, { argPronunciation, argWordScore, argSenseOfRhythm, argIntegrity, argFluency })

// Most rows sit at a limit: rhythm at 75 still allows the best verdict and 74 doesn't, nor does
// pronunciation at 79. One 50 for words is forgiven, two scores of 50 aren't, and 59 in
// pronunciation or integrity is enough by itself.
test.each([
  [[80, 80, 75, 80, 75], '饱满'],
  [[85, 80, 74, 82, 76], '基本准确'],
  [[79, 80, 78, 82, 76], '基本准确'],
  [[59, 90, 90, 90, 90], '含糊'],
  [[70, 50, 50, 70, 70], '含糊'],
  [[70, 50, 70, 70, 70], '基本准确'],
  [[70, 70, 70, 59, 70], '含糊'],
])('%j: %s', (scores, evaluation) => {
  expect(evaluationOf(spoken(...scores))).toContain(evaluation)
})

test('title and pass rate', () => {
  expect(reportTitle({ level: 'movers', unitNo: 2, courseNo: 3 })).toBe('剑桥二级 Unit2-L3')
  const rate = (correctCount: number, asrCount: number) => passRate(parse(speechReport, { correctCount, asrCount }))
  // Two of three is 66.7, rounded to 67. Without readings the result has to be 0%, not NaN%.
  expect([rate(2, 3), rate(0, 0)]).toEqual(['67%', '0%'])
})

test('nobody is judged by readings that could not be had', async () => {
  vi.spyOn(api, 'get').mockResolvedValue(undefined)
  await expect(new AssessmentReportPage(parse(courseItem, { courseId: 1 })).load()).rejects.toThrow()
})
