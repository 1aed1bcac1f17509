/*
 * Draws a level as shelves of books, one shelf for each unit, with LevelPage holding the state.
 * The screen passes the units to LessonMap, which draws a Shelf for each, and every Shelf places
 * up to three book cards. Taps go back to LevelPage, whose unlocked, won and hung fields name the
 * lesson whose card plays the falling lock, the new medal or the hung one.
 */
import type { UnitLesson, UnitLessonList } from '@/core/study/unitLessons'
import { episodeOf, lastIsland } from '@/core/study/unitLessons'
import { HomeVisitors } from '@/visitors'
import './shelf.css'
import { observer } from 'mobx-react-lite'
import { trackAnalyticsEvent } from '@/core/net/analytics'
import { api } from '@/core/net/api'
import { openClassicScreens } from '@/core/routes/openClassicScreens'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { addressOnHost } from '@/core/startup/serverConfig'
import { studyState } from '@/core/study/studyState'
import { isGuestUser } from '@/core/user/UserAccount'
import { byName, LayoutScreen, preloadLayouts } from '@/layout'
import { SkeletonCharacterView } from '@/media/animation'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { giftStone, isDone, stateOf } from '../island/islandRules'
import { LevelPage } from './LevelPage'
import { MedalAnimation } from './MedalAnimation'
import { medalFor, waitsForKey } from './shelfRules'

preloadLayouts('lessonShelf', 'shelfUnit', 'shelfBook')

interface StateProps {
  state: LevelPage
}

const LevelScreen = ({ state }: StateProps) => {
  const leave = useWayBack()
  return (
    <>
      <LayoutScreen
        layout="lessonShelf"
        fit="fitHeight"
        texts={{ level: `Level ${state.level}` }}
        shown={{
          previous: state.level > 1,
          following: state.level < lastIsland,
        }}
        nodes={{ shelves: ({ width }) => <LessonMap state={state} hasRoom={width > withFriend} /> }}
        taps={{
          // The tap is reported before leaving. There may be no way back, hence the optional call.
          btn_back: () => {
            trackAnalyticsEvent('Adventure_Return', { userID: AppState.instance.userId })
            leave?.()
          },
          previous: state.previous,
          following: state.following,
          trial: () => openClassicScreens('/preLogin'),
        }}
      />
      <HomeVisitors home="shelf" />
    </>
  )
}

/** The width of the shelves with Moq beside them. */
const withFriend = 2180

/**
 * The friend stands beside the shelves only when they are wider than 2180. The list gets the level
 * together with the unit to show first, as both change when another level is opened.
 */
const LessonMap = observer(({ state, hasRoom }: StateProps & { hasRoom: boolean }) => (
  <>
    <DrawnList
      part="shelfUnit"
      items={state.units}
      row={unit => <Shelf state={state} unit={unit} />}
      gap={0}
      shownFirst={state.currentUnit}
      shownFor={state.level}
    />
    {hasRoom && (
      <div className="shelf-friend">
        <LayoutScreen layout="shelfFriend" />
      </div>
    )}
  </>
))

/**
 * The places on a shelf, counted from 1 as in the names of the layout's nodes.
 */
const numbers = [1, 2, 3] as const

const Shelf = observer(({ state, unit }: StateProps & { unit: UnitLessonList }) => (
  <LayoutScreen
    layout="shelfUnit"
    texts={{ unit: `Unit ${unit.unitLessonId}` }}
    taps={{ plate: () => state.openUnit(unit) }}
    nodes={byName(numbers, number => {
      // Places count from 1 but the list from 0, so book_1 shows lessonList[0]. A unit with fewer
      // lessons leaves its last places empty.
      const lesson = unit.lessonList?.[number - 1]
      return [`book_${number}`, () => lesson && <LessonEpisodeCard state={state} lesson={lesson} />]
    })}
  />
))

/**
 * Pictures of bindings repeat after six lessons: lesson 5 has img_episode_5, lesson 6 has
 * img_episode_0 and lesson 7 has img_episode_1.
 */
const bindings = 6
/** The animations of a new lesson's lock. */
type UnlockAnimState = 'xinkecheng' | 'jiesuo'

/**
 * A book goes from closed, to open with its lock still on, to open and playable, to done with a
 * medal. The lock and the new medal are drawn over this by LevelPage's passing fields, which are
 * compared with this lesson's id.
 */
const LessonEpisodeCard = observer(({ state, lesson }: StateProps & { lesson: UnitLesson }) => {
  const { lessonId, title, cover } = lesson
  const isOpen = stateOf(lesson, api.serverTime, isGuestUser()) === 'open'
  // Stays true while the lock falls, because the lesson's status changes only when the units are
  // fetched again. The lock's node therefore lasts until its animation has played.
  const isNew = waitsForKey(lesson, api.serverTime, isGuestUser())
  // Without a lesson in the counts, lesson 1 is taken as the current one. A finished lesson isn't
  // marked, even if the counts still name it.
  const isCurrent = isOpen && lessonId === (studyState.counts.lessonId ?? 1) && !isDone(lesson)
  const medal = medalFor(lesson)
  const falls = state.unlocked === lessonId
  // The waiting lock loops, while the falling one plays once. LevelPage starts the lesson 1100 ms
  // after the tap, so a longer animation would be cut short.
  const lock: UnlockAnimState = falls ? 'jiesuo' : 'xinkecheng'
  // While the new medal plays, the layout's own medal is hidden so that it isn't seen twice. At
  // the end hangMedal moves the id from won to hung, which removes the animation and shows the
  // medal on the book.
  const isWon = state.won === lessonId
  return (
    <div className={state.hung === lessonId ? 'hangs-medal' : undefined}>
      <LayoutScreen
        layout="shelfBook"
        texts={{ episode: `Episode ${episodeOf(lesson)}`, title: title ?? '' }}
        pictures={{
          img_episode_0: `img_episode_${lessonId % bindings}`,
          img_boy: cover ? addressOnHost(cover) : undefined,
          img_medal_gold: `img_medal_${medal ?? 'gold'}`,
          img_stone: giftStone(lesson),
        }}
        shown={{
          current: isCurrent,
          play: isCurrent && !isNew,
          closed: !isOpen || isNew,
          medal: medal !== undefined && !isWon,
        }}
        nodes={{
          lock: isNew
            ? () => <SkeletonCharacterView skeleton="assets/kiv/flr/xinke" animation={lock} loop={!falls} />
            : undefined,
        }}
        taps={{ shelfBook: () => state.tapBook(lesson) }}
      />
      {medal && isWon && <MedalAnimation medal={medal} onEnd={state.hangMedal} />}
    </div>
  )
})

export default screen(LevelPage, LevelScreen)
