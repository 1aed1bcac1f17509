import type { StageConfig } from '@/core/resources/lessonDetail'

/**
 * The clip of Jim's film that plays: it opens the page, waits for the child, answers (right or wrong), or closes the
 * page.
 */
export type PagePhase = 'START' | 'DEFAULT' | 'TRUE' | 'FALSE' | 'END'

/** The step after a clip: the next page, Jim's closing words, the child's turn, or the page's content leaves. */
export type Step = 'next' | 'close' | 'turn' | 'leave'

const shownOnly = ['pic', 'gif', 'title', 'card', 'result', 'gift']
const readings = ['assess', 'assess_txt']
const choices = ['img', 'select', 'click_pic', 'true_false']
const questions = [...readings, ...choices]
const actsByItself = ['video', 'test_result', 'lesson_end', 'report']
const findings = ['click', 'scratch']
const leavesWithNext = ['pic', 'gif', 'card', 'result', 'lesson_end', 'gift', 'test_result', 'click_pic', 'true_false']

export const isAssessableContentType = (type: string): boolean => questions.includes(type)
export const isReading = (type: string): boolean => readings.includes(type)
export const isChoice = (type: string): boolean => choices.includes(type)
export const isFinding = (type: string): boolean => findings.includes(type)

/** The clip that opens a page. */
export function openingClip({ type, startVideo, trueVideo, defaultVideo }: StageConfig, star: 0 | 0.5 | 1): string {
  const praise = type === 'result' ? praiseFor(star, trueVideo.split(';')) : undefined
  return praise || startVideo || defaultVideo
}

/** On the result of a quiz there are three clips, one for each star that it can bring. */
function praiseFor(star: 0 | 0.5 | 1, [forWhole, forHalf, forNone]: string[]): string | undefined {
  if (!forNone) return undefined
  if (star === 1) return forWhole
  return star === 0.5 ? forHalf : forNone
}

/** The step after a clip has ended. In a quiz, a question can't be tried twice. */
export function afterClip(type: string, phase: PagePhase, isLastTry: boolean): Step {
  if (phase === 'END') return shownOnly.includes(type) && type !== 'title' ? 'next' : afterEndVideo(type)
  if (phase === 'DEFAULT') return 'turn'
  if (shownOnly.includes(type)) return 'close'
  if (questions.includes(type)) return phase === 'TRUE' || (phase === 'FALSE' && isLastTry) ? 'close' : 'turn'
  return [...actsByItself, ...findings].includes(type) ? 'turn' : 'next'
}

/** The step after Jim's closing words, or in their place. */
export const afterEndVideo = (type: string): Step => (leavesWithNext.includes(type) ? 'next' : 'leave')
