import './highlightedCaption.css'

interface HighlightedCaption {
  text: string
  /** So many of its letters have been read. */
  letters: number
  /** It was read otherwise. */
  wrong: boolean
}

/** Turns green under the voice that reads it, and red as a whole where it was wrong. */
export const HighlightedCaptionPainter = ({ text, letters, wrong }: HighlightedCaption) => (
  <span className="highlighted-caption" data-wrong={wrong}>
    <span>{text.slice(0, letters)}</span>
    {text.slice(letters)}
  </span>
)
