import './notes.css'
import { cardPath } from '@/core/resources/courseAssets'
import { percentOf } from '@/core/texts'
import { PathImage } from '@/ui/pictures/PathImage'
import type { NoteLine } from './noteLines'

/** One page of the study notes. */
export const StudyNotesDayPage = ({ lines }: { lines: NoteLine[] }) => (
  <div className="note-page">
    {lines.map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a day's lines never change
      <Line key={index} line={line} />
    ))}
  </div>
)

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
              <PathImage path={cardPath(icon)} />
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
              <span>{percentOf(line.part)}</span>
            </p>
          </div>
        </div>
      )
  }
}
