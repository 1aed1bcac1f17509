import { parse, safeParse } from 'valibot'
import { type Answer, outbox } from '@/core/net/Outbox'
import { rememberLesson } from '@/core/resources/lessonApi'
import {
  type LessonDetail,
  type LessonStageRecord,
  type StudentLessonProgress,
  studentLessonProgress,
} from '@/core/resources/lessonDetail'
import { childSettings } from '@/core/user/childSettings'
import { UserAccount } from '@/core/user/UserAccount'
import { speechStats } from '@/media/speech'
import { starOf } from '@/ui/results/starPicture'
import { letterNews } from '../report/letterNews'
import type { AnsweredQuestion } from '../stages/LessonSoFar'
import { builtInTrialLesson, isTrialLesson, trialLessonId } from '../trial/builtInTrialLesson'
import { triedParts } from '../trial/triedParts'
import { adventureAtHand } from './adventureAtHand'

interface FinishedPart {
  /** The part of the adventure at hand that was finished. */
  stage: LessonStageRecord
  /** The share of right answers, from 0 to 1. */
  score: number
  quizRecords?: readonly AnsweredQuestion[]
  right?: number
  wrong?: number
}

/** Whether the server has confirmed the part, will be told later, or has refused it for now. */
type Arrival = 'confirmed' | 'kept' | 'refused'

/**
 * Notes that a part of the adventure at hand was played to its end. Its star is shown from now on; the server's results
 * and rewards are in `adventureAtHand.progress` once they are there. Gives the function that reports the part: it can
 * be called again after a refusal, and the app repeats the report by itself for some days.
 */
export function finishAdventurePart(part: FinishedPart): () => Promise<Arrival> {
  const { detail, progress: before } = adventureAtHand
  const lessonId = detail?.lessonId
  if (!detail || !lessonId) return async () => 'refused'
  if (isTrialLesson(lessonId)) {
    triedParts.note(part.stage)
    adventureAtHand.progress = trialProgress
    return async () => 'confirmed'
  }
  // A child that plays a part again keeps its better star.
  const score = Math.max(part.score, resultOf(before, part.stage)?.score ?? 0)
  const body = bodyOf(lessonId, { ...part, score })
  let answer: Answer = {}
  const hear = (given: Answer) => {
    answer = given
    const progress = safeParse(studentLessonProgress, given.result)
    if (!progress.success) return
    takeProgress(lessonId, progress.output)
    adventureAtHand.giftStonehls += progress.output.addHls
    adventureAtHand.addMagicCount += progress.output.addMagicCount
  }
  const kept = outbox.keep({ path: '/v1/stuLesson2/completeAndQuiz', body, insists: true }, hear)
  takeProgress(lessonId, withPart(before, { ...part, score: starOf(score) }, detail))
  return async () => {
    if (answer.refusal === undefined) await (await kept)()
    else await outbox.sendAgain()
    if (answer.refusal !== undefined) return 'refused'
    return 'result' in answer ? 'confirmed' : 'kept'
  }
}

const trialProgress = { ...parse(studentLessonProgress, builtInTrialLesson.stuLesson), lessonId: trialLessonId }

const bodyOf = (lessonId: number, { stage, score, quizRecords = [], right = 0, wrong = 0 }: FinishedPart) => ({
  lessonId,
  lessongStageId: stage.id,
  score,
  quiz: quizRecords,
  trueCount: right,
  falseCount: wrong,
  assessScore: UserAccount.instance.student.assessScore,
  // The speech report is only sent for a part in which the child has read aloud.
  assessReport: score > 0 && speechStats.report.asrCount > 0 ? speechStats.report : undefined,
})

const resultOf = (progress: StudentLessonProgress | undefined, { id }: LessonStageRecord) =>
  progress?.stuLessonStages.find(({ stageId }) => stageId === id)

function withPart(
  before: StudentLessonProgress | undefined,
  { stage, score }: FinishedPart,
  { lessonId, lessonStages }: LessonDetail,
): StudentLessonProgress {
  const others = before?.stuLessonStages.filter(({ stageId }) => stageId !== stage.id) ?? []
  const reached = lessonStages.findIndex(({ id }) => id === stage.id) + 1
  return {
    ...before,
    lessonId,
    addHls: 0,
    addMagicCount: 0,
    stage: Math.max(before?.stage ?? 0, reached),
    stuLessonStages: [...others, { stageId: stage.id, score }],
  }
}

/**
 * Stores the progress that the server has confirmed, also for use without a network. The child may have opened another
 * adventure by now.
 */
function takeProgress(lessonId: number, progress: StudentLessonProgress): void {
  if (adventureAtHand.detail?.lessonId !== lessonId) return
  adventureAtHand.progress = progress
  const { detail } = adventureAtHand
  rememberLesson(detail, lessonId)
  if (!progress.stage || progress.stage !== detail.sumStage) return
  letterNews.note(lessonId)
  const furthest = childSettings.getNumber('max_lesson') ?? 0
  childSettings.set('max_lesson', Math.max(furthest, lessonId))
}
