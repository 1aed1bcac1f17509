import type { InferInput, InferOutput } from 'valibot'
import type { CourseProgressType, LearnType } from '@/core/enumerations'
import type { teachPageArguments } from '@/core/routes/routeArguments'
import type { LessonToPrepare } from '@/core/script/prepareLessonScript'

type LessonArguments = InferOutput<typeof teachPageArguments>

/** A module's place on the way through a textbook unit, from 0. */
export type UnitStep = NonNullable<LessonArguments['unitStep']>

/** What is played on the lesson page. When it is over, questions about it can take its place there. */
export interface Lesson
  extends Pick<LessonArguments, 'stuCourseId' | 'script' | 'warmUp' | 'isStory' | 'isForBeginners'> {
  kind: LearnType
  courseId: number
  /** The page of the questions that follow the course. */
  pageNo: number
  /** The level and the name of the published script; empty where `script` holds the whole lesson. */
  level: string
  name: string
  title: string
  /** Where the lesson is a module of a textbook unit: that unit, the module and its place in the unit. */
  unit?: { unitId: number; module: CourseProgressType; step?: UnitStep }
}

/** The lesson that the page's arguments describe. */
export function lessonFrom(args: LessonArguments): Lesson {
  const { learnType: kind = 'dialogue', courseID: courseId, courseLevel: level, courseFileID: name, pageNo } = args
  const { jctbUnitId: unitId, bookSyncType: module, unitStep: step } = args
  const { stuCourseId, script, warmUp, isStory, isForBeginners } = args
  return {
    kind,
    courseId,
    stuCourseId,
    pageNo: pageNo ?? 0,
    level,
    name,
    title: '',
    script,
    warmUp,
    isStory,
    isForBeginners,
    unit: unitId ? { unitId, module, step } : undefined,
  }
}

/** The files that the lesson begins with. Where only the teacher's report is wanted, these are the report's. */
export function filesFor(args: InferInput<typeof teachPageArguments>): LessonToPrepare {
  const { courseLevel: level, courseFileID: name, script, warmUp, isStory, taskMode } = args
  const begins = isStory || taskMode === 'taskPosting' ? 'task' : 'play'
  return { level, name, script, warmUp, isStory, begins: taskMode === 'taskReview' ? undefined : begins }
}
