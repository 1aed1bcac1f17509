import { ConfirmDialog } from './ConfirmDialog'
import { askOverPage } from './popups'

export interface Question {
  title?: string
  message: string
  confirmText: string
  /** Without it there is one answer only. */
  cancelText?: string
  onConfirm?: () => unknown
  onCancel?: () => unknown
}

/**
 * A friendly question or notice of a screen; either answer closes it, and the device's back where one can say no. True where
 * it was confirmed.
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
