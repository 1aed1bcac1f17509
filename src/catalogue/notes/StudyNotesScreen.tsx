import './notes.css'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef } from 'react'
import { cardPath } from '@/core/resources/courseAssets'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { serverConfig } from '@/core/startup/serverConfig'
import { LayoutScreen } from '@/layout'
import { LeafBook } from '@/ui/book/LeafBook'
import { type NoteLine, pagesOf } from './noteLines'
import { StudyNotes } from './StudyNotes'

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
  return (
    <>
      {next && <Measured key={measured} lines={next} onPages={state.dayIsMeasured} />}
      <LeafBook
        open={open}
        onTurn={state.turn}
        page={number => {
          const lines = state.pageAt(number)
          return lines && <Page lines={lines} />
        }}
      />
    </>
  )
})

const Page = ({ lines }: { lines: NoteLine[] }) => (
  <div className="note-page">
    {lines.map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a day's lines never change
      <Line key={index} line={line} />
    ))}
  </div>
)

/** Out of sight, to see how high each line is. */
function Measured({ lines, onPages }: { lines: NoteLine[]; onPages(pages: NoteLine[][]): void }) {
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const drawn = [...(place.current?.firstElementChild?.children ?? [])]
    const heights = drawn.map(line => (line instanceof HTMLElement ? line.offsetHeight : 0))
    onPages(pagesOf(heights).map(page => page.flatMap(index => lines[index] ?? [])))
  }, [lines, onPages])
  return (
    <div ref={place} className="measured-notes">
      <Page lines={lines} />
    </div>
  )
}

function Line({ line }: { line: NoteLine }) {
  switch (line.kind) {
    case 'date':
    case 'heading':
      return <p className={line.kind}>{line.text}</p>
    case 'nothing':
      return (
        <div className="nothing">
          <p>{line.text}</p>
          <img src="/assets/x/images/studyNotes/img-2.png" alt="" />
        </div>
      )
    case 'done':
      return (
        <div className="done">
          <img src={line.icon} alt="" />
          <p>{line.text}</p>
        </div>
      )
    case 'words':
      return (
        <div className="words">
          {line.words.map(({ word, icon }) => (
            <figure key={word}>
              <span style={{ backgroundImage: `url("${serverConfig.resourceSourceUrl}${cardPath(icon)}")` }} />
              <figcaption>{word}</figcaption>
            </figure>
          ))}
        </div>
      )
    case 'pack':
      return (
        <div className="done">
          <img src="/assets/x/images/studyNotes/icon-4.png" alt="" />
          <div>
            <p>{line.text}</p>
            <div className="bar">
              <div style={{ width: `${100 * line.part}%` }} />
            </div>
            <p className="figures">
              <span>完成{line.learnt}个</span>
              <span>{Math.floor(100 * line.part)}%</span>
            </p>
          </div>
        </div>
      )
  }
}
