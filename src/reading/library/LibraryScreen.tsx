/*
 * Draws the library page for picture books, songs and stories, which share one layout and differ
 * in their cards. The state gives the items, the place to scroll to and the lit level; scrolling
 * and taps go back to it. Both kinds of card get their pictures, marks and tap from one hook, and
 * they are observers, so a change in the state can redraw a card by itself.
 */
import './library.css'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen, usePartSize } from '@/layout'
import { DrawnList } from '@/ui/scroll/DrawnList'
import { coverOnHost } from '../coverOnHost'
import { isOpen } from '../readingState'
import { LibraryPage } from './LibraryPage'
import { ShelfStar } from './ShelfStar'
import type { Shelved } from './shelves'

const levels = [1, 2, 3, 4, 5] as const
/** The width of the beads beside the shelves, in design pixels. */
const side = 190
/** The number of books in a row, one row for each unit. They fill the shelf's width, unless they would get too large. */
const columns = 3
/**
 * The share of its column that a card fills; the rest is the space between the cards, as the list
 * itself has a gap of 0.
 */
const filled = 0.94
/**
 * The limit for a card's scale on wide screens.
 */
const largest = 1.15
/**
 * The number of binding pictures, used in turn: the book with index 7 gets img_binding_1.
 */
const bindings = 6
const titles = { library: '绘本馆', music: '儿歌', story_fm: '故事', sound_fm: '儿歌' }

const LibraryScreen = ({ state }: { state: LibraryPage }) => {
  const leave = useWayBack()
  const hasBooks = state.category === 'library'
  const part = hasBooks ? 'compBook' : 'compSong'
  // There may be no size yet; the scale is then worked out from a room of 1.
  const card = usePartSize(part)
  const isSpecial = state.shelf === 'special'
  return (
    <LayoutScreen
      layout="library"
      fit="fitHeight"
      texts={{ title: titles[state.category] }}
      nodes={{
        // With a width of 1090, 900 remain beside the beads. Three cards of 300 make the room 1
        // and the scale 0.94. A room of 1.3 would give 1.222, so the limit of 1.15 applies. The
        // star reports its way as a share of the width: 0.5 times 3 columns, rounded down, makes
        // book 1 hop.
        shelves: ({ width }) => {
          const room = card ? (width - side) / (columns * card.width) : 1
          return (
            <div className="library-shelves" style={{ left: side }}>
              <DrawnList
                part={part}
                items={state.items}
                row={(item, index) =>
                  hasBooks ? (
                    <BookCoverCard state={state} item={item} index={index} />
                  ) : (
                    <Song state={state} item={item} />
                  )
                }
                columns={columns}
                gap={0}
                scale={Math.min(room * filled, largest)}
                onShelves
                shownFirst={state.from}
                shownFor={state.ways}
                onShown={state.onGridScroll}
              />
              {isSpecial && <ShelfStar onPass={part => state.passBy(Math.floor(part * columns))} />}
            </div>
          )
        },
      }}
      shown={{
        ...byName(levels, level => [`here_${level}`, level === state.level]),
        special: hasBooks,
        way_to_special: hasBooks,
        here_special: isSpecial,
      }}
      taps={{
        btn_back: leave,
        ...byName(levels, level => [`level_${level}`, () => state.goToLevel(level)]),
        special: state.goToSpecial,
      }}
    />
  )
}

interface CardProps {
  state: LibraryPage
  item: Shelved
}

const BookCoverCard = observer(({ state, item, index }: CardProps & { index: number }) => {
  // Here open tells whether the book is unlocked; it isn't the item's own method that opens it.
  // The hopping mark below becomes undefined instead of false, because React would write false
  // into the data attribute as text.
  const { isCurrent, open, ...card } = useCard(state, item)
  const { title, progress = 0, isDone } = item
  // The badge is left out for locked, finished and current books. For the others, progress 0 shows
  // "new" and anything above it "reading", so the two never appear together.
  const hasBadge = open && !isCurrent && !isDone
  return (
    <div className="library-book" data-hops={state.hopping === index || undefined}>
      <LayoutScreen
        layout="compBook"
        texts={{ title, percent: `${progress}%` }}
        pictures={{ ...card.pictures, img_binding: `img_binding_${index % bindings}` }}
        shown={{ ...card.shown, new: hasBadge && progress === 0, reading: hasBadge && progress > 0 }}
        taps={{ compBook: card.tap }}
      />
    </div>
  )
})

const Song = observer(({ state, item }: CardProps) => {
  const { pictures, shown, tap } = useCard(state, item)
  return (
    <LayoutScreen
      layout="compSong"
      texts={{ title: item.title }}
      pictures={pictures}
      shown={shown}
      taps={{ compSong: tap }}
    />
  )
})

/** The common props of book and record cards. */
function useCard(state: LibraryPage, item: Shelved) {
  // This calls useContext, so it must run unconditionally while a card is drawn. It also reads the
  // state there, which is what lets the observer cards follow it.
  const stack = useContext(PageStackContext)
  const open = isOpen(item)
  // Compares the objects themselves, not their ids. The current item is looked up among the
  // lessons, so the item passed in must come from the state's present shelves.
  const isCurrent = state.current === item
  return {
    open,
    isCurrent,
    pictures: { img_boy: coverOnHost(item.cover) },
    shown: { done: open && item.isDone, locked: !open, current: isCurrent, play: isCurrent },
    // Without a page stack a tap does nothing. A locked item still passes its tap on, since the
    // state answers it with a message.
    tap: () => stack && state.open(item, stack),
  }
}

export default screen(LibraryPage, LibraryScreen)
