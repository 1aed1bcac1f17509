import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { SkillRadar } from '../SkillRadar'
import { LevelTestRoundResult } from './LevelTestRoundResult'
import { stairsAround } from './placement'

const steps = [1, 2, 3, 4, 5] as const
const aboutNextRound = {
  go_on: {
    description: '首轮测试已完成，继续测试可获得最终定级,或开启当前级别学习！',
    type: 5,
    say: 'music/guide/02-D.mp3',
  },
}
const aboutLearning = {
  go_on: { description: '测试完成啦！点这里，开始学习吧！', type: 5, say: 'music/guide/02-E.mp3' },
}

function titleOf({ last, passed, next, passLevel }: LevelTestRoundResult) {
  if (!next)
    return {
      tested: '',
      verdict: '恭喜你完成所有测试，建议学习级别为：',
      next: `Level${passLevel.quizLevel}`,
      next_words: '',
    }
  const verdict = `测试${passed ? '已' : '未'}通过，接下来将进行`
  return { tested: `Level${last?.quizLevel}`, verdict, next: `Level${next}`, next_words: '测试' }
}

function stepColour(step: number, current: number): string {
  if (step < current) return '8辅助色'
  return step === current ? '3辅助色' : '9辅助色'
}

export default screen(LevelTestRoundResult, ({ state }) => {
  const { telling, next, passLevel, level } = state
  if (!telling) return null
  const { first, current } = stairsAround(passLevel)
  const learn = `开启Level${passLevel.quizLevel}学习`
  const guides = next ? aboutNextRound : aboutLearning
  return (
    <LayoutScreen
      layout="LessonResult"
      fit="fitHeight"
      texts={{
        ...titleOf(state),
        ...byName(steps, step => [`step_${step}_text`, `L${first + step - 1}`]),
        level: `Level ${passLevel.quizLevel}`,
        sentences: level?.cumulative_sentence_pattern_count ?? '-',
        alignment: level?.cambridge_alignment ?? '-',
        vocabulary: level?.cumulative_vocabulary_count ?? '-',
        school: level?.china_school_grade_reference || '-',
        learn_text: learn,
        go_on_text: next ? '继续测试' : learn,
      }}
      fills={byName(steps, step => [`step_${step}`, stepColour(step, current)])}
      shown={{
        ...byName(steps, step => [`here_${step}`, step === current]),
        frame_1171275272: !next,
        learn: next !== undefined,
      }}
      nodes={{
        skills: () => <SkillRadar size={560} test={telling} />,
      }}
      guides={state.isExplained ? undefined : guides}
      taps={{
        btn_back: state.back,
        frame_1171275272: state.askToTestAgain,
        learn: state.learn,
        go_on: next ? state.continueLevelTest : state.learn,
      }}
    />
  )
})
