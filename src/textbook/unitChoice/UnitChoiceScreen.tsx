/*
 * Draws a book's cover and names together with the list of its units, and hands the taps to the
 * state. A tap on a row changes `chosen`, and from that follow both the mark on the row and which
 * of the two lower frames is shown.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { coverOf, pageLabel } from '../bookRules'
import { UnitChoiceState } from './UnitChoiceState'

export default screen(UnitChoiceState, ({ state }) => {
  const { book, units, chosen, choose, goOn } = state
  // Compared with undefined, since 0 is the index of the first unit and a real choice.
  const isChosen = chosen !== undefined
  return (
    <LayoutScreen
      layout="studyUnits"
      fit="fitHeight"
      texts={{ 三年级上册: `${book.grade}${book.volume}`, 外研社: book.publisher, des: book.series }}
      pictures={{ img_book: coverOf(book) }}
      shown={{ frame_1171278700: isChosen, frame_1171278701: !isChosen }}
      nodes={{
        // The list starts at `from`, which `load` sets and `choose` leaves alone, so a tap moves
        // the mark but not the starting place.
        frame_1171278521: () => (
          <DrawnList
            part="compUnitItem"
            gap={14}
            items={units}
            shownFirst={state.from}
            row={({ unitFullTitle, pageStart }, index) => (
              <LayoutScreen
                layout="compUnitItem"
                texts={{ title: unitFullTitle ?? '', page: pageLabel(pageStart) }}
                shown={{ chosen: index === state.chosen }}
                taps={{ compUnitItem: () => choose(index) }}
              />
            )}
          />
        ),
      }}
      taps={{
        // Wrapped, so that the page closes without a result, whatever a tap hands over.
        btn_back: () => popCurrentPage(),
        frame_1171278700: goOn,
        frame_1171278701: goOn,
        frame_1171277476: state.findAnotherBook,
      }}
    />
  )
})
