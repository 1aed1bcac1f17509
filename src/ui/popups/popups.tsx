import './popups.css'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'

interface Popup {
  id: number
  content: ReactNode
}

const popups = observable.array<Popup>([], { deep: false })
let made = 0

/** Lays a view over everything until the function is called that it is given, and that is also the result. */
export function showOverlayPopup(build: (dismiss: () => void) => ReactNode): () => void {
  const id = ++made
  const dismiss = () => {
    const open = popups.find(popup => popup.id === id)
    if (open) popups.remove(open)
  }
  popups.push({ id, content: build(dismiss) })
  return dismiss
}

export const Popups = observer(() =>
  popups.map(({ id, content }) => (
    <div key={id} className="popup" role="dialog" aria-modal>
      {content}
    </div>
  )),
)
