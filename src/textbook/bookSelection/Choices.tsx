/*
 * Lists half-years, publishers and the books of the chosen publisher in one scrolling column. Taps
 * write to the shared state, and the lists derived from it shrink or grow in turn. Each part
 * observes the state by itself, so a tap redraws the marks that change and not every card.
 */
import '../textbook.css'
import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useDeferredValue, useMemo } from 'react'
import { byName, LayoutScreen } from '@/layout'
import { ScrollList } from '@/ui/scroll/ScrollList'
import type { Book } from '../bookApi'
import type { BookSelectionState } from './BookSelectionState'

interface StateProps {
  state: BookSelectionState
}

/** A scroll position beyond any list, which brings its end into sight. */
const farDown = 100_000

export const Choices = observer(({ state }: StateProps) => {
  const { publisher } = state
  // The mark of a tap comes at once; the books that change with it follow.
  const publishers = useDeferredValue(state.publishers)
  // Until the deferred render is done this is still the former list, so for a moment the cards can
  // belong to the previous half-year or publisher.
  const books = useDeferredValue(state.booksOfPublisher)
  // A new object arises only when the publisher changes, which brings the books at the end of the
  // column into sight. Choosing a book or a half-year keeps the same object, and before a
  // publisher is chosen there is none.
  const from = useMemo(() => (publisher ? { at: farDown } : undefined), [publisher])
  return (
    <ScrollList from={from}>
      <div className="book-choices">
        <HalfYears state={state} />
        {publishers.length > 0 && <h2>出版社</h2>}
        {publishers.map(name => (
          <Publisher key={name} state={state} name={name} />
        ))}
        {books.length > 0 && <h2>版本</h2>}
        {books.map(book => (
          <Series key={book.fullShortname} state={state} book={book} />
        ))}
      </div>
    </ScrollList>
  )
})

/**
 * Pairs each grade with the layout node that is tapped for it. The mark's name is built from the
 * number, such as grade_3.
 */
const grades = [
  [1, 'frame_1171277503'],
  [2, 'frame_1171277504'],
  [3, 'frame_1171277505'],
  [4, 'frame_1171277506'],
  [5, 'frame_1171277507'],
  [6, 'frame_1171277508'],
] as const

const HalfYears = observer(({ state }: StateProps) => {
  // chooseHalfYear is called without its object below, so it has to be bound to the state.
  const { halfYear, chooseHalfYear } = state
  return (
    <>
      <div className="half-year">
        <LayoutScreen
          layout="compGrade"
          shown={byName(grades, ([grade]) => [`grade_${grade}`, grade === halfYear.grade])}
          taps={byName(grades, ([grade, node]) => [node, () => chooseHalfYear({ grade })])}
        />
      </div>
      <div className="half-year">
        <LayoutScreen
          layout="compVersion"
          shown={{ volume_1: halfYear.volume === 1, volume_2: halfYear.volume === 2 }}
          taps={{
            frame_1171277509: () => chooseHalfYear({ volume: 1 }),
            frame_1171277510: () => chooseHalfYear({ volume: 2 }),
          }}
        />
      </div>
    </>
  )
})

/** Whether a condition holds, so that of a long list only those are drawn anew for which it changes. */
const isTrue = (condition: () => boolean) => computed(condition).get()

/**
 * Names with fewer characters than this get the narrow card: "外研社" has 3 and is short, "人民教育出版社"
 * has 7 and takes the wide one.
 */
const longName = 5

/**
 * When the publisher changes, only the card that loses the mark and the one that gains it are
 * drawn anew. The observer skips the others, since their props are the same and their condition
 * hasn't changed.
 */
const Publisher = observer(({ state, name }: StateProps & { name: string }) => {
  const chosen = isTrue(() => state.publisher === name)
  const choose = () => state.choosePublisher(name)
  // The key in texts is the name of the layout's text node, which differs between the two cards;
  // the publisher's name is put in its place.
  return name.length < longName ? (
    <div className="short-choice">
      <LayoutScreen
        layout="compPublisherItem1"
        texts={{ 重庆小学: name }}
        shown={{ chosen }}
        taps={{ compPublisherItem1: choose }}
      />
    </div>
  ) : (
    <div className="choice">
      <LayoutScreen
        layout="compPublisherItem2"
        texts={{ '牛津上海（五四学制）': name }}
        shown={{ chosen }}
        taps={{ compPublisherItem2: choose }}
      />
    </div>
  )
})

/**
 * The mark compares objects, not fields, so the chosen book must be the very one from the state's
 * list. A copy with equal contents wouldn't be marked.
 */
const Series = observer(({ state, book }: StateProps & { book: Book }) => (
  <div className="choice">
    <LayoutScreen
      layout="compBooksItem"
      texts={{ des: book.series }}
      shown={{ chosen: isTrue(() => state.chosen === book) }}
      taps={{ compBooksItem: () => state.choose(book) }}
    />
  </div>
))
