import './wordFlow.css'
import type { FlowWord } from './questions'

/** The text with its gaps: known parts are bright, missing ones pale, and the gap that comes next is on orange. */
export const WordFlowPainter = ({ words }: { words: readonly FlowWord[] }) =>
  words.map(({ text, state }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a word may come twice, and only its place tells them apart
    <span key={index} className="flow-word" data-state={state}>
      {text}
    </span>
  ))
