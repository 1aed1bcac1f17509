/*
 * Opens the result popup in its various layouts from fixed data, and shows the accuracy ring and
 * the radar chart in place. The buttons vary one base result by spreading it and replacing a few
 * fields.
 */
import { RadarChartView } from '@/layout'
import { showOverlayPopup } from '../popups/popups'
import { AccuracyRing } from '../results/AccuracyRing'
import { LearningResultView } from '../results/LearningResultView'
import type { LearningResult } from '../results/learningResult'
import { Act, Sample } from './Sample'

/**
 * Experience goes from 60 to 90, between Mouse at 60 and Rabbit at 180, so the level stays the
 * same.
 */
const mouse: LearningResult = {
  star: 3,
  addExpValue: 30,
  beforeUserExp: 60,
  currentUserExp: 90,
  beforeLevelName: 'Mouse',
  beforeLevelExp: 60,
  currentLevelName: 'Mouse',
  currentLevelExp: 60,
  nextLevelName: 'Rabbit',
  nextLevelExp: 180,
}
/**
 * Starts at 40, below the 60 of Mouse, and ends at 90, so a level is crossed.
 */
const fromBee: LearningResult = { ...mouse, beforeUserExp: 40, beforeLevelName: 'Bee', beforeLevelExp: 0 }

/**
 * Values belong to axes by position: 词汇, the fifth, has 0.3.
 */
const skills = {
  axes: ['听', '说', '读', '写', '词汇'],
  values: [0.85, 0.92, 0.76, 0.88, 0.3],
  areaColours: ['#74AD0980', '#74AD0980'],
  lineColour: '#74AD09',
}

export function Results() {
  // Returns the tap handler. Without a result the popup gets undefined, which is the case of 没有数据.
  // Both of its buttons only dismiss it.
  const show = (layout: 'learningResult' | 'testPassed' | 'testFailed', title: string, result?: LearningResult) => () =>
    showOverlayPopup(dismiss => (
      <LearningResultView
        layout={layout}
        title={title}
        result={result}
        leftText="退出"
        onLeft={dismiss}
        rightText="继续"
        onRight={dismiss}
      />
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
      <div className="place small">
        <AccuracyRing percent={65} />
      </div>
      <RadarChartView {...skills} size={520} />
    </Sample>
  )
}
