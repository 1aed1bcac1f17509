import './popups.css'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Component, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { TypedEventBus } from '@/core/events/appEvents'
import { Arriving } from '@/core/screens/Arriving'
import { SignedOutEvent } from '@/core/user/session'
import { reportUncaught } from '@/platform/errors'
import { somethingMoves } from '@/platform/moving'
import { useAsksChild } from '../asksChild'

interface PopupOptions {
  /** The device's back closes it. Otherwise it stays until it is answered. */
  backCloses?: boolean
  /** Nobody has asked for it: a finger that was on its way to something else does nothing here. */
  comesByItself?: boolean
  /** It is about one screen, and goes with it. */
  signal?: AbortSignal
}

interface Popup extends PopupOptions {
  id: number
  onGone?: () => void
  content: ReactNode
  /** Answered: it only has to go. */
  leaving?: boolean
}

/** As in `popups.css`. */
const comingMs = 280
const goingMs = 120

const popups = observable.array<Popup>([], { deep: false })
let made = 0

/** Lays a view over everything until the function is called that it is given, and that is also the result. */
export function showOverlayPopup(build: (dismiss: () => void) => ReactNode, options: PopupOptions = {}): () => void {
  return lay(build, options)
}

/**
 * Asks something in such a view, and gives the answer: nothing where the view goes without one, by the device's back, with
 * a sign-out or since it can't be shown. So nobody waits for ever.
 */
export function askOverPage<Answer>(
  build: (answer: (given: Answer) => void) => ReactNode,
  options: PopupOptions = {},
): Promise<Answer | undefined> {
  return new Promise(resolve => {
    const asked = (dismiss: () => void) =>
      build(given => {
        resolve(given)
        dismiss()
      })
    lay(asked, { ...options, onGone: () => resolve(undefined) })
  })
}

function lay(build: (dismiss: () => void) => ReactNode, options: Omit<Popup, 'id' | 'content'>): () => void {
  const id = ++made
  const dismiss = () => close(id)
  popups.push({ ...options, id, content: build(dismiss) })
  if (options.signal?.aborted) dismiss()
  options.signal?.addEventListener('abort', dismiss)
  return dismiss
}

function close(id: number): void {
  const place = popups.findIndex(popup => popup.id === id && !popup.leaving)
  const open = popups[place]
  if (!open) return
  const leaving = { ...open, leaving: true }
  popups[place] = leaving
  setTimeout(() => popups.remove(leaving), goingMs)
  open.onGone?.()
}

/** The device's back: true where a popup has dealt with it, so that the page below stays. */
export function backFromPopup(): boolean {
  const top = popups.findLast(popup => !popup.leaving)
  if (top?.backCloses) close(top.id)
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

export const Popups = observer(() => {
  useEffect(() => TypedEventBus.on(SignedOutEvent).listen(closeAll), [])
  return popups.map(popup => <PopupView key={popup.id} {...popup} />)
})

/** What was asked of one child is nothing for the next. */
function closeAll(): void {
  for (const { id } of [...popups]) close(id)
}

/** The mask fades in, and what lies on it drops in with a little spring. */
function PopupView({ id, content, leaving, comesByItself }: Popup) {
  useAsksChild()
  const [whole, setWhole] = useState(false)
  // On a computer Enter would press once more what has opened it.
  const view = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => view.current?.focus({ preventScroll: true }), [])
  const come = useCallback(() => {
    somethingMoves(comingMs)
    setWhole(true)
  }, [])
  return (
    <div
      ref={view}
      tabIndex={-1}
      className="popup"
      role="dialog"
      aria-modal
      data-state={leaving ? 'leaving' : whole ? 'open' : 'coming'}
      data-by-itself={comesByItself}
    >
      <PopupGuard id={id}>
        <Arriving onWhole={come}>{content}</Arriving>
      </PopupGuard>
    </div>
  )
}
