/*
 * Connects the nodes of the trialEntries layout with the way back and with TrialPage's lesson,
 * song and book.
 */
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { TrialPage } from './TrialPage'

export default screen(TrialPage, ({ state }) => (
  <LayoutScreen
    layout="trialEntries"
    fit="fitHeight"
    taps={{ btn_back: useWayBack(), adventure: state.openLesson, song: state.playSong, book: state.readBook }}
  />
))
