import './lesson.css'
import { observer } from 'mobx-react-lite'
import { assetUrl } from '@/core/resources/ResourceCache'
import { useNeed } from '@/core/screens/Arriving'
import { screen } from '@/core/screens/screen'
import { decodePicture, preloadForLater } from '@/layout'
import { StageView } from '@/media/animation/stage'
import { DesignCanvas } from '@/ui/DesignCanvas'
import { patience } from '@/ui/microphone/Listening'
import { MicrophoneTurn } from '@/ui/microphone/MicrophoneTurn'
import { PickedWordsLayer } from '@/words'
import { CheckedPaperLayer } from '../dictation/CheckedPaperLayer'
import { WordDictationView } from '../dictation/WordDictationView'
import { ResultLayer, TaskPostingPanel } from '../settlement'
import { TaskIntroOverlay } from '../story/TaskIntroOverlay'
import { AssessPanel } from './AssessPanel'
import { LessonDialogs } from './LessonDialogs'
import { LessonPlayerPage } from './LessonPlayerPage'
import type { Play } from './Play'
import { ReadAloudListPanel } from './readAloudList/ReadAloudListPanel'
import { SelectPanel } from './SelectPanel'
import { TappableBubbleText } from './TappableBubbleText'
import { TeachGameUiLayer } from './TeachGameUiLayer'

// Loaded ahead, so that a child without a network can still leave, see what it has won, and look at the list with the
// teacher.
void preloadForLater('lessonLeave', 'learningResult', 'taskPosting', 'taskRow')
// Loaded ahead, since stars and verdicts come in the moment in which the child has answered.
for (const name of ['star-won.png', 'star-missing.png', 'correct.webp', 'incorrect.webp'])
  void decodePicture(assetUrl(`assets/x/images/${name}`))

const LessonPlayerScreen = ({ state }: { state: LessonPlayerPage }) => {
  useNeed(state.isEmpty)
  return (
    <main className="lesson">
      <div className="layer">
        <StageView stage={state.stage} />
      </div>
      <div className="layer over-stage">
        <TaskPostingPanel play={state.play} />
      </div>
      <div className="layer over-stage">
        <TeachGameUiLayer state={state} />
      </div>
      <div className="layer over-stage">
        <DesignCanvas className="lesson-views">
          <Views play={state.play} />
          <TappableBubbleText words={state.words} stage={state.stage} />
        </DesignCanvas>
      </div>
      <CheckedPaperLayer state={state} />
      <TaskIntroOverlay overlays={state.play.overlays} />
      <ResultLayer play={state.play} />
      <PickedWordsLayer words={state.words} />
      <LessonDialogs state={state} />
    </main>
  )
}

const Views = observer(({ play }: { play: Play }) => (
  <>
    {play.assessView && <AssessPanel view={play.assessView} />}
    {play.readAloudList && <ReadAloudListPanel list={play.readAloudList} />}
    {play.dictation && !play.dictation.checked && <WordDictationView dictation={play.dictation} />}
    {play.selectView && <SelectPanel view={play.selectView} />}
    <Microphone play={play} />
    <DubbedLine play={play} />
  </>
))

const Microphone = observer(({ play: { listening } }: { play: Play }) =>
  listening?.isOpen ? (
    <div className="listening">
      <MicrophoneTurn loudness={listening.loudness} spoken={listening.spoken} seconds={patience.maxRecordSeconds} />
    </div>
  ) : null,
)

/** A line that the child dubs hangs on the stage, which Moq's light can't find: this empty box has the same place. */
const DubbedLine = observer(({ play: { listening, dubbing, stage } }: { play: Play }) => {
  const bubble = listening && dubbing ? stage.bubbles.bubbles.at(-1) : undefined
  if (!bubble) return null
  const { x, y, width, height } = bubble.layout
  return <i className="dubbed-line" style={{ left: x, top: y, width, height }} />
})

export default screen(LessonPlayerPage, LessonPlayerScreen)
