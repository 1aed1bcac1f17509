import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import type { LearnType } from '@/core/enumerations'
import { LayoutScreen } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { ConfirmDialog } from '@/ui/popups/ConfirmDialog'
import type { LessonPlayerPage } from './LessonPlayerPage'

interface Words {
  title: string
  message: string
  stay: string
  leave?: string
}

const plain: Words = { title: '退出当前课程', message: '你确定要退出当前课程吗?', stay: '继续学习' }
const unrewarded: Words = {
  title: '你确定要退出吗？',
  message: '退出当前课程，本次学习将不获得奖励哦。',
  stay: '继续学习',
}
const lost = {
  title: '你确定要退出吗？',
  message: '退出当前测试，将无法保留进度。下次进入时需从头开始进行水平测试。',
}

const leaving: Record<LearnType, Words> = {
  dialogue: plain,
  test: plain,
  review: plain,
  textbook: unrewarded,
  correction: unrewarded,
  levelTest: { ...lost, stay: '继续测试' },
  scriptTest: { ...lost, stay: '继续学习' },
}

/** The question to a child that leaves while its checked dictation is shown. */
const leavingDictation: Words = {
  title: '你确定要退出吗？',
  message: '退出当前单词听写，本次学习将不获得奖励哦。',
  stay: '取消',
  leave: '退出',
}

/** The questions that a lesson asks the child while it stands still. */
export const LessonDialogs = observer(({ state }: { state: LessonPlayerPage }) => {
  const { play, stay, leave } = state
  if (state.exitDialogVisible) {
    const asked = play.dictation?.checked ? leavingDictation : leaving[play.lesson.kind]
    const { title, message, stay: staying, leave: going = '确定退出' } = asked
    return (
      <ConfirmDialog
        title={title}
        message={message}
        picture="leaving"
        cancelText={going}
        confirmText={staying}
        onCancel={leave}
        onConfirm={stay}
      />
    )
  }
  if (state.tooHard)
    return (
      <ConfirmDialog
        title="温馨提示"
        message="在当前的测试中，你的错误率过高，这个级别对你来说有点难度。你可以选择提前结束，或继续完成本轮测试！"
        cancelText="继续测试"
        confirmText="结束测试"
        onCancel={stay}
        onConfirm={state.endTest}
      />
    )
  return state.startIndex === undefined ? null : <ContinueView state={state} />
})

const ContinueView = observer(({ state }: { state: LessonPlayerPage }) => {
  const done = state.leftAt
  const nodes = useMemo(() => ({ here: () => <Here done={done} /> }), [done])
  return (
    <LayoutScreen
      layout="continueView"
      fit="fitHeight"
      nodes={nodes}
      progress={{ done }}
      taps={{ left_btn: state.replay, right_btn: state.resumeFromSavePoint }}
    />
  )
})

/** The mark on the progress bar where the lesson was left, for children who can't read. */
const Here = ({ done }: { done: number }) => (
  <div className="left-here" style={{ left: `${done * 100}%` }}>
    <PathImage path="assets/x/images/here.png" width={110} />
  </div>
)
