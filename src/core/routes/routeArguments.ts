import {
  array,
  boolean,
  custom,
  fallback,
  looseObject,
  nullish,
  number,
  object,
  optional,
  picklist,
  pipe,
  record,
  string,
  transform,
  union,
  unknown,
} from 'valibot'
import { CourseProgressType, LearnType, memberNamed, TaskPostingType } from '../enumerations'
import { maybe, optionalNumber, optionalWhole, textOrEmpty, whole } from '../net/fields'
import { courseItem } from '../study/courseItem'
import type { LegacyLocation } from './legacyRoutes'

const isText = (value: unknown) => typeof value === 'string'

/** The older screen that opens first. Its own arguments travel as texts. */
export const classicScreenArguments = optional(
  object({
    /** Any text opens the older screens: they say themselves where they have no such location. */
    initRoute: optional(custom<LegacyLocation>(isText), '/'),
    params: optional(record(string(), union([string(), number()]))),
  }),
  {},
)

/** A level's map of courses, open at one of them. */
export const courseMapArguments = optional(
  object({
    /** True where the child only visits another level: then no arrow leads out of it. */
    canBack: optional(boolean(), false),
    level: optional(number()),
    courseId: optional(number()),
    courseCursor: optional(number()),
  }),
  {},
)

export const sevenDaysArguments = looseObject({
  course: courseItem,
  /** All of this is reported with the page. */
  lesson: looseObject({ courseNumber: textOrEmpty, stage_id: textOrEmpty }),
})

const texts = fallback(array(string()), [])
export const weakPointsArguments = looseObject({
  /** 1 for a lesson, anything else for a unit. */
  reviewType: optional(number()),
  weakVocabularies: texts,
  weakSentences: texts,
})

/** A textbook's unit; the home of textbooks finds the child's own where it isn't named. */
export const unitArguments = looseObject({ bookUnitId: maybe(number()) })

export const unitContentArguments = object({
  unitId: optional(number()),
  fullShortname: string(),
  type: picklist(CourseProgressType),
})

/** One of the child's own albums, or a pack of it. */
export const ownPacksArguments = optional(
  object({
    wordPackState: optional(picklist(['pack', 'music'])),
    params: optional(looseObject({ userWordAlbumId: optionalNumber, userAlbumId: optionalNumber })),
  }),
  {},
)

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
    /** The module's place on the way through its unit, from 0. */
    unitStep: optional(object({ moduleIndex: whole, totalModuleCount: whole })),
    /** The child's own record of the course. */
    stuCourseId: optionalWhole,
    /** The number of the course map's page, whose questions follow the course. */
    pageNo: nullish(whole, 0),
    /** A script that a server has put together, in place of a published one. */
    script: optional(record(string(), unknown()), {}),
    /** The lesson itself comes only after "taskPosting", and never in "taskReview". */
    taskMode: optional(picklist(TaskPostingType), 'nul'),
    /** Questions about earlier courses, which the teacher asks when she tells the task. */
    warmUp: optional(array(unknown()), []),
    /** True for the play of an adventure: its save point stays on the device, and whoever opened it gets the result. */
    isStory: optional(boolean(), false),
    /** True where readings are judged as kindly as parents want it for beginners. */
    isForBeginners: optional(boolean(), false),
    param: optional(looseObject({ startScene: maybe(number()) })),
  }),
  transform(args => ({
    ...args,
    learnType: memberNamed(LearnType, args.learnType),
    bookSyncType: memberNamed(CourseProgressType, args.bookSyncType) ?? 'nul',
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
      stuCourseId: optionalWhole,
      level: optional(string(), 'starters'),
    }),
    {},
  ),
  transform(({ coursesID, ...args }) => ({
    ...args,
    courseId: Number.parseInt(`${coursesID ?? ''}`, 10) || courseOfWhackAMole,
  })),
)
