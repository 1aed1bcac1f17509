import { ConfirmDialog } from './ConfirmDialog'
import { showOverlayPopup } from './popups'

export interface Question {
  title?: string
  message: string
  confirmText: string
  /** Without it there is one answer only. */
  cancelText?: string
  onConfirm?: () => unknown
  onCancel?: () => unknown
}

/** A friendly question or notice of a screen; either answer closes it. */
export function showQuestion({
  title = '温馨提示',
  message,
  confirmText,
  cancelText,
  onConfirm,
  onCancel,
}: Question): void {
  showOverlayPopup(dismiss => (
    <ConfirmDialog
      title={title}
      message={message}
      cancelText={cancelText}
      confirmText={confirmText}
      onCancel={() => {
        dismiss()
        onCancel?.()
      }}
      onConfirm={() => {
        dismiss()
        onConfirm?.()
      }}
    />
  ))
}

export function showNotice(message: string): void {
  showQuestion({ message, confirmText: '知道了' })
}
