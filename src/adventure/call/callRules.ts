import type { StageConfig } from '@/core/resources/lessonDetail'

/** What Jim's film says just now: it opens the page, waits with the child, answers, or closes the page. */
export type PagePhase = 'START' | 'DEFAULT' | 'TRUE' | 'FALSE' | 'END'

/** What follows a clip: the next page, Jim's closing words, the child's turn, or the page leaves first. */
export type Step = 'next' | 'close' | 'turn' | 'leave'

const shownOnly = ['pic', 'gif', 'title', 'card', 'result', 'gift']
const readings = ['assess', 'assess_txt']
const questions = [...readings, 'img', 'select', 'click_pic', 'true_false']
const actsByItself = ['video', 'test_result', 'lesson_end', 'report']
const findings = ['click', 'scratch']
const leavesWithNext = ['pic', 'gif', 'card', 'result', 'lesson_end', 'gift', 'test_result', 'click_pic', 'true_false']

export const isAssessableContentType = (type: string): boolean => questions.includes(type)
export const isReading = (type: string): boolean => readings.includes(type)
export const isFinding = (type: string): boolean => findings.includes(type)

/** The clip that opens a page. On the result of a quiz there are three, one for each star that it can bring. */
export function openingClip({ type, startVideo, trueVideo, defaultVideo }: StageConfig, star: 0 | 0.5 | 1): string {
  const [all, many, few] = type === 'result' ? trueVideo.split(';') : []
  const said = few && { 1: all, 0.5: many, 0: few }[star]
  return said || startVideo || defaultVideo
}

/** What follows when a clip has ended. In the quiz nobody tries twice. */
export function afterClip(type: string, phase: PagePhase, isLastTry: boolean): Step {
  if (phase === 'END') return shownOnly.includes(type) && type !== 'title' ? 'next' : afterClosing(type)
  if (phase === 'DEFAULT') return 'turn'
  if (shownOnly.includes(type)) return 'close'
  if (questions.includes(type)) return phase === 'TRUE' || (phase === 'FALSE' && isLastTry) ? 'close' : 'turn'
  return [...actsByItself, ...findings].includes(type) ? 'turn' : 'next'
}

/** What follows Jim's closing words, or comes in their place. */
export const afterClosing = (type: string): Step => (leavesWithNext.includes(type) ? 'next' : 'leave')
