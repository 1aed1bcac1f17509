import { observer } from 'mobx-react-lite'
import { Pager } from '@/ui/scroll/Pager'
import type { CourseMap } from './CourseMap'
import { MapPageView } from './MapPageView'

/** The map of a level. Another level comes in from the side on which it lies. */
export const MapLevel = observer(({ state }: { state: CourseMap }) => (
  <div key={state.moves} className="map-level" data-from={state.switchDirection}>
    <Pager
      pages={state.pages}
      index={state.currentIndex}
      keyOf={page => page.items[0].courseId}
      turnTo={state.turnTo}
      view={page => <MapPageView state={state} page={page} />}
    />
  </div>
))
