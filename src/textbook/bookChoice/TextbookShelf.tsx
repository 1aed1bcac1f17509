/*
 * Draws the choices of a road page as book cards, whatever is being chosen. The page passes its
 * title and state, and each choice brings its own text, cover and tap action.
 */
import '../textbook.css'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { RoadChoice } from './RoadChoice'

/** The choices as books on shelves; a tap takes one. */
export const TextbookShelf = ({ title, state: { choices } }: { title: string; state: RoadChoice }) => {
  const card = usePartSize('bookOnShelf')
  return (
    <LayoutScreen
      layout="textbookShelf"
      fit="fitHeight"
      texts={{ title }}
      nodes={{
        choices: ({ width }) => {
          const onShelf = columnsIn(width, card, 0)
          // Choices that fit into one row get the extra class only-one. The list has one column
          // more than there are choices, up to a full row: with room for 5, 3 choices give 4
          // columns, and 8 choices give 5.
          return (
            <div className={choices.length > onShelf ? 'book-shelves' : 'book-shelves only-one'}>
              <DrawnList
                part="bookOnShelf"
                gap={0}
                onShelves
                items={choices}
                columns={Math.min(choices.length + 1, onShelf)}
                row={({ text, cover, open }) => (
                  <LayoutScreen
                    layout="bookOnShelf"
                    texts={{ text }}
                    pictures={{ img_book: cover }}
                    taps={{ choice: open }}
                  />
                )}
              />
            </div>
          )
        },
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}
