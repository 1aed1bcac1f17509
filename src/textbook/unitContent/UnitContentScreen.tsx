/*
 * Shows the units of a book beside the contents of the current one, with the number chosen and the
 * minutes they take. A tap on a unit replaces `state.choice`, and a tap on contents changes it in
 * place; the observers below follow both by themselves.
 */
import '../textbook.css'
import { observer } from 'mobx-react-lite'
import { useMemo, useState } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { ScrollList } from '@/ui/scroll/ScrollList'
import { moduleLabels } from '../moduleLabels'
import { ContentPages } from './ContentPages'
import { UnitContentPage } from './UnitContentPage'

interface StateProps {
  state: UnitContentPage
}

const UnitContentScreen = ({ state }: StateProps) => {
  const { choice } = state
  const isEmpty = choice.count === 0
  // The two functions stay the same while the count changes with each tap. They needn't be made
  // anew, since `Units` and `Contents` read the state themselves.
  const nodes = useMemo(
    () => ({ frame_1171277513: () => <Units state={state} />, frame_1171278649: () => <Contents state={state} /> }),
    [state],
  )
  return (
    <LayoutScreen
      layout="bookMoudles"
      fit="fitHeight"
      nodes={nodes}
      texts={{
        课文熏陶: moduleLabels[state.module],
        '3': choice.count,
        '4': state.minutes,
        已选课文: state.isAboutWords ? '已选单词' : undefined,
      }}
      shown={{ all: choice.isAll, frame_1171278700: !isEmpty, frame_1171278757: isEmpty }}
      taps={{
        btn_back: () => popCurrentPage(),
        frame_1171278647: () => state.choice.toggleSelectAll(),
        frame_1171278700: state.confirmSelection,
        frame_1171278757: state.confirmSelection,
      }}
    />
  )
}

/** The list of units, which opens at the child's own, whatever the length of the book. */
const Units = observer(({ state }: StateProps) => {
  // Kept from the first drawing, so a later tap on another unit doesn't change where the list
  // starts. An index of -1, for no unit found, becomes 0.
  const [first] = useState(() => Math.max(0, state.current))
  return (
    <DrawnList
      part="compText"
      gap={16}
      items={state.units}
      shownFirst={first}
      row={({ unitFullTitle }, index) => (
        <LayoutScreen
          layout="compText"
          texts={{ text: unitFullTitle ?? '' }}
          shown={{ chosen: index === state.current }}
          taps={{ compText: () => state.chooseUnit(index) }}
        />
      )}
    />
  )
})

/**
 * The key makes a new list for each unit, so the scroll position of the last one isn't carried
 * over. For words a tap on a page leaves only that page chosen; other contents get a mark each.
 */
const Contents = observer(({ state }: StateProps) => (
  <ScrollList key={state.current}>
    <ContentPages choice={state.choice} onePage={state.isAboutWords} apart={!state.isAboutWords} />
  </ScrollList>
))

export default screen(UnitContentPage, UnitContentScreen)
