/*
 * Draws the letter of one lesson and, while it is being sent, the poster beside it. The page state
 * holds the step of the letter; the letter plays it and reports back through `onStage`, which
 * moves the state on. A tap on share leads to `isSending`, which mounts the poster; once drawn,
 * the poster hands its element to `shareReport`, and the end of sharing takes it away again.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { ReportLetter } from '../letter/ReportLetter'
import { ReportPoster } from './ReportPoster'
import { StudyReportPage } from './StudyReportPage'

export default screen(StudyReportPage, ({ state }) => {
  const { report, stage, lessonId, isSending, slogan } = state
  return (
    <>
      <LayoutScreen
        layout="studyReport"
        fit="fitHeight"
        taps={{ btn_back: useWayBack(), share: state.onShareTap, more: state.openMoreReports }}
        nodes={{
          letter: () => (
            <ReportLetter
              name={UserAccount.instance.student.name || '宝贝'}
              report={report}
              stage={stage}
              lessonId={lessonId}
              onStage={state.onLetterStage}
            />
          ),
        }}
      />
      {isSending && <ReportPoster report={report} slogan={slogan} onReady={poster => void state.shareReport(poster)} />}
    </>
  )
})
