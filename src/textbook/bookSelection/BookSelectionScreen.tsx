/*
 * Frames the book choice with the cover, the back button and the button to go on. The choices are
 * drawn by their own component from the same state, while this one follows only the chosen book
 * and the cover.
 */
import { useMemo } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { BookSelectionState } from './BookSelectionState'
import { Choices } from './Choices'

interface StateProps {
  state: BookSelectionState
}

const BookSelectionScreen = ({ state }: StateProps) => {
  // The same nodes object is kept until the state itself is replaced, so a newly chosen book
  // doesn't create another one.
  const nodes = useMemo(() => ({ frame_1171278513: () => <Choices state={state} /> }), [state])
  // Exactly one of two frames is shown, depending on whether a book is chosen. Both call goOn,
  // which itself handles the case without a book.
  const { chosen, cover, goOn } = state
  return (
    <LayoutScreen
      layout="bookGoal"
      fit="fitHeight"
      nodes={nodes}
      pictures={{ img_book: cover }}
      shown={{ frame_1171278700: chosen !== undefined, frame_1171278757: chosen === undefined }}
      taps={{ btn_back: () => popCurrentPage(), frame_1171278700: goOn, frame_1171278757: goOn }}
    />
  )
}

export default screen(BookSelectionState, BookSelectionScreen)
