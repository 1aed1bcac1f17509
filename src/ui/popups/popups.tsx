import './popups.css'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Component, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { TypedEventBus } from '@/core/events/appEvents'
import { UncoveredEvent } from '@/core/events/guardedTap'
import { Arriving } from '@/core/screens/Arriving'
import { SignedOutEvent } from '@/core/user/session'
import { reportUncaught } from '@/platform/errors'
import { somethingMoves } from '@/platform/moving'
import { useAsksChild } from '../asksChild'

interface PopupOptions {
  /** True where the device's back button closes the popup. Otherwise it stays until it is answered. */
  backCloses?: boolean
  /** True where nobody has asked for the popup: a tap that was meant for something else does nothing to it. */
  comesByItself?: boolean
  /** Closes the popup with the screen to which it belongs. */
  signal?: AbortSignal
}

interface Popup extends PopupOptions {
  id: number
  onGone?: () => void
  content: ReactNode
  /** True where the popup is answered, and only has to fade. */
  leaving?: boolean
}

/** How long a popup takes to come, as in `popups.css`. */
const comingMs = 280
const goingMs = 120

const popups = observable.array<Popup>([], { deep: false })
let popupCount = 0

/** Shows a view over everything, until somebody calls the function that `build` gets, and that is also the result. */
export function showOverlayPopup(build: (dismiss: () => void) => ReactNode, options: PopupOptions = {}): () => void {
  return lay(build, options)
}

/**
 * Asks something in a popup, and gives the answer. Gives nothing where it closes without one: by the device's back
 * button, with a sign-out, or since it can't be shown. So nobody waits for ever.
 */
export function askOverPage<Answer>(
  build: (answer: (given: Answer) => void) => ReactNode,
  options: PopupOptions = {},
): Promise<Answer | undefined> {
  return new Promise(resolve => {
    const buildContent = (dismiss: () => void) =>
      build(given => {
        resolve(given)
        dismiss()
      })
    lay(buildContent, { ...options, onGone: () => resolve(undefined) })
  })
}

function lay(build: (dismiss: () => void) => ReactNode, options: Omit<Popup, 'id' | 'content'>): () => void {
  const id = ++popupCount
  const dismiss = () => close(id)
  popups.push({ ...options, id, content: build(dismiss) })
  if (options.signal?.aborted) dismiss()
  options.signal?.addEventListener('abort', dismiss)
  return dismiss
}

function close(id: number): void {
  const index = popups.findIndex(popup => popup.id === id && !popup.leaving)
  const open = popups[index]
  if (!open) return
  const leaving = { ...open, leaving: true }
  popups[index] = leaving
  setTimeout(() => popups.remove(leaving), goingMs)
  open.onGone?.()
  TypedEventBus.fire(new UncoveredEvent())
}

/** The device's back button. True where a popup has handled it, so that the page below stays. */
export function backFromPopup(): boolean {
  const top = popups.findLast(popup => !popup.leaving)
  if (top?.backCloses) close(top.id)
  return top !== undefined
}

/** Closes a popup that fails to draw, so that it neither covers the page nor breaks it. */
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

/** Closes all popups, as a question to one child isn't for the next. */
function closeAll(): void {
  for (const { id } of [...popups]) close(id)
}

/** A popup: its mask fades in, and its content drops in with a little spring. */
function PopupView({ id, content, leaving, comesByItself }: Popup) {
  useAsksChild()
  const [whole, setWhole] = useState(false)
  // The popup takes the focus: on a computer, Enter would press the button again that has opened it.
  const view = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => view.current?.focus({ preventScroll: true }), [])
  const come = useCallback(() => {
    somethingMoves(comingMs)
    setWhole(true)
  }, [])
  const shownState = whole ? 'open' : 'coming'
  return (
    <div
      ref={view}
      tabIndex={-1}
      className="popup"
      role="dialog"
      aria-modal
      data-state={leaving ? 'leaving' : shownState}
      data-by-itself={comesByItself}
    >
      <PopupGuard id={id}>
        <Arriving onWhole={come}>{content}</Arriving>
      </PopupGuard>
    </div>
  )
}
