import { array, fallback, type InferOutput, looseObject, nullable, object, parse } from 'valibot'
import { inBackground } from '@/core/net/ApiClient'
import { maybe } from '@/core/net/fields'
import { cardPath } from '@/core/resources/courseAssets'
import { text } from '@/core/script/fields'
import { type CourseItem, isAdventure } from '@/core/study/courseItem'
import { fetchWeakPoints, isStudied } from '@/core/study/studyApi'
import { logFailure } from '@/platform/errors'
import { loadCourseConfig } from './loadCourseConfig'

/** How long the page of a course waits for the texts beside the steps. */
export const timeoutMs = 1000

const texts = fallback(array(text), [])

/** Finds a word or sentence of a finished course that the child still gets wrong. */
export async function findWeakPoint(item: CourseItem): Promise<string | undefined> {
  return isStudied(item) ? (await fetchWeakPoints(item, inBackground))?.[0] : undefined
}

const noPictures = { new_vocab: [], images: [] }

/** The description of a course. Each part may be missing. */
const courseAbout = fallback(
  looseObject({
    title_en: maybe(text),
    scene: maybe(text),
    skill: maybe(text),
    total_words: maybe(text),
    total_sentences: maybe(text),
    words: fallback(object({ new_vocab: texts, review_vocab: texts }), { new_vocab: [], review_vocab: [] }),
    sentence: texts,
    grammar: fallback(object({ grammar_point: maybe(text), example: texts }), { example: [] }),
    /** A task in which the child uses what it has learnt. */
    pbl: maybe(text),
    /** The words that have a picture, and in the same order the names of the pictures. */
    vocab_dialog: fallback(object({ new_vocab: texts, images: fallback(array(nullable(text)), []) }), noPictures),
  }),
  {
    words: { new_vocab: [], review_vocab: [] },
    sentence: [],
    grammar: { example: [] },
    vocab_dialog: noPictures,
  },
)
export type CourseAbout = InferOutput<typeof courseAbout>

/** Loads the description of a course. Nothing where that fails: the course can be played without it. */
export async function loadAbout(item: CourseItem): Promise<CourseAbout | undefined> {
  const config = await loadCourseConfig(item, isAdventure(item)).catch(logFailure)
  return config === undefined ? undefined : parse(courseAbout, config)
}

/** Its number alone where nobody has told its name. */
export function courseTitle({ courseNo, title }: CourseItem, about: CourseAbout | undefined): string {
  const name = about?.title_en ?? title
  return `L-${courseNo}${name && `:${name}`}`
}

/** The pictures of the new words, in their order: by the paths under which the lesson brings them onto the device. */
export function wordPictures(about: CourseAbout | undefined): string[] {
  const { new_vocab, images } = about?.vocab_dialog ?? noPictures
  const names = images.slice(0, new_vocab.length).filter(name => name !== null)
  return names.filter(Boolean).map(cardPath)
}

/** The texts beside the steps of a course, by the names of their nodes in the layouts. */
export const coursePageValues = (about: CourseAbout | undefined) => ({
  goal: about?.skill ?? '',
  '600': about?.total_words ?? '',
  '120': about?.total_sentences ?? '',
  hxzs: firstWordsPreview(about?.words.new_vocab ?? []),
})

/** The first three words, in one line. */
export function firstWordsPreview(words: readonly string[]): string {
  return words.slice(0, 3).join('、') + (words.length > 3 ? '...' : '')
}
