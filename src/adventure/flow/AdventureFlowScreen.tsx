/*
 * Draws what the state of `AdventureFlow` says and hands the child's taps back to its methods; the
 * course of the lesson is decided there. Jim's room holds the telephone and the content of the
 * page, and the retry button, the way back and the open question follow it. Both questions hang on
 * `asks`, so they can't be open together.
 */
import './adventure.css'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { LayoutScreen, preloadForLater, TapScaleButton } from '@/layout'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { PathImage } from '@/ui/pictures/PathImage'
import { ConfirmDialog } from '@/ui/popups/ConfirmDialog'
import { BesideJim, CallRoom } from '../call/CallRoom'
import { LessonContentView } from '../stages/LessonContentView'
import { QuizProgressBar } from '../stages/QuizProgressBar'
import { AdventureFlow } from './AdventureFlow'
import { MovingTelephone } from './MovingTelephone'

void preloadForLater('lessonLeave', 'adventureContinue')

/**
 * In the leaving dialog the buttons are the other way round than usual: cancelling leaves the
 * lesson with `finish`, and confirming goes on with `stay`.
 */
const AdventureFlowScreen = ({ state }: { state: AdventureFlow }) => (
  <main className="adventure">
    <div className="layer">
      <CallRoom>
        <MovingTelephone state={state} />
        <div className="dim" data-on={state.page?.type === 'report'} />
        <BesideJim>
          {state.showsTrack && <Track state={state} />}
          <LessonContentView host={state.call.host} />
        </BesideJim>
      </CallRoom>
    </div>
    {state.record.again && (
      <TapScaleButton label="重试" quiet className="layer again" onTap={state.record.onRetryTap}>
        <DesignCanvas>
          <PathImage path="assets/kiv/images/ic_play.png" width={240} />
        </DesignCanvas>
      </TapScaleButton>
    )}
    {state.backVisible && (
      <div className="layer way-back">
        <DesignCanvas>
          <TapScaleButton label="返回" onTap={state.requestQuit}>
            <PathImage path="assets/x/images/figmas/btn_back.png" width={150} />
          </TapScaleButton>
        </DesignCanvas>
      </div>
    )}
    {state.asks === 'leave' && (
      <ConfirmDialog
        title="退出当前课程"
        message="确定退出吗？"
        picture="leaving"
        cancelText="确定退出"
        confirmText="继续学习"
        onCancel={state.finish}
        onConfirm={state.stay}
      />
    )}
    {state.asks === 'goOn' && <GoOnWithQuiz state={state} />}
  </main>
)

/**
 * Observes the state by itself, as it is also drawn from within a layout. Before the quiz goes on
 * there is no page, so `marks` holds all saved answers; later it leaves out the one for the
 * current page.
 */
const Track = observer(({ state }: { state: AdventureFlow }) => (
  <QuizProgressBar answers={state.marks} questionCount={state.questions.length} />
))

const GoOnWithQuiz = ({ state }: { state: AdventureFlow }) => {
  // Kept for as long as the state is the same, so that a new render doesn't hand the layout a new
  // function.
  const nodes = useMemo(() => ({ quiz_track: () => <Track state={state} /> }), [state])
  return (
    <LayoutScreen
      layout="adventureContinue"
      fit="fitHeight"
      nodes={nodes}
      taps={{ left_btn: state.beginQuiz, right_btn: state.resumeSavedQuiz }}
    />
  )
}

export default screen(AdventureFlow, AdventureFlowScreen)
