import { showOverlayPopup } from '../popups/popups'
import { LearningResultView } from '../results/LearningResultView'
import type { LearningResult } from '../results/learningResult'
import { Act, Sample } from './Sample'

const mouse: LearningResult = {
  ...{ star: 3, addExpValue: 30, beforeUserExp: 60, currentUserExp: 90, beforeLevelName: 'Mouse', beforeLevelExp: 60 },
  ...{ currentLevelName: 'Mouse', currentLevelExp: 60, nextLevelName: 'Rabbit', nextLevelExp: 180 },
}
const fromBee: LearningResult = { ...mouse, beforeUserExp: 40, beforeLevelName: 'Bee', beforeLevelExp: 0 }

export function Results() {
  const show = (layout: 'learningResult' | 'testPassed' | 'testFailed', title: string, result?: LearningResult) => () =>
    showOverlayPopup(dismiss => (
      <LearningResultView {...{ layout, title, result }} left="退出" onLeft={dismiss} right="继续" onRight={dismiss} />
    ))
  return (
    <Sample title="结果">
      <Act label="升级" onTap={show('learningResult', '太棒了，继续加油！', fromBee)} />
      <Act
        label="游戏"
        onTap={show('learningResult', '游戏结束', { ...mouse, star: 2, point: 180, isNewPoint: true, comboCount: 6 })}
      />
      <Act label="通过" onTap={show('testPassed', '太棒了，你已通过了测试！', { ...mouse, star: 2 })} />
      <Act
        label="未通过"
        onTap={show('testFailed', '你的测试未通过，继续加油！', { ...mouse, star: 0, addExpValue: 0 })}
      />
      <Act label="没有数据" onTap={show('learningResult', '太棒了，继续加油！')} />
    </Sample>
  )
}
