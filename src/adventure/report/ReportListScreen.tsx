/*
 * Fetches the reports of the child's lessons, puts them in order of lesson id and shows them as a
 * shelf of standing letters. The page state loads and sorts the entries, and the screen function
 * draws them. A tap on a letter opens its report page with the lesson id. Both the starting
 * position and the "newest" mark rely on the last entry being the newest.
 */
import { useContext } from 'react'
import { courseCoverPath } from '@/core/resources/courseAssets'
import { legacyNavigateWithParams } from '@/core/routes/legacyRouter'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { guideVoice } from '@/media/sound/guideVoice'
import { ShelfList } from '@/ui/scroll/ShelfList'
import { fetchStudyReportList, type StudyReportListItem } from './reportApi'

/** The page with the letters of all adventures, the newest last. */
class ReportListPage extends ScreenState {
  /**
   * Ordered by ascending `lessonId` after `load`; empty before that, and when there are no
   * reports.
   */
  entries: StudyReportListItem[] = []

  override async load(): Promise<void> {
    const entries = await this.need(fetchStudyReportList())
    // The highest lesson id counts as the newest: ids 12, 3, 7 become 3, 7, 12, so the shelf opens
    // at index 2 and that letter gets the mark. `toSorted` makes a new array and leaves the
    // fetched one as it was.
    this.entries = entries.toSorted((one, other) => one.lessonId - other.lessonId)
  }

  override start(): void {
    // This reads the result of `load`, so it must run after it; before that, every list would look
    // empty.
    if (!this.entries.length) void guideVoice.say('music/jim0011.mp3')
  }
}

export default screen(ReportListPage, ({ state: { entries } }) => {
  const stack = useContext(PageStackContext)
  // Without a page stack in the context, a tap does nothing. The route takes its parameters as
  // text, hence the template string.
  const open = (lessonId: number) =>
    stack && legacyNavigateWithParams(stack, '/studyReportPage', { lessonId: `${lessonId}` })
  return (
    <LayoutScreen
      layout="reportList"
      fit="fitHeight"
      taps={{ btn_back: useWayBack() }}
      nodes={{
        letters: ({ width }) => (
          <ShelfList
            width={width}
            part="standingLetter"
            items={entries}
            shownFirst={entries.length - 1}
            empty="学完一课，就会收到一封信"
            row={({ lessonId, unitId, unitLessonId }, index) => (
              <LayoutScreen
                layout="standingLetter"
                texts={{ unit: `U${unitId}`, lesson: `Lesson${unitLessonId}` }}
                pictures={{ img_boy: addressOnHost(courseCoverPath('enlighten', `${unitId}.${unitLessonId}`)) }}
                shown={{ newest: index === entries.length - 1 }}
                taps={{ standingLetter: () => open(lessonId) }}
              />
            )}
          />
        ),
      }}
    />
  )
})
