import { lessonAtHand } from '@/core/resources/lessonAtHand'
import type { LessonDetail, StudentLessonProgress } from '@/core/resources/lessonDetail'
import type { UnitLesson } from '@/core/study/unitLessons'
import { childState } from '@/core/user/childState'

/** The adventure that the child has opened. Pages set it before they open one of its parts. */
class AdventureAtHand {
  lesson?: UnitLesson
  /** The gems and the experience that the parts have brought since the child came to them. */
  giftStonehls = 0
  addMagicCount = 0

  /** The lesson with its parts and their pages, and the place of its files. */
  get detail(): LessonDetail | undefined {
    return lessonAtHand.detail
  }

  set detail(detail: LessonDetail | undefined) {
    lessonAtHand.detail = detail
  }

  /** The child's progress in the adventure. */
  get progress(): StudentLessonProgress | undefined {
    return this.detail?.stuLesson ?? undefined
  }

  set progress(progress: StudentLessonProgress | undefined) {
    const { detail } = this
    if (!detail) return
    const lessonStages = detail.lessonStages.map(stage => ({
      ...stage,
      stuLessonStage: progress?.stuLessonStages.find(({ stageId }) => stageId === stage.id),
    }))
    this.detail = { ...detail, lessonStages, stage: progress?.stage ?? 0, stuLesson: progress }
  }
}
export const adventureAtHand = childState(AdventureAtHand)

/** The result with which the pages of an adventure close. */
export interface StagePageResult {
  model: UnitLesson
  giftStonehls: number
  addMagicCount: number
  /** The child's progress; undefined where no part was reported. */
  stuLesson?: StudentLessonProgress | undefined
}
