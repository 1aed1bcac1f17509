import { array, fallback, type InferOutput, looseObject, nullish, number, object, optional, string } from 'valibot'
import { formApi } from '@/core/net/api'
import { courseItem } from '@/core/study/studyApi'

const mapItem = looseObject({
  ...courseItem.entries,
  levelId: number(),
  /** "START", "PREVIEW_DONE", "COURSE_DONE", "REVIEW_DONE", "DONE" or "LOCKED". */
  courseStatus: nullish(string(), 'LOCKED'),
  /** The stars that it has brought; none before the first. */
  star: nullish(number()),
})
export type MapItem = InferOutput<typeof mapItem>

const courseList = object({ latestCourseId: nullish(number()), courseList: array(mapItem) })
export type MapList = InferOutput<typeof courseList>

/** The courses of a level, or those around a course; without either, those around the one opened last. */
export const fetchUserCourseList = (asked: { levelId?: number; courseId?: number }) =>
  formApi.get('/v1/userCourse/courseList', asked, { result: courseList })

const texts = fallback(array(string()), [])
const text = fallback(optional(string()), undefined)

const weakPoints = object({ weakVocabularies: texts, weakSentences: texts })

/** What the child still gets wrong of a course. Nobody waits for it. */
export const fetchWeakPoints = ({ courseId, pageNo }: MapItem) =>
  formApi.get(
    '/v1/question/weakPoints',
    { courseId, pageNo },
    { result: weakPoints, loading: false, onError: () => true },
  )

/** What a course is about. Each part may be missing. */
export const courseAbout = fallback(
  looseObject({
    title_en: nullish(string()),
    scene: nullish(string()),
    skill: nullish(string()),
    total_words: nullish(number()),
    total_sentences: nullish(number()),
    words: fallback(object({ new_vocab: texts }), { new_vocab: [] }),
    sentence: texts,
    grammar: fallback(object({ grammar_point: text }), {}),
    /** What the child will do with it. */
    pbl: text,
    /** The words that have a picture, and its name in the same place. */
    vocab_dialog: fallback(object({ new_vocab: texts, images: texts }), { new_vocab: [], images: [] }),
  }),
  {
    words: { new_vocab: [] },
    sentence: [],
    grammar: {},
    vocab_dialog: { new_vocab: [], images: [] },
  },
)
export type CourseAbout = InferOutput<typeof courseAbout>
