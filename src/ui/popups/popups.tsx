import './popups.css'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Component, type ReactNode } from 'react'
import { reportUncaught } from '@/platform/errors'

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

function close(id: number): void {
  const open = popups.find(popup => popup.id === id)
  if (open) popups.remove(open)
}

/** Lays a view over everything until the function is called that it is given, and that is also the result. */
export function showOverlayPopup(build: (dismiss: () => void) => ReactNode, options: PopupOptions = {}): () => void {
  const id = ++made
  const dismiss = () => close(id)
  popups.push({ ...options, id, content: build(dismiss) })
  return dismiss
}

/** The device's back: true where a popup has dealt with it, so that the page below stays. */
export function backFromPopup(): boolean {
  const top = popups.at(-1)
  if (top?.backCloses) popups.remove(top)
  return top !== undefined
}

/** What can't be shown must not lie over the page, nor take it down. */
class PopupGuard extends Component<{ id: number; children: ReactNode }, { failed: boolean }> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: unknown) {
    close(this.props.id)
    reportUncaught(error)
  }

  override render() {
    return this.state.failed ? null : this.props.children
  }
}

export const Popups = observer(() =>
  popups.map(({ id, content }) => (
    <div key={id} className="popup" role="dialog" aria-modal>
      <PopupGuard id={id}>{content}</PopupGuard>
    </div>
  )),
)
