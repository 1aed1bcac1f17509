/*
 * Draws the same sample text once for each entry of the text style table, with the entry's name,
 * size and weight above it. The rows come from the table itself, so a style added there appears
 * here without further work.
 */
import './gallery.css'
import { DesignTextStyleTable, textStyleForToken } from '@/layout'
import { DesignCanvas } from '../DesignCanvas'

/**
 * Mixes Chinese, Latin letters, digits and full-width punctuation, so a font that lacks some of
 * them shows it.
 */
const words = '小团獭教我说 Hello, Moq! 0123，。？！'

/** The app's letters in each of the designers' text styles. */
export default function FontTestScreen() {
  return (
    <DesignCanvas className="elements">
      <header>
        <h1 style={textStyleForToken('大标题_粗', 'qswz&qipao')}>字体</h1>
        <h1 style={{ ...textStyleForToken('大标题_粗', 'qswz&qipao'), fontFamily: 'Lilita One' }}>Happy or Sad? 123</h1>
      </header>
      <div className="shelf">
        {Object.entries(DesignTextStyleTable).map(([name, { size, weight }]) => (
          <div key={name}>
            <small>{`${name} ${size} / ${weight}`}</small>
            <p style={textStyleForToken(name, 'text/brown')}>{words}</p>
          </div>
        ))}
      </div>
    </DesignCanvas>
  )
}
