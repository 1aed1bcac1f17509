/*
 * Draws the shared toasts array as a status region and draws it again as that array changes. While
 * at least one toast is there, keepClear places the region around a focused text field. A toast
 * that is leaving stays in the array, and so on the screen, until toasts.ts removes it.
 */
import './toasts.css'
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useRef } from 'react'
import { keepClear } from './keepClear'
import { toasts } from './toasts'

const pictureAt = (name: string) => `/assets/x/images/toasts/${name}.png`

/** The pictures of toasts, held in memory, so that they are there without a network, too. */
const ready: HTMLImageElement[] = []

function fetchPictures(): void {
  for (const name of ['notice', 'networkLost', 'networkBack']) {
    const picture = new Image()
    picture.src = pictureAt(name)
    ready.push(picture)
  }
}

export const Toasts = observer(() => {
  useEffect(fetchPictures, [])
  const view = useRef<HTMLDivElement>(null)
  const isEmpty = !toasts.length
  // Depends on emptiness alone, so a second toast doesn't restart the listening; React calls
  // keepClear's end function once the last toast is gone.
  useLayoutEffect(() => (isEmpty || !view.current ? undefined : keepClear(view.current)), [isEmpty])
  return (
    <div ref={view} className="toasts" role="status">
      {toasts.map(({ id, text, picture = 'notice', action, leaving }) => (
        <p key={id} className="toast" data-leaving={leaving}>
          <img src={pictureAt(picture)} alt="" />
          {text}
          {action && (
            <button type="button" onClick={action.run}>
              {action.label}
            </button>
          )}
        </p>
      ))}
    </div>
  )
})
