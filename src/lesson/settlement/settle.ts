import { number, object } from 'valibot'
import { maybe } from '@/core/net/fields'
import { formOutbox, type NewDeed } from '@/core/net/Outbox'
import { notices } from '@/core/notices'
import { speechStats } from '@/media/speech'
import { learningResult } from '@/ui/results/learningResult'
import { Settlement } from '@/ui/results/Settlement'
import type { Play } from '../player/Play'
import { isLastRound } from './rounds'
import type { SavePointKeeper } from './SavePointKeeper'
import { waitAtMost } from './waitAtMost'

const settled = object({
  ...learningResult.entries,
  maxRightPercent: maybe(number()),
  rightPercent: maybe(number()),
  reviewCourseId: maybe(number()),
  reviewPageNo: maybe(number()),
})
/** The request that tells the server what went wrong. */
export const answersPath = '/v1/question/answer'
export type LessonSettlement = Settlement<typeof settled>

/**
 * Tells the server how a lesson went. From the first moment it is kept on the device, so that nothing is lost where the
 * server can't be reached: then the child goes on, and its figures come when they can.
 */
export async function settle(play: Play, savePoint: SavePointKeeper): Promise<LessonSettlement> {
  const { answers, courseId } = play.counters
  const { lesson, items, counters } = play
  const body = { pageNo: lesson.pageNo, answerTOList: answers, courserId: courseId }
  const isOver = isLastRound(lesson.kind, items, counters.roundIndex)
  const settlement = new Settlement(settled)
  const [answer, stored] = await Promise.all([
    settlement.keep({ ...settlementOf(play), ends: isOver ? savePoint.notedAt : undefined }, play.signal),
    formOutbox.keep({ path: answersPath, body, json: true, insists: true }),
  ])
  // A long review goes on with its next round another day.
  if (isOver) await savePoint.forget()
  else savePoint.saveProgress()
  void stored().then(({ refusal }) => {
    if (refusal !== undefined) notices.toast('错题表存储失败！')
  })
  // No answer in time is no error: the request is kept on the device, and the child's stars come later.
  if ((await waitAtMost(answer()))?.refusal !== undefined) notices.toast('结算数据错误！')
  return settlement
}

function settlementOf({ lesson, items, counters, capturedImagePath }: Play): NewDeed {
  const { validWords: totalWordsCount, skillCounters, roundIndex } = counters
  const { courseId, stuCourseId, unit } = lesson
  const isFinalRound = isLastRound(lesson.kind, items, roundIndex)
  const about = { courseId, totalWordsCount }
  switch (lesson.kind) {
    case 'test':
      return deed('settleQuiz', { stuCourseId, ...about, isFinalRound, ...skillCounters })
    case 'review':
      return deed('settleReview', { stuCourseId, ...about, isFinalRound })
    case 'correction':
      return deed('settleCorrection', { ...about, ...skillCounters })
    case 'textbook':
      return {
        path: '/v1/stuBookInfo/settle',
        body: {
          totalWordsCount,
          jctbUnitId: unit?.unitId,
          module: unit?.module,
          ...unit?.step,
          isCompleteModule: true,
          ...skillCounters,
        },
        file: capturedImagePath ? { field: 'imageFile', path: capturedImagePath } : undefined,
      }
    default:
      return {
        ...deed('settleCourseV2', { stuCourseId, ...about, report: speechStats.report, ...skillCounters }),
        json: true,
      }
  }
}

const deed = (name: string, body: Record<string, unknown>) => ({ path: `/v1/userCourse/${name}`, body })
