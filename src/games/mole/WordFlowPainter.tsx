import './wordFlow.css'
import type { FlowWord } from './questions'

/** What is there is bright, what is missing pale, and the gap that the next mole fills lies on orange. */
export const WordFlowPainter = ({ words }: { words: readonly FlowWord[] }) =>
  words.map(({ text, state }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a word may come twice, and only its place tells them apart
    <span key={place} className="flow-word" data-state={state}>
      {text}
    </span>
  ))
