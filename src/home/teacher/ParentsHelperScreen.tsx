/*
 * Connects the nodes of the parentsHelper layout with the way back, the teacher's code and the
 * '/showAds' page.
 */
import { useContext } from 'react'
import { legacyNavigate } from '@/core/routes/legacyRouter'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ParentsHelper } from './ParentsHelper'

export default screen(ParentsHelper, ({ state }) => {
  const stack = useContext(PageStackContext)
  return (
    <LayoutScreen
      layout="parentsHelper"
      fit="fitHeight"
      taps={{
        btn_back: useWayBack(),
        'Frame 2090052742': state.addTeacher,
        // The stack comes from context; without one the tap does nothing.
        learnt_here: () => stack && legacyNavigate(stack, '/showAds'),
      }}
    />
  )
})
