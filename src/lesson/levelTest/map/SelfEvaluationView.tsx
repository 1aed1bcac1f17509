import { useState } from 'react'
import { saveAgeAndAbility } from '@/core/user/childApi'
import { byName, LayoutScreen } from '@/layout'
import { showOverlayPopup } from '@/ui/popups/popups'
import type { TestedLevel } from '../levelTestApi'
import { cambridgeTitle, placementForAgeAndAbility } from '../levelTestRules'

const ages = [
  ['age_01', '0-3岁'],
  ['age_02', '3-6岁'],
  ['age_03', '6-8岁'],
  ['age_04', '8-12岁'],
  ['age_05', '12岁+'],
] as const
const abilities = [
  ['level_01', '零基础'],
  ['level_02', '能认读少量单词及常用问答句'],
  ['level_03', '能听懂并复述3~5句简短小故事'],
  ['level_04', '能进行1~2分钟的简单口语输出'],
] as const

/** Gives the level that fits the child's age and what it can say; nothing where nobody wants to tell. */
export const showSelfEvaluation = (): Promise<TestedLevel | undefined> =>
  new Promise(resolve => {
    showOverlayPopup(dismiss => {
      const done = (level?: TestedLevel) => {
        dismiss()
        resolve(level)
      }
      return <SelfEvaluationView onDone={done} />
    })
  })

function SelfEvaluationView({ onDone }: { onDone: (level?: TestedLevel) => void }) {
  const [age, setAge] = useState('')
  const [ability, setAbility] = useState('')
  const [level, setLevel] = useState<TestedLevel>()
  const confirm = async () => {
    const saved = await saveAgeAndAbility(age, ability).catch(() => false)
    if (saved) setLevel(placementForAgeAndAbility(ability, age))
  }
  if (level)
    return (
      <LayoutScreen
        layout="self_evaluation_level"
        fit="fitHeight"
        texts={{ level: `Level${level.quizLevel}`, rank: cambridgeTitle(level) }}
        taps={{ frame_1171278700: () => onDone(level) }}
      />
    )
  const isChosen = Boolean(age && ability)
  return (
    <LayoutScreen
      layout="self_evaluation"
      fit="fitHeight"
      shown={{
        ...byName(ages, ([card, answer]) => [`${card}_chosen`, answer === age]),
        ...byName(abilities, ([card, answer]) => [`${card}_chosen`, answer === ability]),
        frame_11712787100: isChosen,
        frame_11712787101: !isChosen,
      }}
      taps={{
        ...byName(ages, ([card, answer]) => [card, () => setAge(answer)]),
        ...byName(abilities, ([card, answer]) => [card, () => setAbility(answer)]),
        frame_11712787100: confirm,
        close: () => onDone(),
      }}
    />
  )
}
