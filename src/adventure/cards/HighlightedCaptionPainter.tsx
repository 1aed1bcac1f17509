import './highlightedCaption.css'

interface HighlightedCaption {
  text: string
  /** How many letters of the text have been read. */
  letters: number
  /** The text was read wrongly. */
  wrong: boolean
}

/** A text that turns green with the voice that reads it, and red as a whole where it was wrong. */
export const HighlightedCaptionPainter = ({ text, letters, wrong }: HighlightedCaption) => (
  <span className="highlighted-caption" data-wrong={wrong}>
    <span>{text.slice(0, letters)}</span>
    {text.slice(letters)}
  </span>
)
