import './callSamples.css'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { TapScaleButton } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { BesideJim, CallRoom, TeachVideoView } from '../call/CallRoom'
import { isAssessableContentType } from '../call/callRules'
import { LessonContentView } from '../stages/LessonContentView'
import { QuizProgressBar } from '../stages/QuizProgressBar'
import { CallSamples } from './CallSamples'

function CallSamplesScreen({ state }: { state: CallSamples }) {
  const { page, pages, index, call, answered } = state
  return (
    <CallRoom>
      <div className="sample-telephone">
        <TeachVideoView film={call.film?.player} />
      </div>
      <BesideJim>
        {page.part === 'quiz_time' && isAssessableContentType(page.type) && (
          <QuizProgressBar answers={answered} count={9} />
        )}
        <LessonContentView host={call.host} />
      </BesideJim>
      <div className="sample-ways">
        <TapScaleButton label="返回" onTap={() => popCurrentPage()}>
          <PathImage path="assets/x/images/figmas/btn_back.png" width={150} />
        </TapScaleButton>
        <TapScaleButton label="上一页" onTap={() => state.go(-1)}>
          ‹
        </TapScaleButton>
        <TapScaleButton label="下一页" onTap={() => state.go(1)}>
          ›
        </TapScaleButton>
        <small>
          {index + 1}/{pages.length} {page.type}
        </small>
      </div>
    </CallRoom>
  )
}

export default screen(CallSamples, CallSamplesScreen)
