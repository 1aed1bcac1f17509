import './popups.css'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'

interface PopupOptions {
  /** The device's back closes it. Otherwise it stays until it is answered. */
  backCloses?: boolean
}

interface Popup extends PopupOptions {
  id: number
  content: ReactNode
}

const popups = observable.array<Popup>([], { deep: false })
let made = 0

/** Lays a view over everything until the function is called that it is given, and that is also the result. */
export function showOverlayPopup(build: (dismiss: () => void) => ReactNode, options: PopupOptions = {}): () => void {
  const id = ++made
  const dismiss = () => {
    const open = popups.find(popup => popup.id === id)
    if (open) popups.remove(open)
  }
  popups.push({ ...options, id, content: build(dismiss) })
  return dismiss
}

/** The device's back: true where a popup has dealt with it, so that the page below stays. */
export function backFromPopup(): boolean {
  const top = popups.at(-1)
  if (top?.backCloses) popups.remove(top)
  return top !== undefined
}

export const Popups = observer(() =>
  popups.map(({ id, content }) => (
    <div key={id} className="popup" role="dialog" aria-modal>
      {content}
    </div>
  )),
)
