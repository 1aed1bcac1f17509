import './assess.css'
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { TapScaleButton } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import type { AssessView } from './AssessView'
import { ChildPicture } from './ChildPicture'
import { letterSize } from './letterSize'

/** Makes the bubble as narrow as its longest line: the browser leaves room beside lines that it has broken. */
function closeAround(bubble: HTMLElement | null): void {
  const words = bubble?.querySelector<HTMLElement>('.own-words')
  if (!bubble || !words) return
  const { paddingLeft, paddingRight } = getComputedStyle(bubble)
  const width = words.offsetWidth + Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight)
  bubble.style.width = `${width + 1}px`
}

/** The letter size of a single word: large, and smaller for long words, so that they stand in one line. */
const wordSize = (word: string) => Math.min(100, 1440 / word.length)

const WonStars = ({ stars }: { stars: number }) => (
  <span className="won-stars">
    {[1, 2, 3].map(star => (
      <PathImage key={star} path={`assets/x/images/star-${star <= stars ? 'won' : 'missing'}.png`} />
    ))}
  </span>
)

/**
 * The child's line in its own bubble, or on a large card where it is a word with a picture. Its words light up while it
 * reads; afterwards they show how each one went.
 */
export const AssessPanel = observer(({ view }: { view: AssessView }) => (
  <section className="assess" data-side={view.side}>
    <ChildPicture />
    <div className="own-part">
      {view.stars > 0 && !view.picture && <WonStars stars={view.stars} />}
      <div
        ref={view.picture ? undefined : closeAround}
        className={view.picture ? 'own-line own-card' : 'own-line'}
        style={{ fontSize: view.picture ? wordSize(view.text) : letterSize([view.text], [66, 56, 48]) }}
      >
        {view.picture && (
          <TapScaleButton className="window" onTap={() => view.sayAgain?.()} label={view.text} quiet={!view.sayAgain}>
            {view.stars ? <WonStars stars={view.stars} /> : <PathImage className="meant" path={view.picture} />}
            {view.sayAgain && <PathImage className="again" path="assets/x/images/img-replay.png" />}
          </TapScaleButton>
        )}
        <span>
          <span className="own-words">
            {view.parts.map(({ text, mark, at }) => (
              <Fragment key={`${at} ${mark}`}>
                <span data-mark={mark}>{text.trimEnd()}</span>
                {text.slice(text.trimEnd().length)}
              </Fragment>
            ))}
          </span>
        </span>
        {view.picture && <small>{view.meaning}</small>}
        {view.passed !== undefined && (
          <PathImage className="verdict" path={`assets/x/images/${view.passed ? 'correct' : 'incorrect'}.webp`} />
        )}
      </div>
    </div>
  </section>
))
