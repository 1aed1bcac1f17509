import { useContext } from 'react'
import { legacyNavigateWithParams } from '@/core/routes/legacyRouter'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { LayoutScreen, usePartSize } from '@/layout'
import { guideVoice } from '@/media/sound/guideVoice'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { fetchStudyReportList, type StudyReportListItem } from './reportApi'

/** The page with the letters of all adventures, the newest last. */
class ReportListPage extends ScreenState {
  entries: StudyReportListItem[] = []

  override async load(): Promise<void> {
    this.entries = await this.need(fetchStudyReportList())
  }

  override start(): void {
    if (!this.entries.length) void guideVoice.say('music/jim0011.mp3')
  }
}

export default screen(ReportListPage, ({ state: { entries } }) => {
  const stack = useContext(PageStackContext)
  const part = usePartSize('standingLetter')
  const open = (lessonId: number) =>
    stack && legacyNavigateWithParams(stack, '/studyReportPage', { lessonId: `${lessonId}` })
  return (
    <LayoutScreen
      layout="reportList"
      fit="fitHeight"
      taps={{ btn_back: useWayBack() }}
      nodes={{
        letters: ({ width }) => (
          <DrawnList
            part="standingLetter"
            items={entries}
            gap={0}
            onShelves
            columns={Math.min(entries.length + 1, columnsIn(width, part, 0))}
            shownFirst={entries.length - 1}
            empty="学完一课，就会收到一封信"
            row={({ lessonId, unitId, unitLessonId }, index) => (
              <LayoutScreen
                layout="standingLetter"
                texts={{ unit: `U${unitId}`, lesson: `Lesson${unitLessonId}` }}
                pictures={{ img_boy: addressOnHost(`lesson-${lessonId}.webp`) }}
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
