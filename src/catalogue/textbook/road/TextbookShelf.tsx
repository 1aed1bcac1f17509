import { popCurrentPage } from '@/core/routes/mainRouter'
import { LayoutScreen, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import type { RoadChoice } from './RoadChoice'

/** Books on library shelves, one of which is taken. */
export const TextbookShelf = ({ title, state: { choices } }: { title: string; state: RoadChoice }) => {
  const card = usePartSize('bookOnShelf')
  return (
    <LayoutScreen
      layout="textbookShelf"
      fit="fitHeight"
      texts={{ title }}
      nodes={{
        frame_427320899: ({ width }) => (
          <DrawnList
            part="bookOnShelf"
            gap={0}
            items={choices}
            columns={Math.min(choices.length, columnsIn(width, card, 0))}
            row={({ text, cover, open }) => (
              <LayoutScreen
                layout="bookOnShelf"
                texts={{ text }}
                pictures={{ img_book: cover }}
                taps={{ choice: open }}
              />
            )}
          />
        ),
      }}
      taps={{ btn_back: () => popCurrentPage() }}
    />
  )
}
