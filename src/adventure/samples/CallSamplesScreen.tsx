/*
 * Lays out the sample call: the film in the telephone, the current page beside Jim, and the
 * buttons with the position and type below. It only reads the state of `CallSamples`, apart from
 * the buttons, which call `turn`. The content comes from the call's host, not from `page`, so it
 * may lag behind the caption while a part opens.
 */
import './callSamples.css'
import { screen } from '@/core/screens/screen'
import { BesideJim, CallRoom, TeachVideoView } from '../call/CallRoom'
import { isAssessableContentType } from '../call/callRules'
import { LessonContentView } from '../stages/LessonContentView'
import { QuizProgressBar } from '../stages/QuizProgressBar'
import { CallSamples } from './CallSamples'
import { ClassicNavBar } from './ClassicNavBar'

function CallSamplesScreen({ state }: { state: CallSamples }) {
  // `index` counts from 0, so the caption adds 1. The progress bar needs both the quiz part and a
  // type that can be assessed.
  const { page, pages, index, call, answered } = state
  return (
    <CallRoom>
      <div className="sample-telephone">
        <TeachVideoView film={call.film?.player} />
      </div>
      <BesideJim>
        {page.part === 'quiz_time' && isAssessableContentType(page.type) && (
          <QuizProgressBar answers={answered} questionCount={9} />
        )}
        <LessonContentView host={call.host} />
      </BesideJim>
      <div className="sample-ways">
        <ClassicNavBar onTurn={state.turn} />
        <small>
          {index + 1}/{pages.length} {page.type}
        </small>
      </div>
    </CallRoom>
  )
}

export default screen(CallSamples, CallSamplesScreen)
