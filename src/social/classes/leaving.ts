import type { ScreenState } from '@/core/screens/ScreenState'
import { showQuestion } from '@/ui/popups/notice'
import { leaveClass } from './classApi'
import { returnToUnitPage } from './returnToUnitPage'

/** Offers to leave the class, however full it is. A child that couldn't leave is still in it, and stays on its page. */
export async function offerToLeave(page: ScreenState): Promise<void> {
  const isSure = await showQuestion({
    title: '你确定要退出吗？',
    message: '退出当前班级后，你还可以重新加入或创建新班级来获取权益！',
    cancelText: '取消',
    confirmText: '确定',
  })
  if (isSure && (await page.ask(leaveClass()))?.ok) returnToUnitPage()
}
