/*
 * Draws the page for choosing what goes into the study set. ContentPages works on the choice held
 * by MultiSelectPage, from which the learning time and the mark for all are drawn again.
 */
import '../textbook.css'
import { useMemo } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { ScrollList } from '@/ui/scroll/ScrollList'
import { ContentPages } from '../unitContent/ContentPages'
import { MultiSelectPage } from './MultiSelectPage'
import { minutesText } from './studySet'

export default screen(MultiSelectPage, ({ state }) => {
  // confirm is taken off the state but reads this.choice, so it has to be bound.
  const { choice, title, module, seconds, isAboutTexts, confirm } = state
  // Loading replaces the choice, so without it as a dependency the list would keep showing the
  // empty first one.
  const nodes = useMemo(
    () => ({
      frame_427320899: () => (
        <ScrollList>
          <ContentPages choice={choice} apart={isAboutTexts} />
        </ScrollList>
      ),
    }),
    [choice, isAboutTexts],
  )
  return (
    <LayoutScreen
      layout="multiSelect"
      fit="fitHeight"
      nodes={nodes}
      texts={{
        选择学习内容: `选择学习内容 ${title}`,
        module,
        frame_1171275188: `预计学习时长：${minutesText(seconds)}`,
      }}
      shown={{ all: choice.isAll }}
      taps={{ btn_back: () => popCurrentPage(), frame_1171275187: choice.toggleSelectAll, confirm }}
    />
  )
})
