/*
 * Shows the level on a sign and lets the child pick one of five. Both layouts follow
 * `worldsAreOpen`: a tap on the sign toggles it, and the folded worlds stay mounted but inert, so
 * they take no taps or focus.
 */
import { observer } from 'mobx-react-lite'
import { byName, LayoutScreen } from '@/layout'
import type { HomeIsland } from './HomeIsland'

const levels = [1, 2, 3, 4, 5] as const

/** The plank with the level's name; all five worlds fold out from under it. */
export const WorldSwitcher = observer(({ state }: { state: HomeIsland }) => {
  // Both methods are called without their object, so they must not depend on `this` at the call.
  const { level, worldsAreOpen, selectLevel, toggleWorlds } = state
  return (
    <>
      <div className="island-worlds" data-open={worldsAreOpen} inert={!worldsAreOpen}>
        <LayoutScreen
          layout="islandLevels"
          shown={byName(levels, each => [`chosen_${each}`, each === level])}
          taps={byName(levels, each => [`world_${each}`, () => selectLevel(each)])}
        />
      </div>
      <div className="island-level">
        <LayoutScreen
          layout="islandLevel"
          texts={{ level: `Level ${level}` }}
          pictures={{ img_world_sign_1: `img_world_sign_${level}` }}
          shown={{ img_level_open: worldsAreOpen, img_level_closed: !worldsAreOpen }}
          taps={{ islandLevel: toggleWorlds }}
        />
      </div>
    </>
  )
})
