import { ConfirmDialog } from './ConfirmDialog'
import { askOverPage } from './popups'

interface Question {
  title?: string
  message: string
  confirmText: string
  /** The label of the second button; without it, there is only one. */
  cancelText?: string
  onConfirm?: () => unknown
  onCancel?: () => unknown
}

/**
 * Shows a friendly question or notice. Both answers close it, and the device's back button does so where there is a
 * second answer. True where it was confirmed.
 */
export async function showQuestion({ title = '温馨提示', onConfirm, onCancel, ...words }: Question): Promise<boolean> {
  const isConfirmed = await askOverPage<boolean>(
    answer => <ConfirmDialog title={title} {...words} onCancel={() => answer(false)} onConfirm={() => answer(true)} />,
    { backCloses: words.cancelText !== undefined },
  )
  if (isConfirmed) await onConfirm?.()
  else if (isConfirmed === false) await onCancel?.()
  return isConfirmed ?? false
}

export function showNotice(message: string): void {
  void showQuestion({ message, confirmText: '知道了' })
}
