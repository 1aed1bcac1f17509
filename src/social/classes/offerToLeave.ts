import type { ScreenState } from '@/core/screens/ScreenState'
import { showQuestion } from '@/ui/popups/notice'
import { leaveClass } from './classApi'
import { returnToUnitPage } from './returnToUnitPage'

/** Asks whether the child wants to leave its class. Where leaving fails, the page stays open. */
export async function offerToLeave(page: ScreenState): Promise<void> {
  const isSure = await showQuestion({
    title: '你确定要退出吗？',
    message: '退出当前班级后，你还可以重新加入或创建新班级来获取权益！',
    cancelText: '取消',
    confirmText: '确定',
  })
  if (isSure && (await page.ask(leaveClass()))?.ok) returnToUnitPage()
}
