import { useContext, useMemo } from 'react'
import { mainRouter } from '@/core/routes/mainRouter'
import { PageContext } from '@/core/routes/PageContext'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { IslandChoice } from './IslandChoice'
import { explanationAt, shownAt } from './islandGuide'
import { TutorialWidget } from './TutorialWidget'

const IslandChoiceScreen = ({ state }: { state: IslandChoice }) => {
  const taps = useMemo(
    () => ({
      kyjjd: state.openCourses,
      jctpd: state.onTextbookIslandTapped,
      dcxxd: state.openWords,
      kyqmd: state.onClassicIslandTapped,
      'Frame 11712783936': state.showIntroduction,
      frame_11712785145: state.explainNext,
    }),
    [state],
  )
  // Moq only speaks while this page is in front: another one may have opened over it.
  const isOnTop = useContext(PageContext) === mainRouter().stack.top
  const explanation = isOnTop ? explanationAt(state.step) : undefined
  return (
    <>
      <LayoutScreen layout="islandStage" fit="fitHeight" taps={taps} shown={shownAt(state.step)} />
      {explanation && <TutorialWidget {...explanation} />}
    </>
  )
}

export default screen(IslandChoice, IslandChoiceScreen)
