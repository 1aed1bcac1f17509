import { lessonAtHand } from '@/core/resources/lessonAtHand'
import { mayBePlayed, prepareLessonScript } from '@/core/script/prepareLessonScript'
import { openLesson } from '../openLesson'

/** The level of all adventures: they are for beginners. */
const level = 'enlighten'

/**
 * The play in the middle of the adventure at hand. It settles nothing: that is for whoever leads through the adventure.
 * Gives the share of right answers, from 0 to 1; nothing where the child has left. One that can't be played here counts as
 * seen, so that the parts after it can be reached.
 */
export async function playStory(): Promise<number | undefined> {
  const { detail } = lessonAtHand
  const courseID = detail?.lessonId
  if (!detail || !courseID) return undefined
  const published = playOf(detail.manifestUrl)
  const name = published ?? `${courseID}`
  const reached = await openLesson(
    async () => ({
      lesson: {
        learnType: 'dialogue',
        courseID,
        courseFileID: name,
        courseLevel: level,
        isStory: true,
        isForBeginners: true,
      },
    }),
    !published,
  )
  if (typeof reached === 'number') return reached
  return (await mayBePlayed({ level, name })) ? undefined : 1
}

/** Loads the story while the child still talks with Jim, so that it begins as soon as he leads into it. */
export async function preloadStory(): Promise<void> {
  const { detail } = lessonAtHand
  const name = playOf(detail?.manifestUrl) ?? detail?.lessonId
  if (name) await prepareLessonScript({ level, name: `${name}`, isStory: true, ahead: true })
}

/**
 * The name of the play: "2.1" for "courses/publish/enlighten/2.1.jzst". One without an address comes with the app, and
 * is named after its lesson.
 */
const playOf = (manifest?: string | null) => /\/([\d.]+)\.jzst$/.exec(manifest ?? '')?.[1]
