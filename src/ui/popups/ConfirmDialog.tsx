import type { ConfirmOptions } from '@/core/notices'
import { LayoutScreen } from '@/layout'
import { askOverPage } from './popups'

interface ConfirmDialogProps {
  onConfirm: () => void
  onCancel: () => void
  title: string
  message: string
  /** The label of the second button; without it, there is only one. */
  cancelText?: string
  confirmText: string
  picture?: ConfirmOptions['picture']
}

const pictured = { microphone: 'microphoneDialog', leaving: 'lessonLeave', game: 'gamePause' } as const

/** A question with two answers. It only reports the answer: whoever shows it closes it. */
export function ConfirmDialog(props: ConfirmDialogProps) {
  const { onConfirm, onCancel, title, message, cancelText, confirmText, picture } = props
  return (
    <LayoutScreen
      layout={picture ? pictured[picture] : 'tipsDialog'}
      fit="fitHeight"
      texts={{
        title,
        description: message,
        确定退出: cancelText,
        继续测试: confirmText,
      }}
      shown={{ frame_1171279215: cancelText !== undefined }}
      taps={{ frame_1171279215: onCancel, frame_1171278700: onConfirm }}
    />
  )
}

/** Shows the app's plain question, or a notice. True where it was confirmed. */
export async function showConfirmDialog(
  message: string,
  { picture, isNotice, confirmText = '确认' }: ConfirmOptions = {},
): Promise<boolean> {
  const isConfirmed = await askOverPage<boolean>(answer => (
    <ConfirmDialog
      title="提示"
      message={message}
      picture={picture}
      cancelText={isNotice ? undefined : '取消'}
      confirmText={confirmText}
      onCancel={() => answer(false)}
      onConfirm={() => answer(true)}
    />
  ))
  return isConfirmed ?? false
}
