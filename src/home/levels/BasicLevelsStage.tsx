/*
 * Shows the courses of one level as cards on a sliding strip, framed by facts about the level and
 * buttons. `HomeCourseMap` holds the level, the courses and the refused card; the card components
 * observe it and pass taps back. Strip and state talk both ways: the state receives a function
 * that moves the strip to a card, while the strip reports its moves and stops to the state. Each
 * card picks its layout by its kind.
 */
import './levels.css'
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { ensureLevelInfo, levelCount } from '@/core/study/levels'
import type { CourseItem } from '@/core/study/studyApi'
import { LayoutScreen, livingClass, preloadLayouts } from '@/layout'
import { DragStrip } from '@/ui/scroll/DragStrip'
import type { StripMotion } from '@/ui/scroll/StripMotion'
import { useDrawnRows } from '@/ui/scroll/useDrawnRows'
import { type CardKind, cardKind, cardMarks, coverOf, isCurrent, riverBesideLevel, wayThrough } from './cardRules'
import { HomeCourseMap } from './HomeCourseMap'
import { placesAround } from './placesAround'
import { WayThrough } from './WayThrough'

// Whoever fetches this page ahead of time gets what it shows as well.
preloadLayouts('BasicLevelInfos', 'complevel1', 'complevel2', 'complevel3')
// Starts as soon as the module loads; the empty catch keeps a failure from becoming an unhandled
// rejection.
ensureLevelInfo().catch(() => {})

interface Shown {
  state: HomeCourseMap
}

/** The home page. */
const BasicLevelsStage = ({ state }: Shown) => {
  const { shownLevel, info, courses, planLevel } = state
  // The node function stays the same until the state object changes; `LevelCards` follows changes
  // inside that state by itself.
  const nodes = useMemo(() => ({ compLevelGroups: () => <LevelCards state={state} /> }), [state])
  const taps = useMemo(() => placesAround(state), [state])
  const river = riverBesideLevel(shownLevel)
  return (
    <LayoutScreen
      layout="BasicLevelInfos"
      fit="fitHeight"
      fills={{ BasicLevelInfos: river.background }}
      nodes={nodes}
      taps={taps}
      pictures={{ img_bank_jqqm: river.bank, img_avatar_mr: state.avatar }}
      shown={{
        'Frame 1171279447': !serverConfig.reviewMode,
        'Frame 11712781394': !serverConfig.reviewMode,
        'Frame 117127839311': shownLevel <= 5,
        'Frame 2090052703': shownLevel === planLevel,
        btn_jbqh_l: shownLevel > 1,
        btn_jbqh_r: shownLevel < levelCount,
      }}
      texts={{
        '7': state.daysNeeded,
        'Level 1': info?.level,
        剑桥启蒙: info?.cambridge_alignment,
        school: info?.china_school_grade ?? undefined,
        '600': info?.listening_vocabulary_de_duplicated ?? '-',
        '120': info?.listening_sentence_patterns_cumulative ?? '-',
        percent: `${state.studied}/${courses.length}`,
      }}
      progress={{ 'Rectangle 58404': state.progress }}
    />
  )
}

/** Cards that slide behind the sign on the left go out of sight there. */
function fadeBehindSign(list: HTMLElement | null, position: number): void {
  for (const card of list?.children ?? []) {
    if (!(card instanceof HTMLElement)) continue
    // `left` counts from the list, which begins 498 into the strip. With the strip at 118, a card
    // at left 0 stands at 380 and gets (380 - 280) / 200 = 0.5.
    const x = besideSign + Number.parseFloat(card.style.left) - position
    const seen = Math.min(1, Math.max(0, (x - 280) / 200))
    card.style.opacity = seen === 1 ? '' : `${seen}`
    // Below half opacity a card takes no more taps; at exactly 0.5 it still does.
    card.inert = seen < 0.5
  }
}

/**
 * Serves as the list's padding and in the fading sum alike; the two must agree, or cards fade at
 * the wrong place.
 */
const besideSign = 498

const LevelCards = observer(({ state }: Shown) => {
  const { shownLevel, courses } = state
  const list = useRef<HTMLDivElement>(null)
  // Kept as state rather than in a ref, so that the effect below runs once the strip is ready.
  const [strip, setStrip] = useState<StripMotion>()
  const { step, rows, space, moved } = useDrawnRows({
    items: courses,
    part: 'complevel1',
    gap: 48,
    across: true,
    row: item => {
      const kind = cardKind(item, shownLevel)
      // An item without a kind gets no card.
      return kind && <LevelCard {...{ state, item, kind }} />
    },
  })
  // The function handed over holds the present `step`, so a new one is handed over whenever that
  // changes. With a step of 400, card 3 lies at 1200.
  useEffect(() => {
    if (strip)
      state.holdStrip((card, gliding) => {
        if (gliding) void strip.glideTo(card * step)
        else strip.jumpTo(card * step)
      })
  }, [state, strip, step])
  // A card that comes in takes the place of one that has faded.
  useLayoutEffect(() => fadeBehindSign(list.current, strip?.position ?? 0))
  return (
    <DragStrip
      onReady={setStrip}
      onMove={(position, past, view) => {
        state.stripMoved(past)
        moved(position, view)
        // This reaches only the cards already in the document; those that `moved` brings in are
        // faded by the layout effect after their render.
        fadeBehindSign(list.current, position)
      }}
      onStop={state.stripStopped}
    >
      <div className="level-cards" style={{ paddingLeft: besideSign }}>
        <div ref={list} className="drawn-rows" style={space}>
          {rows}
        </div>
      </div>
    </DragStrip>
  )
})

interface Card extends Shown {
  item: CourseItem
  kind: CardKind
}

const LevelCard = observer(({ state, item, kind }: Card) => {
  // Being current comes first: a current card never gets the 'refused' class.
  const mood = isCurrent(item)
    ? `current ${livingClass('beats')}`
    : state.refusedCourse === item.courseId
      ? 'refused'
      : ''
  return (
    <div className={`level-card ${mood}`} data-card={item.courseId} data-state={item.lockStatus}>
      <CardFace {...{ state, item, kind }} />
    </div>
  )
})

const CardFace = observer(({ state, item, kind }: Card) => {
  const open = () => state.openCard(item, kind)
  const { pictures, shown } = cardMarks(item)
  const unit = `Unit${item.unitNo}`
  if (kind === 'review')
    return (
      <LayoutScreen layout="complevel2" {...{ pictures, shown }} texts={{ Unit2: unit }} taps={{ complevel2: open }} />
    )
  if (kind === 'quiz')
    return (
      <LayoutScreen layout="complevel3" {...{ pictures, shown }} texts={{ Unit2: unit }} taps={{ complevel3: open }} />
    )
  // Only kinds other than review and quiz get this far; where `wayThrough` gives nothing, its
  // place in the layout stays empty.
  const way = wayThrough(item)
  return (
    <LayoutScreen
      layout="complevel1"
      shown={shown}
      pictures={{ ...pictures, img_boy: serverConfig.resourceSourceUrl + coverOf(item) }}
      texts={{ 'Unit2-L5': `${unit}-L${item.courseNo}`, title: item.title }}
      taps={{ complevel1: open }}
      nodes={{ 'Frame 2090052863': () => way && <WayThrough {...way} /> }}
    />
  )
})

export default screen(HomeCourseMap, BasicLevelsStage)
