import './assess.css'
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { PathImage } from '@/ui/pictures/PathImage'
import type { AssessView } from './AssessView'
import { ChildPicture } from './ChildPicture'
import { letterSize } from './letterSize'

/** Lines of the same length leave room beside them, which a bubble hasn't. */
function closeAround(bubble: HTMLElement | null): void {
  const words = bubble?.querySelector<HTMLElement>('.own-words')
  if (!bubble || !words) return
  const { paddingLeft, paddingRight } = getComputedStyle(bubble)
  const width = words.offsetWidth + Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight)
  bubble.style.width = `${width + 1}px`
}

/** The child's line in its own bubble. Its words light up while it reads; afterwards they show how each one went. */
export const AssessPanel = observer(({ view }: { view: AssessView }) => (
  <section className="assess" data-side={view.side}>
    <ChildPicture />
    <div className="own-part">
      {view.stars > 0 && (
        <div className="won-stars">
          {[1, 2, 3].map(place => (
            <PathImage key={place} path={`assets/x/images/star-${place <= view.stars ? 'won' : 'missing'}.png`} />
          ))}
        </div>
      )}
      {view.picture && !view.stars && (
        <div className="own-word">
          <PathImage path={view.picture} width="100%" />
        </div>
      )}
      <p ref={closeAround} className="own-line" style={{ fontSize: letterSize(view.text, [66, 56, 48]) }}>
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
        {view.passed !== undefined && (
          <PathImage className="verdict" path={`assets/x/images/${view.passed ? 'correct' : 'once-more'}.webp`} />
        )}
      </p>
    </div>
  </section>
))
