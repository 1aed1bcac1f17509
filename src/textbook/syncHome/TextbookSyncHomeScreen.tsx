/*
 * Draws the evening's list of TextbookSyncHome: the unit above, its items in a scrolling list, and
 * over them the chooser while chooserOpen is set. Taps call the state, which replaces learnLists
 * with a new object, and from that the items and the chooser's buttons are worked out again. No
 * list is kept in the components.
 */
import { debugLog } from '@/platform/log'
import '../textbook.css'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { openClass } from '@/social'
import { ScrollList } from '@/ui/scroll/ScrollList'
import { coverOf } from '../bookRules'
import { minutesText, type Slot, slots, slotTitle } from './studySet'
import { TextbookSyncHome } from './TextbookSyncHome'

interface StateProps {
  state: TextbookSyncHome
}

/**
 * Ties each slot number to its button in the chooser. A button is shown only if the unit offers
 * the slot and the list doesn't have it yet.
 */
const modules = [
  [1, 'frame_lesson'],
  [2, 'frame_words'],
  [3, 'frame_write'],
  [4, 'frame_game'],
  [5, 'frame_talk'],
] as const

const TextbookSyncHomeScreen = ({ state }: StateProps) => {
  const { info, learnLists, availableSlots } = state
  // The function doesn't change with the lists, so Items has to be an observer to show what is
  // added or removed.
  const nodes = useMemo(() => ({ frame_427320900: () => <Items state={state} /> }), [state])
  return (
    <>
      <LayoutScreen
        layout="openUnits"
        fit="fitHeight"
        nodes={nodes}
        texts={{ texttitle: state.title, grade: `${info.grade}${info.volume}` }}
        pictures={{ img_book: coverOf(info) }}
        taps={{
          btn_back: state.leave,
          texttitle: state.openUnits,
          frame_1171275192: state.openPublishers,
          frame_427320306: openClass,
          start: state.startLearning,
        }}
      />
      {state.chooserOpen && (
        <div className="over-page">
          <LayoutScreen
            layout="openMoudles"
            fit="fitHeight"
            shown={byName(modules, ([slot, node]) => [node, availableSlots.includes(slot) && !learnLists[slot]])}
            taps={{
              close: state.closeChooser,
              ...byName(modules, ([slot, node]) => [node, () => state.pickModuleContent(slot)]),
            }}
          />
        </div>
      )}
    </>
  )
}

const hint =
  '点击加号可添加多个学习项目，可自行选择本单元的课文，句型、单词学习内容，进行听、说、读、写、拓展训练等多维度课后复习及练习！'

const Items = observer(({ state }: StateProps) => {
  debugLog(`buildColumnList ${JSON.stringify(state.learnLists)}`)
  // Going through slots keeps the rows in that fixed order, whatever order the child added them
  // in.
  const chosen = slots.filter(slot => state.learnLists[slot])
  return (
    <ScrollList>
      <div className="study-items">
        {chosen.map(slot => (
          <Item key={slot} state={state} slot={slot} />
        ))}
        {state.canAdd && (
          <div className="study-item">
            <LayoutScreen layout="ComponentAdd" taps={{ ComponentAdd: state.openChooser }} />
          </div>
        )}
        {chosen.length < 1 && <p>{hint}</p>}
      </div>
    </ScrollList>
  )
})

/**
 * Needs an entry for every Slot, since Item looks its layout up by the slot number.
 */
const layouts = {
  1: 'ComponentLesson',
  2: 'ComponentWords',
  3: 'ComponentWrite',
  4: 'ComponentGame',
  5: 'ComponentTalk',
} as const
/**
 * The index is the item's done: 0 for not begun has no picture, 1 for begun gets image_time, 2 for
 * learnt gets image_done.
 */
const pictures = [undefined, 'image_time', 'image_done']

/**
 * The change tap does nothing once done is 1 or 2, as the state checks that itself, while remove
 * works at any time.
 */
const Item = observer(({ state, slot }: StateProps & { slot: Slot }) => {
  const item = state.learnLists[slot]
  return item ? (
    <div className="study-item">
      <LayoutScreen
        layout={layouts[slot]}
        texts={{ textbook: slotTitle(slot, item), '55分钟': minutesText(item.costTime) }}
        pictures={{ comp_image_edit: pictures[item.done] }}
        taps={{ change: () => state.change(slot), remove: () => state.removeLearnListSlot(slot) }}
      />
    </div>
  ) : null
})

export default screen(TextbookSyncHome, TextbookSyncHomeScreen)
