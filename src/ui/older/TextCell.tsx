import './textCell.css'
import { fontSizeForTextLength } from './fontSizeForTextLength'

const smallestReadable = 30

interface TextCellProps {
  text?: string
  index: number
  onChoose: (index: number) => void
}

/** One of a table of short texts: the longer, the smaller. */
export function TextCell({ text = '', index, onChoose }: TextCellProps) {
  return (
    <button
      type="button"
      className="bare text-cell"
      style={{ fontSize: Math.max(smallestReadable, fontSizeForTextLength(text.length) * 3) }}
      onClick={() => onChoose(index)}
    >
      {text}
    </button>
  )
}
