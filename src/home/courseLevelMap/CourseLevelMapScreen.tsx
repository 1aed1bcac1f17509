/*
 * Draws the wall of courses for one level, with a row of tabs for the bands and one for the levels
 * of the band in sight. Taps call the CourseLevelMap state, and the observers here redraw when it
 * changes. Courses chooses between the message for missing courses, nothing while they load, and
 * the list; each row becomes a WallCard, whose CardFace picks the layout by the kind of card.
 */
import '../course/course.css'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { addressOnHost } from '@/core/startup/serverConfig'
import type { CourseItem } from '@/core/study/courseItem'
import { bands, isBasicLevel, levelInBand } from '@/core/study/levels'
import { coverOf } from '@/core/study/studyApi'
import { byName, LayoutScreen, preloadLayouts, usePartSize } from '@/layout'
import { columnsIn } from '@/ui/scroll/columnsIn'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { type CardKind, cardKind, isCurrent, marksOf, seasonOf, wayThrough } from '../course/cardRules'
import { WayThrough } from '../course/WayThrough'
import { CourseLevelMap } from './CourseLevelMap'

preloadLayouts('LevelStage', 'complevelItem1', 'complevelItem2', 'complevelItem3')

/**
 * The chosen tab is found by comparing these bands with `===`, so they must be the same objects
 * that the state's `band` gives.
 */
const bandTabs = [
  { tab: 'frame_1171278703', band: bands.enligten },
  { tab: 'frame_1171278704', band: bands.starters },
  { tab: 'frame_1171278708', band: bands.movers },
  { tab: 'frame_1171278709', band: bands.flyers },
] as const
/**
 * `index` is the place within a band, not the level's row. There are tabs for the longest band,
 * seven levels; a band of five hides the last two.
 */
const tabs = [
  { tab: 'frame_1171278454', label: 'level1', index: 0 },
  { tab: 'frame_1171278455', label: 'level2', index: 1 },
  { tab: 'frame_1171278456', label: 'level3', index: 2 },
  { tab: 'frame_1171278457', label: 'level4', index: 3 },
  { tab: 'frame_1171278458', label: 'level5', index: 4 },
  { tab: 'frame_1171278459', label: 'level6', index: 5 },
  { tab: 'frame_1171278460', label: 'level7', index: 6 },
] as const

export default screen(CourseLevelMap, ({ state }) => {
  const { level, band: shownBand } = state
  // Adding a tab's index to this gives the level's row: in a band that starts at row 6, the tab
  // with index 2 opens row 8. The label gets its own number from levelInBand.
  const [first] = shownBand
  const season = seasonOf(level)
  // Keeps the same nodes object from render to render, as long as the state is the same.
  const nodes = useMemo(
    () => ({ frame_1171279151: ({ width }: { width: number }) => <Courses state={state} width={width} /> }),
    [state],
  )
  return (
    <LayoutScreen
      layout="LevelStage"
      fit="fitHeight"
      nodes={nodes}
      fills={{ LevelStage: `bg1/${season}` }}
      pictures={{ img_bank_jqqm: `img_bank_${season}` }}
      texts={byName(tabs, ({ label, index }) => [label, `Level${levelInBand(first + index)}`])}
      shown={{
        to_board: !isBasicLevel(level),
        five: shownBand.length === 5,
        seven: shownBand.length === 7,
        ...byName(tabs, ({ tab, index }) => [tab, index < shownBand.length]),
        ...byName(tabs, ({ tab, index }) => [`${tab}_chosen`, first + index === level]),
        ...byName(bandTabs, ({ tab, band }) => [`${tab}_chosen`, band === shownBand]),
        ...byName(bandTabs, ({ tab, band }) => [`${tab}_plain`, band !== shownBand]),
      }}
      taps={{
        btn_back: () => popCurrentPage(),
        to_board: state.openBoard,
        ...byName(tabs, ({ tab, index }) => [tab, () => state.showLevel(first + index)]),
        ...byName(bandTabs, ({ tab, band }) => [tab, () => state.showLevel(band[0])]),
      }}
    />
  )
})

const gap = 40
/** The smallest scale of the cards: they are drawn smaller where one more card has room then. */
const leastScale = 0.9

const Courses = observer(({ state, width }: { state: CourseLevelMap; width: number }) => {
  const size = usePartSize('complevelItem1')
  const { courses, level } = state
  // Must come before the test for absent courses: they are also absent while a level is still
  // loading, and then nothing is drawn.
  if (state.missing)
    return (
      <div className="missing-courses">
        <LayoutScreen layout="levelMissing" taps={{ again: state.fetch }} />
      </div>
    )
  if (!courses) return null
  // Counting the columns in a width enlarged by 1 / 0.9 lets in one more card where a slight
  // shrinking makes it fit.
  const columns = columnsIn(width / leastScale, size, gap)
  // The scale at which the columns and the gaps around them fill the width. Three cards of 300 in
  // a width of 1000 leave 840 beside four gaps of 40, so 840 / 900, about 0.93. Values above 1 are
  // capped below, so cards never grow.
  const room = size ? (width - gap * (columns + 1)) / (columns * size.width) : 1
  return (
    <DrawnList
      part="complevelItem1"
      items={courses}
      columns={columns}
      scale={Math.min(1, room)}
      gap={gap}
      shownFirst={Math.max(0, courses.findIndex(isCurrent))}
      shownFor={level}
      empty="这个级别还没有课程"
      row={item => {
        // An item for which cardKind gives nothing gets no card.
        const kind = cardKind(item, level)
        return kind && <WallCard state={state} item={item} kind={kind} />
      }}
    />
  )
})

interface Card {
  state: CourseLevelMap
  item: CourseItem
  kind: CardKind
}

/**
 * Only the card whose course was last refused is marked, by comparing the course's id.
 */
const WallCard = observer(({ state, item, kind }: Card) => (
  <div className={`course-step ${state.refusal.of === item.courseId ? 'refused' : ''}`} data-state={item.lockStatus}>
    <CardFace state={state} item={item} kind={kind} />
  </div>
))

const CardFace = observer(({ state, item, kind }: Card) => {
  // A locked course is refused in openCard; otherwise the kind decides between the course's page
  // and the review or test.
  const open = () => state.openCard(item, kind)
  const shown = marksOf(item)
  const unit = `Unit${item.unitNo}`
  if (kind === 'review')
    return (
      <LayoutScreen layout="complevelItem2" texts={{ Unit1: unit }} taps={{ complevelItem2: open }} shown={shown} />
    )
  if (kind === 'quiz')
    return (
      <LayoutScreen layout="complevelItem3" texts={{ Unit1: unit }} taps={{ complevelItem3: open }} shown={shown} />
    )
  // May be absent, and then its node stays empty.
  const way = wayThrough(item)
  return (
    <LayoutScreen
      layout="complevelItem1"
      shown={shown}
      pictures={{ comp_image_boy: addressOnHost(coverOf(item)) }}
      texts={{ 'Unit1-L1': `${unit}-L${item.courseNo}`, title: item.title }}
      taps={{ complevelItem1: open }}
      nodes={{ 'Frame 2090052871': () => way && <WayThrough {...way} /> }}
    />
  )
})
