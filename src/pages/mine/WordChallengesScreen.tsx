/*
 * Gathers lessons from two course lists and lays them on numbered places. The first list has to
 * come first, as its level decides which second list is asked for. Titles, covers, visibility and
 * taps are all built from the same places, and each place opens the same web game.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import type { CourseItem } from '@/core/study/courseItem'
import { levelKey, serverLevel } from '@/core/study/levels'
import { coverOf, fetchCourseList } from '@/core/study/studyApi'
import { byName, LayoutScreen } from '@/layout'
import { openWebGame } from '../hostedGames'

const landings = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const

/** The page with ten lessons whose words the child can practise again. */
class WordChallenges extends ScreenState {
  courses: CourseItem[] = []

  override async load(): Promise<void> {
    const here = await this.need(fetchCourseList())
    const key = levelKey(here)
    // Takes the level below, or the one above where there is none below: key 3 asks for 2, and key
    // 1 also asks for 2.
    const before = await this.need(fetchCourseList(serverLevel(key > 1 ? key - 1 : key + 1)))
    const courses = [...here.courseList, ...before.courseList].filter(
      ({ type }) => type === 'enlighten' || type === 'course',
    )
    // Cut after filtering, so other types take no place: 7 and 6 lessons leave the 7 and the first
    // 3.
    this.courses = courses.slice(0, landings.length)
  }
}

export default screen(WordChallenges, ({ state: { courses } }) => (
  <LayoutScreen
    layout="wordChallenges"
    fit="fitHeight"
    texts={byName(landings, at => [`title_${at}`, courses[at]?.title])}
    pictures={byName(landings, at => {
      const course = courses[at]
      return [`img_lesson_cover_${at}`, course && addressOnHost(coverOf(course))]
    })}
    shown={byName(landings, at => [`challenge_${at}`, at < courses.length])}
    taps={{ btn_back: useWayBack(), ...byName(landings, at => [`challenge_${at}`, openWebGame]) }}
  />
))
