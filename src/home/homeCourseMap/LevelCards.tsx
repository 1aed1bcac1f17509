import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { addressOnHost } from '@/core/startup/serverConfig'
import type { CourseItem } from '@/core/study/courseItem'
import { coverOf } from '@/core/study/studyApi'
import { LayoutScreen } from '@/layout'
import { cardMovement } from '@/ui/motion/cardMovement'
import { TurnedCards } from '@/ui/motion/TurnedCards'
import { DragStrip } from '@/ui/scroll/DragStrip'
import type { StripMotion } from '@/ui/scroll/StripMotion'
import { useDrawnRows } from '@/ui/scroll/useDrawnRows'
import { type CardKind, cardKind, cardMarks, isCurrent, wayThrough } from '../course/cardRules'
import { WayThrough } from '../course/WayThrough'
import type { HomeCourseMap } from './HomeCourseMap'

interface StateProps {
  state: HomeCourseMap
}

const besideSign = 498
const cardWidth = 480
const usualGap = 48

/**
 * The gap between two cards. Where less than a third of the next card would be in sight, it is wider, and hides that
 * card.
 */
function gapIn(view: number): number {
  const room = view - besideSign
  const whole = Math.floor((room - usualGap) / (cardWidth + usualGap))
  const seen = (room - usualGap) % (cardWidth + usualGap)
  return whole < 1 || seen > cardWidth / 3 ? usualGap : (room - whole * cardWidth) / (whole + 1)
}

/** Cards that slide behind the sign on the left go out of sight there. */
function fadeBehindSign(list: HTMLElement | null, position: number): void {
  for (const card of list?.children ?? []) {
    if (!(card instanceof HTMLElement)) continue
    const x = besideSign + Number.parseFloat(card.style.left) - position
    const seen = Math.min(1, Math.max(0, (x - 280) / 200))
    card.style.opacity = seen === 1 ? '' : `${seen}`
    card.inert = seen < 0.5
  }
}

/** The cards of the level in sight, in a row. Each level has a row of its own. */
export const LevelCards = observer(({ state }: StateProps) => (
  <TurnedCards page={state.nextLevel} onTurn={state.levelIsThere}>
    {level => <LevelRow state={state} level={level} />}
  </TurnedCards>
))

const LevelRow = observer(({ state, level }: StateProps & { level: number }) => {
  const list = useRef<HTMLDivElement>(null)
  const [motion, setMotion] = useState<StripMotion>()
  const [gap, setGap] = useState(usualGap)
  // A level that has been forgotten keeps its cards until they are out of sight.
  const courses = useRef<CourseItem[]>([])
  courses.current = state.coursesOf(level) ?? courses.current
  const { step, rows, space, moved } = useDrawnRows({
    items: courses.current,
    part: 'complevel1',
    gap,
    across: true,
    row: item => {
      const kind = cardKind(item, level)
      return kind && <LevelCard state={state} item={item} kind={kind} />
    },
  })
  useEffect(() => {
    if (!motion) return
    motion.jumpTo(state.currentCard * step)
    state.strip.holdRow(level, (card, gliding) => {
      if (gliding) void motion.glideTo(card * step)
      else motion.jumpTo(card * step)
    })
  }, [state, level, motion, step])
  // A card that comes in takes the place of one that has faded.
  useLayoutEffect(() => fadeBehindSign(list.current, motion?.position ?? 0))
  return (
    <DragStrip
      onReady={setMotion}
      onMove={(position, past, view) => {
        state.strip.moved(past, position)
        moved(position, view)
        setGap(gapIn(view))
        fadeBehindSign(list.current, position)
      }}
      onStop={() => state.strip.stopped()}
    >
      <div className="level-cards" style={{ paddingLeft: besideSign }}>
        <div ref={list} className="drawn-rows" style={space}>
          {rows}
        </div>
      </div>
    </DragStrip>
  )
})

interface Card extends StateProps {
  item: CourseItem
  kind: CardKind
}

const LevelCard = observer(({ state, item, kind }: Card) => {
  const isNow = isCurrent(item)
  const movement = cardMovement({ isRefused: state.refusal.of === item.courseId, isCurrent: isNow })
  return (
    <div
      className={`level-card ${isNow ? 'current' : ''} ${movement}`}
      data-card={item.courseId}
      data-state={item.lockStatus}
    >
      <CardFace state={state} item={item} kind={kind} />
    </div>
  )
})

const CardFace = observer(({ state, item, kind }: Card) => {
  const open = () => state.openCard(item, kind)
  const { pictures, shown } = cardMarks(item)
  const unit = `Unit${item.unitNo}`
  if (kind === 'review')
    return (
      <LayoutScreen
        layout="complevel2"
        pictures={pictures}
        shown={shown}
        texts={{ Unit2: unit }}
        taps={{ complevel2: open }}
      />
    )
  if (kind === 'quiz')
    return (
      <LayoutScreen
        layout="complevel3"
        pictures={pictures}
        shown={shown}
        texts={{ Unit2: unit }}
        taps={{ complevel3: open }}
      />
    )
  const way = wayThrough(item)
  return (
    <LayoutScreen
      layout="complevel1"
      shown={shown}
      pictures={{ ...pictures, img_boy: addressOnHost(coverOf(item)) }}
      texts={{ 'Unit2-L5': `${unit}-L${item.courseNo}`, title: item.title }}
      taps={{ complevel1: open }}
      nodes={{ 'Frame 2090052863': () => way && <WayThrough {...way} /> }}
    />
  )
})
