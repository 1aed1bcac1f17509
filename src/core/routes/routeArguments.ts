import { integer, nullish, number, object, optional, pipe, record, string, transform, union, unknown } from 'valibot'
import { CourseProgressType, LearnType, memberNamed } from '../enumerations'

const whole = pipe(number(), integer())

/** `learnType` is missing where the caller named no kind of study: the lesson player says so and can be left. */
export const teachPageArguments = pipe(
  object({
    courseFileID: optional(string(), ''),
    courseLevel: optional(string(), ''),
    courseID: optional(whole, 0),
    levelID: optional(whole, 0),
    learnType: optional(string(), ''),
    bookSyncType: optional(string()),
    jctbUnitId: optional(whole, 0),
    param: optional(record(string(), unknown())),
  }),
  transform(given => ({
    ...given,
    learnType: memberNamed(LearnType, given.learnType),
    bookSyncType: memberNamed(CourseProgressType, given.bookSyncType) ?? 'nul',
  })),
)

export function missingLearnType(args: unknown): string | undefined {
  const kind = typeof args === 'object' && args && 'learnType' in args ? args.learnType : undefined
  return kind ? undefined : '学习类型为空！'
}

const courseOfWhackAMole = 10010

export const whackAMoleArguments = pipe(
  optional(
    object({
      coursesID: nullish(union([string(), whole])),
      stuCourseId: nullish(whole),
      level: optional(string(), 'starters'),
    }),
    {},
  ),
  transform(({ coursesID, ...given }) => ({
    ...given,
    courseId: Number.parseInt(`${coursesID ?? ''}`, 10) || courseOfWhackAMole,
  })),
)
