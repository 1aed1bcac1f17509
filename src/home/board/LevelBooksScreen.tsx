/*
 * Draws the course board of a level and, on top of it, the chooser of levels. Views are nested: a
 * stack of levels, the sheets of each level, and up to eight cards on a sheet. The stack is given
 * `nextLevel` and calls levelIsThere, which sets `shownLevel`; the heading, sheet number and dots
 * follow that second number, so they still describe the old level until the call comes.
 */
import { coverOf } from '@/core/study/studyApi'
import { cardMovement } from '@/ui/motion/cardMovement'
import '../course/course.css'
import './board.css'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { TurnedCards } from '@/ui/motion/TurnedCards'
import { Pager } from '@/ui/scroll/Pager'
import { isLocked, marksOf } from '../course/cardRules'
import type { BoardItem } from './boardApi'
import { courseOf, leanings, progressIn } from './boardRules'
import { LevelBooksPage } from './LevelBooksPage'

preloadLayouts('levelsSelect', 'boardSheetOfFive', 'boardCard', 'levelChoose')

/**
 * Dots count from 0 like pageIndex, levels from 1. A sixth sheet would show in the sheet number
 * but have no dot.
 */
const dots = [0, 1, 2, 3, 4] as const
const levels = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17] as const

const aboutCards = { description: '点击课程卡片，可以开始这节核心课程的学习哦！', type: 5, say: 'music/guide/04-A.mp3' }
const aboutLevels = { description: '点击Level，可以选择想要学习的等级。', type: 0, say: 'music/guide/04-B.mp3' }

/**
 * Step 0 explains the first card, step 1 the button that opens the chooser; later steps, or an
 * open chooser, bring no guide. The names returned are those the page listens for to pass a step.
 */
function guidesOf({ step, chooserOpen, sheets, pageIndex }: LevelBooksPage) {
  if (chooserOpen || step > 1) return undefined
  if (step === 1) return { frame_427320225: aboutLevels }
  // Until the courses are loaded there is no sheet, and the empty list leads to no guide.
  const items = sheets[pageIndex] ?? []
  // Moq sends nobody to a card that doesn't open.
  if (!items[0] || isLocked(courseOf(items[0]))) return undefined
  // The guide's target differs with the size of the sheet, so this has to use the same test that
  // picks the layout in Sheet.
  return isSmall(items) ? { item0_of_three: aboutCards } : { item0: aboutCards }
}

/**
 * Five items still fit the small layout; a sixth calls for the one with eight places.
 */
const isSmall = (sheet: readonly BoardItem[]) => sheet.length <= 5

export default screen(LevelBooksPage, ({ state }) => {
  // In the chooser the tapped level counts as chosen and no longer as the current one: if the
  // child is on level 3 and taps 3, only level_3_chosen is shown.
  const { shownLevel, pageIndex, sheets, chooserOpen, highlightedLevel } = state
  // Boards observes the state itself, so the function needs replacing only when the state object
  // is another one.
  const nodes = useMemo(() => ({ frame_427320232: () => <Boards state={state} /> }), [state])
  return (
    <>
      <LayoutScreen
        layout="levelsSelect"
        fit="fitHeight"
        guides={guidesOf(state)}
        nodes={nodes}
        texts={{ level: `Level ${shownLevel}`, sheet_number: `${pageIndex + 1}/${sheets.length}` }}
        shown={{
          ...byName(dots, dot => [`dot_${dot}`, dot < sheets.length]),
          ...byName(dots, dot => [`dot_${dot}_here`, dot === pageIndex]),
        }}
        taps={{
          comp_btn_back: () => popCurrentPage(),
          frame_427320225: state.openChooser,
          frame_427320648: state.backToCurrent,
        }}
      />
      {chooserOpen && (
        <LayoutScreen
          layout="levelChoose"
          fit="fitHeight"
          shown={{
            ...byName(levels, one => [`level_${one}_here`, one === state.currentLevel && one !== highlightedLevel]),
            ...byName(levels, one => [`level_${one}_chosen`, one === highlightedLevel]),
          }}
          taps={{
            btn_return: state.closeChooser,
            ...byName(levels, one => [`level_${one}`, () => state.chooseLevel(one)]),
          }}
        />
      )}
    </>
  )
})

/**
 * The stack says which level to draw, and that may be the old or the next one, so the number is
 * handed down instead of being read from `shownLevel`.
 */
const Boards = observer(({ state }: { state: LevelBooksPage }) => (
  <TurnedCards page={state.nextLevel} onTurn={state.levelIsThere}>
    {level => <Sheets state={state} level={level} />}
  </TurnedCards>
))

const Sheets = observer(({ state, level }: { state: LevelBooksPage; level: number }) => {
  // Looks up the board of the given level. The page's own `sheets` belong to `shownLevel` and
  // would put the old courses on the next level's card.
  const { sheets, pageIndex } = state.boardOf(level)
  return (
    <Pager
      pages={sheets}
      index={pageIndex}
      keyOf={sheet => sheet[0]?.courseId ?? 0}
      turnTo={state.turnTo}
      view={sheet => <Sheet state={state} items={sheet} />}
    />
  )
})

const Sheet = observer(({ state, items }: { state: LevelBooksPage; items: readonly BoardItem[] }) => {
  // Gives the layout a function for each place. Where the sheet has no item, the place stays
  // empty: three items fill card0 to card2.
  const card = (index: number) => () => {
    const item = items[index]
    return item && <BoardCard state={state} item={item} index={index} />
  }
  const five = { card0: card(0), card1: card(1), card2: card(2), card3: card(3), card4: card(4) }
  return isSmall(items) ? (
    <LayoutScreen layout="boardSheetOfFive" fit="fitHeight" nodes={five} />
  ) : (
    <LayoutScreen
      layout="boardSheet"
      fit="fitHeight"
      nodes={{ ...five, card5: card(5), card6: card(6), card7: card(7) }}
    />
  )
})

/**
 * Reviews and tests have a fixed title and picture. Any other type, or none, falls back to the
 * item's own title and the cover of its course.
 */
const closing: Record<string, { title: string; picture: string }> = {
  review: { title: '复 习', picture: 'img_board_review' },
  quiz: { title: '测 试', picture: 'img_board_test' },
}

const BoardCard = observer(({ state, item, index }: { state: LevelBooksPage; item: BoardItem; index: number }) => {
  const course = courseOf(item)
  const marks = marksOf(course)
  // undefined hides the progress bar, whereas 0 shows it empty.
  const progress = progressIn(item)
  const { title, picture } = closing[item.type ?? ''] ?? {
    title: item.title,
    picture: addressOnHost(coverOf(course)),
  }
  // The page records a refusal under the course id, so only the locked card that was tapped
  // reacts.
  const movement = cardMovement({ isRefused: state.refusal.of === item.courseId, isCurrent: marks.current })
  // The lean depends on the place on the sheet, not on the course. It sits on the outer element
  // and the movement on the inner one, so that a movement which rotates the card doesn't replace
  // the lean.
  return (
    <div className="pinned" data-card style={{ rotate: `${leanings[index]}deg` }}>
      <div className={`course-step ${movement}`} data-state={course.lockStatus}>
        <LayoutScreen
          layout="boardCard"
          texts={{ title, courseNo: item.courseNo ?? '' }}
          pictures={{ img_board_cover: picture }}
          shown={{ ...marks, number: item.type === 'course', progress: progress !== undefined }}
          progress={{ bar: progress ?? 0 }}
          taps={{ boardCard: () => state.onCardTap(item) }}
        />
      </div>
    </div>
  )
})
