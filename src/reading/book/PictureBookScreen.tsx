/*
 * Shows a picture book that is leafed through, with a drum of picked words, a microphone and
 * buttons, all driven by one PictureBookReader. The screen works out from the reader's state which
 * buttons appear; taps go back to the reader, and the observer components redraw what has changed.
 * The book asks for its sides by number, and both sides of an opening draw the same spread. Marks
 * of words are looked up by their place in the whole page, not in their line.
 */
import './book.css'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { PageStackContext } from '@/core/routes/PageContext'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { markOf } from '@/media/speech'
import { LeafBook } from '@/ui/book/LeafBook'
import { patience } from '@/ui/microphone/Listening'
import { MicrophoneTurn } from '@/ui/microphone/MicrophoneTurn'
import { Drum, type PickedWords, PickedWordsLayer } from '@/words'
import { OwnRecord, Stars } from './BookEnd'
import type { BookLine, BookPage, NamedThing } from './bookPages'
import { PictureBookReader } from './PictureBookReader'

const PictureBookScreen = ({ state }: { state: PictureBookReader }) => {
  const stack = useContext(PageStackContext)
  const { child, open, atEnd, reads, replays } = state
  const isRead = !!child.readings.get(open)?.words.length
  const isQuiet = !child.listening && !replays && !atEnd
  // A page leads on when the child doesn't read, or once its reading holds at least one word. Next
  // needs this and quiet; otherwise skip takes its place, so while the child is listened to, even
  // a page read before offers skip. During replays and at the end neither is shown.
  const leadsOn = !reads || isRead
  return (
    <>
      <LayoutScreen
        layout="pictureBook"
        fit="fitHeight"
        nodes={{
          comp_drum: () => <BookDrum state={state} />,
          comp_book: () => <Leaves state={state} />,
          comp_microphone: () => <Microphone state={state} />,
        }}
        shown={{
          before: open > 0 && !replays,
          next: isQuiet && leadsOn,
          skip: !replays && !atEnd && !(isQuiet && leadsOn),
          buttons: isQuiet,
          read: leadsOn,
          speak: !leadsOn,
        }}
        taps={{
          close: () => {
            // The reader may use up the step back itself; only when back() returns false is the
            // page closed, handing over the result.
            if (!state.back()) stack?.pop(state.result)
          },
          before: () => state.turn(-1),
          next: () => state.turn(1),
          skip: () => state.turn(1),
          listen: state.readPage,
          read: state.hearChild,
          speak: state.hearChild,
        }}
      />
      <PickedWordsLayer words={state.words} />
    </>
  )
}

const BookDrum = observer(
  ({ state: { words, learnWords } }: { state: PictureBookReader }) =>
    words.picked.length > 0 && <Drum words={words} onTap={learnWords} />,
)

/**
 * Listening can be set without being open: the buttons are hidden then, but no microphone appears.
 */
const Microphone = observer(({ state: { child } }: { state: PictureBookReader }) =>
  child.listening?.isOpen ? (
    <div className="book-microphone">
      <MicrophoneTurn
        loudness={child.listening.loudness}
        spoken={child.listening.spoken}
        seconds={patience.maxRecordSeconds}
      />
    </div>
  ) : null,
)

/** The leaves of the book. Each has the right half of one picture, and on its back the left half of the next one. */
const Leaves = observer(({ state }: { state: PictureBookReader }) => (
  <LeafBook
    open={state.open}
    onTurn={state.turn}
    plainCorners
    page={number => {
      // Two numbers share one picture, the even one for the left side and the odd one for the
      // right: 4 and 5 both give index 2. In a book of 3 pages, 6 and 7 give index 3, one past the
      // last page, and show the child's record and the stars; higher numbers give false.
      const index = Math.floor(number / 2)
      const isRight = number % 2 === 1
      const page = state.pages[index]
      if (!page)
        return index === state.pages.length && (isRight ? <Stars state={state} /> : <OwnRecord state={state} />)
      return (
        <div className="book-half" data-right={isRight}>
          <Spread state={state} page={page} index={index} />
        </div>
      )
    }}
  />
))

interface SpreadProps {
  state: PictureBookReader
  page: BookPage
  index: number
}

const Spread = observer(({ state, page, index }: SpreadProps) => {
  // The reader holds one tapped thing and one heard word for the whole book, so a spread that
  // isn't open must ignore them.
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
            onClick={() => {
              if (isOpen) void state.tap(thing)
            }}
          />
        ))}
        {tapped && <Name thing={tapped} />}
      </div>
      <div className="book-lines" data-alone={page.lines.length === 1}>
        {page.lines.map((line, at) => (
          <TappableParagraph
            // biome-ignore lint/suspicious/noArrayIndexKey: a page never changes
            key={at}
            line={line}
            words={state.words}
            heardWord={isOpen && state.heardWord?.line === at ? state.heardWord.word : undefined}
            markOf={word => markOfWord(state, index, wordsBefore(page, at) + word)}
          />
        ))}
      </div>
      <span className="book-number">
        {index + 1}/{state.pages.length}
      </span>
    </div>
  )
})

const wordsOf = ({ text }: BookLine) => text.split(/\s+/)
/**
 * Readings count words through the whole page: after a first line of 4 words, word 1 of the second
 * line is 4 + 1 = 5.
 */
const wordsBefore = ({ lines }: BookPage, line: number) => lines.slice(0, line).flatMap(wordsOf).length

/** The mark of a word: while the child reads, whether it was heard; afterwards how it went. */
function markOfWord({ child, open }: PictureBookReader, page: number, word: number): string | undefined {
  // heardWords is a count from the start of the page: at 3, words 0, 1 and 2 are marked. Marks of
  // an earlier reading are hidden meanwhile.
  if (child.listening) return page === open && word < child.heardWords ? 'heard' : undefined
  const read = child.readings.get(page)?.words[word]
  // The check is on the word's entry, not its score, so a score of 0 still gets a mark.
  return read && markOf(read.score)
}

const placeOf = ({ box: { x, y, width, height } }: NamedThing) => ({ left: x, top: y, width, height })

/** The name of a tapped thing, above the thing and always within the picture. */
const Name = ({ thing }: { thing: NamedThing }) => {
  const { x, y, width } = thing.box
  // The name starts 130 above the thing, but never higher than 20: a y of 400 gives 270, a y of
  // 100 gives 20.
  return (
    <span className="book-name" style={{ left: x + width / 2, top: Math.max(20, y - 130) }}>
      <img src="/assets/x/images/figmas/img_thing_speaker.png" alt="" />
      {thing.name}
    </span>
  )
}

/**
 * Both heardWord and markOf count words from 0 within the line. The index of a button serves as
 * that count, so the parts of a line must match its words as split at white space, or marks land
 * on the wrong words.
 */
interface LineProps {
  line: BookLine
  heardWord: number | undefined
  markOf: (word: number) => string | undefined
  words: PickedWords
}

/** A line of the book, whose words can be tapped to learn them. */
const TappableParagraph = observer(({ line, heardWord, markOf, words }: LineProps) => (
  <p data-long={line.text.length > 32 || undefined} data-short={line.text.length < 17 || undefined}>
    {words.partsOf(line.text).map(({ text, word }, at) => (
      <button
        // biome-ignore lint/suspicious/noArrayIndexKey: a line never changes
        key={at}
        type="button"
        disabled={!word}
        data-heard={at === heardWord}
        data-mark={markOf(at)}
        data-picked={word && words.isPicked(word)}
        onClick={() => {
          if (word) words.toggle(word)
        }}
      >
        {text}
      </button>
    ))}
  </p>
))

export default screen(PictureBookReader, PictureBookScreen)
