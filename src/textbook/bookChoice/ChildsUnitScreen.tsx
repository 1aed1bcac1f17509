/*
 * Shows the units of one textbook as a list under the picture of the book. The state supplies
 * both, and each row carries its own action, so a tap runs the open function made for that unit.
 */
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { ChildsUnit } from './choices'

export default screen(ChildsUnit, ({ state: { choices, cover } }) => (
  <LayoutScreen
    layout="unitAtHand"
    fit="fitHeight"
    pictures={{ img_book: cover }}
    nodes={{
      // No row is ever marked as chosen here, because a tap acts at once instead of selecting.
      choices: () => (
        <DrawnList
          part="compUnitItem"
          gap={14}
          items={choices}
          row={({ text, page, open }) => (
            <LayoutScreen
              layout="compUnitItem"
              texts={{ title: text, page }}
              shown={{ chosen: false }}
              taps={{ compUnitItem: open }}
            />
          )}
        />
      ),
    }}
    taps={{ btn_back: () => popCurrentPage() }}
  />
))
