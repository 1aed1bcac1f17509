import { observer } from 'mobx-react-lite'
import { useCallback, useLayoutEffect, useRef } from 'react'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { LeafBook } from '@/ui/book/LeafBook'
import { belongsAbove, type NoteLine, pagesOf } from './noteLines'
import { StudyNotes } from './StudyNotes'
import { StudyNotesDayPage } from './StudyNotesDayPage'

export default screen(StudyNotes, ({ state }) => (
  <LayoutScreen
    layout="studyNotes"
    fit="fitHeight"
    nodes={{ comp_book: () => <Book state={state} /> }}
    shown={{ parents: !serverConfig.reviewMode, frame_427320648: state.open < 0 }}
    taps={{ btn_back: () => popCurrentPage(), frame_427320648: state.toToday, parents: state.showParents }}
  />
))

const Book = observer(({ state }: { state: StudyNotes }) => {
  const { days, measured, open } = state
  const next = days[measured]
  const draw = useCallback(
    (number: number) => {
      const lines = state.pageAt(number)
      return lines && <StudyNotesDayPage lines={lines} />
    },
    [state],
  )
  return (
    <>
      {next && <Measured key={measured} lines={next} onPages={state.dayIsMeasured} />}
      <LeafBook open={open} onTurn={state.turn} page={draw} />
    </>
  )
})

/** Lays out the lines out of sight, to see how high each of them is. */
function Measured({ lines, onPages }: { lines: NoteLine[]; onPages(pages: NoteLine[][]): void }) {
  const element = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const drawn = [...(element.current?.firstElementChild?.children ?? [])]
    const heights = drawn.map(line => (line instanceof HTMLElement ? line.offsetHeight : 0))
    const linesAt = (indexes: number[]) => indexes.map(index => lines[index]).filter(line => line !== undefined)
    onPages(pagesOf(heights, lines.map(belongsAbove)).map(linesAt))
  }, [lines, onPages])
  return (
    <div ref={element} className="measured-notes">
      <StudyNotesDayPage lines={lines} />
    </div>
  )
}
