/*
 * Draws the unit page from ClassicLessonHome: a layout whose nodes are filled with a menu and a
 * strip that can be dragged, with a card for each entry. The cards read medals, locks and the next
 * entry from the state and hand taps back to its open method. Menu, Entries and EntryCard are
 * observers of their own, so each can redraw without the whole page.
 */
import './shelf.css'
import { observer } from 'mobx-react-lite'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { studyState } from '@/core/study/studyState'
import { LayoutScreen, preloadLayouts } from '@/layout'
import { cardNews } from '@/pages'
import { ClassicHomeTab } from '@/ui/older/ClassicHomeTab'
import { childFace } from '@/ui/pictures/childFace'
import { DragStrip } from '@/ui/scroll/DragStrip'
import { ClassicLessonHome, type Entry } from './ClassicLessonHome'

preloadLayouts('unitIndex', 'unitEntry', 'unitFriend')

interface StateProps {
  state: ClassicLessonHome
}

export default screen(ClassicLessonHome, ({ state }) => {
  const leave = useWayBack()
  return (
    <LayoutScreen
      layout="unitIndex"
      fit="fitHeight"
      pictures={{ img_avatar_mr: childFace() }}
      nodes={{
        entries: () => <Entries state={state} />,
        menu: () => <Menu />,
      }}
      taps={{
        btn_back: leave,
        // The counts are turned into JSON text at the moment of the tap, so the other page gets a
        // snapshot and not the shared object.
        me: () => openClassicScreens('/myPage', { lessonStatus: JSON.stringify(studyState.counts) }),
      }}
    />
  )
})

const Menu = observer(() => (
  <div className="unit-menu">
    {(['同学', '知识', '单词卡'] as const).map(label => (
      <ClassicHomeTab key={label} label={label} isNew={label === '单词卡' && cardNews.waits} />
    ))}
  </div>
))

/**
 * Each lesson appears twice in the strip, so its id alone would not be a unique key: lesson 7
 * gives "7 words" and "7 lesson".
 */
const Entries = observer(({ state }: StateProps) => (
  <DragStrip>
    <div className="unit-entries">
      <div className="friend">
        <LayoutScreen layout="unitFriend" />
      </div>
      {state.entries.map((entry, index) => (
        <div key={`${entry.lesson.lessonId} ${entry.kind}`} className="entry">
          <EntryCard state={state} entry={entry} isFirst={index === 0} />
        </div>
      ))}
    </div>
  </DragStrip>
))

/**
 * One layout serves both kinds of entry, and the shown flags pick the parts. Without a medal the
 * picture falls back to gold, but the medal part is hidden then.
 */
const EntryCard = observer(({ state, entry, isFirst }: StateProps & { entry: Entry; isFirst: boolean }) => {
  const { kind, lesson, medal } = entry
  const isLesson = kind === 'lesson'
  // Compared below by lesson and kind, not as a whole entry, because the entries getter makes new
  // objects whenever it runs.
  const { next } = state
  return (
    <LayoutScreen
      layout="unitEntry"
      texts={{ title: isLesson ? (lesson.title ?? '') : undefined }}
      pictures={{
        img_boy: isLesson && lesson.cover ? addressOnHost(lesson.cover) : undefined,
        img_medal_gold: `img_medal_${medal ?? 'gold'}`,
      }}
      shown={{
        img_boy: isLesson,
        img_unit_words: !isLesson,
        about: !isLesson,
        closed: !state.isOpen(lesson),
        current: next?.lesson === lesson && next.kind === kind,
        medal: medal !== undefined,
        paws: isFirst,
      }}
      taps={{ unitEntry: () => state.open(entry) }}
    />
  )
})
