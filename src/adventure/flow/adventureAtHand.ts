import { lessonAtHand } from '@/core/resources/lessonAtHand'
import type { LessonDetail, StudentLessonProgress } from '@/core/resources/lessonDetail'
import type { UnitLesson } from '@/core/study/unitLessons'
import { childState } from '@/core/user/childState'

/** The adventure that the child has opened: whoever leads to its parts sets it first. */
class AdventureAtHand {
  lesson?: UnitLesson = undefined
  /** The gems and the experience that the parts have brought since the child came to them. */
  giftStonehls = 0
  addMagicCount = 0

  /** The lesson with its stages and their pages; it also tells where its files lie. */
  get detail(): LessonDetail | undefined {
    return lessonAtHand.detail
  }

  set detail(detail: LessonDetail | undefined) {
    lessonAtHand.detail = detail
  }

  /** How far the child is in it. */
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

/** What the pages of an adventure give back to whoever opened them. */
export interface StagePageResult {
  model: UnitLesson
  giftStonehls: number
  addMagicCount: number
  /** Missing where no part was reported. */
  stuLesson?: StudentLessonProgress | undefined
}
