/*
 * Shows a `BookReader` as a book with leaves to turn, and passes taps on buttons, corners and
 * pictured things back to it. The reader holds all the state; the components here only draw its
 * open page, its lit word and its tapped thing. Each picture spans two halves, so its spread is
 * drawn once for each half and cut by the surrounding element.
 */
import './book.css'
import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { LeafBook } from '@/ui/book/LeafBook'
import { BookReader } from './BookReader'
import type { BookLine, BookPage, NamedThing } from './bookPages'

const BookScreen = ({ state }: { state: BookReader }) => {
  const leave = useWayBack()
  return (
    <LayoutScreen
      layout="pictureBook"
      fit="fitHeight"
      nodes={{ comp_book: () => <Leaves state={state} /> }}
      shown={{ before: state.open > 0, next: !state.isLast, skip: false, read: false, speak: false, again: false }}
      taps={{
        close: leave,
        before: () => state.turn(-1),
        next: () => state.turn(1),
        // Also works in the middle of a page: `readPage` silences the running voice and begins
        // again at the first line.
        listen: () => state.readPage(),
      }}
    />
  )
}

/** A leaf holds the right half of one picture, and behind it the left half of the next. */
const Leaves = observer(({ state }: { state: BookReader }) => (
  <LeafBook
    open={state.open}
    onTurn={state.turn}
    plainCorners
    page={number => {
      // Halves 0 and 1 show page 0, halves 2 and 3 show page 1; the odd one is the right half. A
      // number past the last page draws nothing.
      const index = Math.floor(number / 2)
      const page = state.pages[index]
      return (
        page && (
          <div className="book-half" data-right={number % 2 === 1}>
            <Spread {...{ state, page, index }} />
          </div>
        )
      )
    }}
  />
))

interface SpreadProps {
  state: BookReader
  page: BookPage
  index: number
}

const Spread = observer(({ state, page, index }: SpreadProps) => {
  // Neighbouring spreads can be drawn too, so the lit word, the name and the taps are tied to the
  // open one.
  const isOpen = state.open === index
  const tapped = isOpen ? state.tapped : undefined
  return (
    <div className="book-spread">
      <div className="book-picture">
        {page.picture && <img src={page.picture} alt="" draggable={false} />}
        {page.things.map((thing, at) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: a page never changes
            key={at}
            type="button"
            className="book-thing"
            aria-label={thing.name}
            style={placeOf(thing)}
            onClick={() => isOpen && state.tap(thing)}
          />
        ))}
        {tapped && <Name thing={tapped} />}
      </div>
      <div className="book-lines" data-alone={page.lines.length === 1}>
        {page.lines.map((line, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page never changes
          <Line key={at} line={line} heard={isOpen && state.heard?.line === at ? state.heard.word : undefined} />
        ))}
      </div>
      <span className="book-number">
        {index + 1}/{state.pages.length}
      </span>
    </div>
  )
})

/**
 * React takes plain numbers as pixels, so the boxes have to be measured in the pixels of the
 * unscaled picture element.
 */
const placeOf = ({ box: { x, y, width, height } }: NamedThing) => ({ left: x, top: y, width, height })

/** Above what was tapped, and always within the picture. */
const Name = ({ thing }: { thing: NamedThing }) => {
  // The name is centred over the box and 130 above its top, but no higher than 20: a box at y 400
  // gives 270, one at y 100 gives 20.
  const { x, y, width } = thing.box
  return (
    <span className="book-name" style={{ left: x + width / 2, top: Math.max(20, y - 130) }}>
      <img src="/assets/x/images/figmas/img_thing_speaker.png" alt="" />
      {thing.name}
    </span>
  )
}

/**
 * Lines of 17 to 32 characters get neither mark, as undefined leaves the attribute out. `heard` is
 * an index into the words split at white space, so word times have to be counted the same way.
 */
const Line = ({ line, heard }: { line: BookLine; heard: number | undefined }) => (
  <p data-long={line.text.length > 32 || undefined} data-short={line.text.length < 17 || undefined}>
    {line.text.split(/\s+/).map((word, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a line never changes
      <span key={at} data-heard={at === heard}>
        {word}
      </span>
    ))}
  </p>
)

export default screen(BookReader, BookScreen)
