import { observer } from 'mobx-react-lite'
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react'
import { letterNews } from '@/adventure'
import { addressOnHost } from '@/core/startup/serverConfig'
import { LayoutScreen, type PartName, usePartSize } from '@/layout'
import { debugLog } from '@/platform/log'
import { TurnedCards } from '@/ui/motion/TurnedCards'
import { HomeBackgroundEffect } from '@/ui/particles/HomeBackgroundEffect'
import { DragStrip } from '@/ui/scroll/DragStrip'
import type { StripMotion } from '@/ui/scroll/StripMotion'
import type { HomeIsland } from './HomeIsland'
import { beside, isDone, pathOf, type Stop } from './islandRules'
import { LessonNode } from './LessonNode'
import { Moq } from './Moq'

interface StateProps {
  state: HomeIsland
}

/** The world of one level at a time; the old one stays until the new one can be drawn. */
export const IslandPath = observer(({ state }: StateProps) => (
  <TurnedCards page={state.nextLevel} onTurn={state.levelIsThere}>
    {level => <World state={state} level={level} />}
  </TurnedCards>
))

/** How far the land behind the path moves, as a share of the path's own movement. */
const farAway = 0.05

/** How far outside the screen cards are drawn already. */
const nearby = 700
/** How far the path moves before more cards are drawn, a few at a time. */
const step = 350

/**
 * The stretch of the path whose cards are drawn. Cards that the child has seen stay, so that the way back takes less
 * work.
 */
function grown(seen: { from: number; to: number } | undefined, from: number, to: number) {
  // The path is new, or has jumped to the next lesson.
  if (!seen || from > seen.to || to < seen.from) return { from, to }
  if (from > seen.from - step && to < seen.to + step) return seen
  return { from: Math.min(seen.from, from), to: Math.max(seen.to, to) }
}

const World = observer(({ state, level }: StateProps & { level: number }) => {
  const land = useRef<HTMLDivElement>(null)
  const units = state.unitsOf(level)
  const path = useMemo(() => pathOf(units), [units])
  const [sight, setSight] = useState<{ from: number; to: number }>()
  const isNear = (x: number) => sight !== undefined && x > sight.from - nearby && x < sight.to + nearby

  const moved = (position: number, view: number) => {
    const behind = Math.max(0, position) * farAway
    if (land.current) land.current.style.transform = `translate3d(${-behind}px, 0, 0)`
    setSight(before => grown(before, position, position + view))
    if (state.level === level) state.onMapScroll(position, view)
  }

  const hold = useCallback((strip: StripMotion) => state.holdStrip(level, strip), [state, level])
  const past = useRef(0)
  return (
    <>
      <div ref={land} className="island-land">
        <LayoutScreen layout="islandWorld" fit="none" fills={{ islandWorld: `bg1/island_${level}` }} />
      </div>
      <HomeBackgroundEffect type={level} />
      <DragStrip
        onReady={hold}
        onMove={(position, beyond, view) => {
          past.current = beyond
          moved(position, view)
        }}
        onStop={() => debugLog('停止滑动')}
        onLetGo={() => state.pathLetGo(past.current)}
      >
        <div className="island-path" style={{ width: path.width }}>
          {path.stops
            .filter(({ x }) => isNear(x))
            .map(stop => (
              <StopOnPath key={stop.lesson.lessonId} state={state} stop={stop} />
            ))}
          {isNear(path.bookcase) && (
            <End state={state} level={level} bookcase={path.bookcase} signpost={path.signpost} />
          )}
          {state.level === level && <Moq state={state} />}
        </div>
      </DragStrip>
    </>
  )
})

/** A part of the path with its middle at x and its lower edge at `foot`. */
function Standing({ part, x, foot, children }: { part: PartName; x: number; foot: number; children: ReactNode }) {
  const size = usePartSize(part)
  if (!size) return null
  const { width, height } = size
  return (
    <div className="on-path" style={{ left: x - width / 2, top: foot - height, width, height }} data-card>
      {children}
    </div>
  )
}

const StopOnPath = observer(({ state, stop }: StateProps & { stop: Stop }) => {
  const { lesson, x, song } = stop
  const done = isDone(lesson)
  const book = state.books.get(lesson.lessonId)
  const cover = state.songOf(lesson)?.coverImageUri
  // Nearer to a song, the presents keep clear of the edge of a narrow screen that opens at the next lesson.
  const presents = x + beside + (song ? 26 : -18)
  return (
    <>
      <Standing part="islandPost" x={x} foot={948}>
        <LayoutScreen layout="islandPost" />
      </Standing>
      <Standing part="islandLesson" x={x} foot={796}>
        <LessonNode state={state} stop={stop} />
      </Standing>
      {done && (
        <Standing part="islandPresents" x={presents} foot={596}>
          <LayoutScreen
            layout="islandPresents"
            shown={{ book: book !== undefined, letter_new: letterNews.has(lesson.lessonId) }}
            taps={{ book: () => book && state.openBook(book), letter: () => state.openLetter(lesson) }}
          />
        </Standing>
      )}
      {song && (
        <Standing part="islandSong" x={song} foot={954}>
          <LayoutScreen
            layout="islandSong"
            pictures={{ img_song_label: cover && addressOnHost(cover) }}
            shown={{ closed: !done }}
            taps={{ song: () => state.openSong(lesson) }}
          />
        </Standing>
      )}
    </>
  )
})

const End = observer(
  ({ state, level, bookcase, signpost }: StateProps & Record<'level' | 'bookcase' | 'signpost', number>) => (
    <>
      <Standing part="islandBookcase" x={bookcase} foot={964}>
        <LayoutScreen layout="islandBookcase" taps={{ bookcase: state.openShelf }} />
      </Standing>
      <Standing part="islandSignpost" x={signpost} foot={956}>
        <LayoutScreen
          layout="islandSignpost"
          pictures={{ img_world_sign_2: `img_world_sign_${level + 1}` }}
          taps={{ next: () => state.goToNextWorld(level) }}
        />
      </Standing>
    </>
  ),
)
