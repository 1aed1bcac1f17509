import './highlightedCaption.css'

interface HighlightedCaption {
  text: string
  /** The number of letters that have been read. */
  letters: number
  /** Whether the text was read wrongly. */
  wrong: boolean
}

/** A text whose letters turn green as they are read; where it was read wrongly, the whole text is red. */
export const HighlightedCaptionPainter = ({ text, letters, wrong }: HighlightedCaption) => (
  <span className="highlighted-caption" data-wrong={wrong}>
    <span>{text.slice(0, letters)}</span>
    {text.slice(letters)}
  </span>
)
