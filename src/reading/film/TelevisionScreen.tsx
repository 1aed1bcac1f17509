/*
 * Draws the television page from its state: what is on now, when the programme begins, and a row
 * of film cards. A tapped card hands its film to the playing page, and the list is loaded again
 * after that navigation. The other pages are opened through the page stack too; without a stack
 * nothing opens.
 */
import { useContext } from 'react'
import { legacyNavigate, legacyNavigateWithParams } from '@/core/routes/legacyRouter'
import type { LegacyLocation } from '@/core/routes/legacyRoutes'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { coverOnHost } from '../coverOnHost'
import type { FilmItem } from './filmApi'
import { Television } from './Television'

export default screen(Television, ({ state }) => {
  const stack = useContext(PageStackContext)
  const open = async (path: LegacyLocation) => stack && legacyNavigate(stack, path)
  // The route's parameters are texts, so the numbers are turned into strings here. The list is
  // refreshed even where there was no stack to navigate with.
  const watch = async ({ id, videoUri, progress, coverImageUri: cover }: FilmItem) => {
    const film = { id: `${id}`, param: videoUri, progress: `${progress}`, cover }
    if (stack) await legacyNavigateWithParams(stack, '/audioPlayPage', film)
    await state.refresh()
  }
  // isOnAir stays undefined until the programme was looked up. The strict comparisons with true
  // and false below therefore show neither on_air nor off_air until then.
  const { isOnAir, filmOnAir, films, current } = state
  return (
    <LayoutScreen
      layout="television"
      fit="fitHeight"
      texts={{ title: filmOnAir?.title, begins: state.begins }}
      pictures={{ img_boy: filmOnAir && coverOnHost(filmOnAir.coverImageUri) }}
      shown={{ on_air: isOnAir === true, off_air: isOnAir === false, caption: filmOnAir !== undefined }}
      taps={{
        btn_back: useWayBack(),
        on_air: () => open('/onAirPage'),
        show: () => open('/VideoListPage'),
        meet: () => open('/videoIntrolPage'),
      }}
      nodes={{
        // With progress 100, 95 and 40, the row starts at index 2, the first film below 95. When
        // all are seen, current is 0, and that card is marked as current and as seen.
        films: () =>
          films.length > 0 && (
            <DrawnList
              across
              part="filmCard"
              gap={10}
              items={films}
              shownFirst={current}
              row={(film, index) => (
                <LayoutScreen
                  layout="filmCard"
                  texts={{ title: film.title }}
                  pictures={{ img_boy: coverOnHost(film.coverImageUri) }}
                  shown={{ current: index === current, seen: state.isSeen(film) }}
                  taps={{ filmCard: () => watch(film) }}
                />
              )}
            />
          ),
      }}
    />
  )
})
