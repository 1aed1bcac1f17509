import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { useSpeakingMoq } from '@/ui/guides/useSpeakingMoq'
import { LevelTestIntro } from './LevelTestIntro'

interface StateProps {
  state: LevelTestIntro
}

function LevelTestIntroScreen({ state }: StateProps) {
  const { step } = state
  const leave = useWayBack()
  return (
    <LayoutScreen
      layout="lessonDescription"
      fit="fitHeight"
      nodes={{ moq: () => <Moq state={state} /> }}
      shown={{ btn_back: leave !== undefined, start: step > 0, start_waits: step === 0 }}
      taps={{
        btn_back: leave,
        frame_1171276810: state.askToSkip,
        start: state.test,
        start_waits: state.test,
      }}
    />
  )
}

/** On a child's first visit Moq says what comes; the way on glows once he has. */
function Moq({ state }: StateProps) {
  const moq = useSpeakingMoq(state.step ? undefined : 'music/guide/02-C.mp3', state.explained)
  return <SkeletonCharacterView player={moq} />
}

export default screen(LevelTestIntro, LevelTestIntroScreen)
