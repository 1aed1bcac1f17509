import { inBackground } from '@/core/net/ApiClient'
import { pushRouteByName } from '@/core/routes/mainRouter'
import type { CourseItem } from '@/core/study/courseItem'
import { isBasicLevel, levelCount, serverLevel } from '@/core/study/levels'
import { fetchCourseList, isStudied } from '@/core/study/studyApi'
import { studyState } from '@/core/study/studyState'
import { childSettings } from '@/core/user/childSettings'
import { enterWordsArea, fetchWordPackHome } from '@/core/user/enterArea'
import { LayoutScreen } from '@/layout'
import { SoundEffectPlayer } from '@/media/sound/SoundEffectPlayer'
import { askOverPage } from '@/ui/popups/popups'
import { cardKind, isLocked } from '../course/cardRules'
import { findWeakPoint } from '../course/courseAbout'
import { startCorrection } from '../course/startReviewOrTest'
import { openFmPage } from '../services/openFmPage'

/** What a child can do that has no current course: the button's label, and the page that it opens. */
export interface Onward {
  label: string
  open(): Promise<unknown>
}

/** The way on for a child whose courses of today are done: picture books. */
export const playsToday: Onward = { label: '读绘本', open: () => openFmPage('library') }

/**
 * The way on for a child that has finished a level: courses that it has never played; then what it still gets wrong, then
 * words.
 */
export async function wayOnward(ownLevel: number, courses: readonly CourseItem[]): Promise<Onward> {
  const leftOut = await nextLeftOut(ownLevel)
  if (leftOut) return leftOut
  const weak = await Promise.all(courses.map(findWeakPoint))
  const course = courses.find((_, at) => weak[at])
  if (course) return { label: '练一练', open: () => startCorrection(course) }
  const words = await fetchWordPackHome(undefined, inBackground)
  return { label: words?.result?.reviewableCount ? '复习单词' : '学新单词', open: enterWordsArea }
}

/**
 * The next course that the child has left out. After the last level come those at which it has never been: a child may
 * have begun at a higher one.
 */
async function nextLeftOut(ownLevel: number): Promise<Onward | undefined> {
  for (let step = 0; step < levelCount; step++) {
    const level = ((ownLevel + step) % levelCount) + 1
    const courses = (await fetchCourseList(serverLevel(level), inBackground))?.result?.courseList
    const next = courses?.find(item => cardKind(item, level) === 'course' && !isStudied(item) && !isLocked(item))
    const label = isBasicLevel(level) ? '去冒险' : '去学习'
    if (next) return { label, open: () => pushRouteByName('/course_stage', next) }
  }
  return undefined
}

/** Celebrates the end of all levels, once for each child. True where the child wants to go on at once. */
export async function celebrateRoadsEnd(): Promise<boolean> {
  if (childSettings.getFlag('all_courses_done')) return false
  childSettings.set('all_courses_done', true)
  void SoundEffectPlayer.instance.playEffect('music/ture.mp3')
  const { cardCount, sentenceCount } = studyState.counts
  const goesOn = await askOverPage<true>(
    answer => (
      <LayoutScreen
        layout="roadsEnd"
        fit="fitHeight"
        texts={{ words: cardCount ?? undefined, sentences: sentenceCount ?? undefined }}
        taps={{ go_on: () => answer(true) }}
      />
    ),
    { backCloses: true },
  )
  return goesOn ?? false
}
