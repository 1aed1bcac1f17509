/*
 * Draws the home page from one layout, with the lesson path and the world switcher as nodes inside
 * it and the visitors beside it. `HomeIsland` holds the state: taps reach it through `waysFrom`,
 * and the visitors get `goToCurrentLevel` as their way back.
 */
import { HomeVisitors } from '@/visitors'
import './island.css'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { navigationGuideSeen } from '@/core/user/enterArea'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { childFace } from '@/ui/pictures/childFace'
import { HomeIsland } from './HomeIsland'
import { IslandPath } from './IslandPath'
import { WorldSwitcher } from './WorldSwitcher'
import { waysFrom } from './waysFrom'

preloadLayouts('Homekiv', 'islandWorld', 'islandLevel', 'islandLevels', 'islandPost', 'islandLesson', 'islandPresents')
preloadLayouts('islandSong', 'islandBookcase', 'islandSignpost')

/** The home of the youngest. */
export default screen(HomeIsland, ({ state }) => {
  // Tied to `state` alone, so a new render, such as when `addTeacherEntryShown` changes, hands the
  // layout the same functions as before. `IslandPath` and `WorldSwitcher` receive the state object
  // itself.
  const nodes = useMemo(
    () => ({
      path: () => <IslandPath state={state} />,
      worlds: () => <WorldSwitcher state={state} />,
    }),
    [state],
  )
  const taps = useMemo(() => waysFrom(state), [state])
  return (
    <>
      <LayoutScreen
        layout="Homekiv"
        fit="fitHeight"
        nodes={nodes}
        taps={taps}
        pictures={{ img_avatar_mr: childFace() }}
        shown={{
          btn_daohang: !navigationGuideSeen(),
          exchange_btn: !serverConfig.reviewMode,
          add_teacher: state.addTeacherEntryShown,
        }}
      />
      <HomeVisitors home="island" leadBack={state.goToCurrentLevel} />
    </>
  )
})
