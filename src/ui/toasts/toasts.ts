import { observable, when } from 'mobx'
import type { ToastOptions } from '@/core/notices'
import { whileHere } from '@/core/routes/mainRouter'

interface Toast extends ToastOptions {
  id: number
  text: string
  leaving?: boolean
  close(): void
}

const shortWhile = 2000
/** How long a toast takes to come and to go. */
const toastMovementMs = 256

export const toasts = observable.array<Toast>([], { deep: false })
let made = 0

/** Shows a line that goes by itself; only its button takes taps. Gives the function that closes it at once. */
export function showToast(text: string, options: ToastOptions = {}): () => void {
  const toast: Toast = { ...options, id: ++made, text, close: () => close() }
  // The same text again only makes its toast stay longer.
  for (const same of toasts.filter(other => other.text === text && !other.leaving)) {
    toasts.remove(same)
    same.onClose?.()
  }
  toasts.push(toast)
  const close = () => {
    endWait()
    const index = toasts.indexOf(toast)
    if (index < 0) return
    const leaving = { ...toast, leaving: true }
    toasts[index] = leaving
    toast.onClose?.()
    setTimeout(() => toasts.remove(leaving), toastMovementMs)
  }
  const endWait = closeLater(close, options)
  return close
}

function closeLater(close: () => void, { stays, duration = shortWhile }: ToastOptions): () => void {
  if (stays) {
    const isHere = whileHere()
    return when(() => !isHere(), close)
  }
  const timer = setTimeout(close, duration)
  return () => clearTimeout(timer)
}

/** Closes the toast with this text, for a page that shows the same text. */
export function closeToast(text: string): void {
  for (const { close } of toasts.filter(toast => toast.text === text && !toast.leaving)) close()
}
