import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { ChildsUnit } from './choices'

export default screen(ChildsUnit, ({ state: { choices } }) => (
  <LayoutScreen
    layout="textbookShelf"
    fit="fitHeight"
    texts={{ title: '选择当前学习进度' }}
    nodes={{
      frame_427320899: () => (
        <DrawnList
          part="compUnitItem"
          gap={32}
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
