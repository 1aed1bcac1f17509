import { useState } from 'react'
import { mayFail } from '@/core/net/mayFail'
import { saveAgeAndAbility } from '@/core/user/childApi'
import { byName, LayoutScreen } from '@/layout'
import { debugLog } from '@/platform/log'
import { askOverPage } from '@/ui/popups/popups'
import type { TestedLevel } from '../levelTestApi'
import { abilities, ages, cambridgeTitle, placementForAgeAndAbility } from '../levelTestRules'

/** The numbers of the cards in the layout, in the order of `ages` and `abilities`. */
const ageCards = [1, 2, 3, 4, 5] as const
const abilityCards = [1, 2, 3, 4] as const

/** Asks for the child's age and what it can say, and gives the level that fits; nothing where nobody answers. */
export const showSelfEvaluation = () =>
  askOverPage<TestedLevel | undefined>(answer => <SelfEvaluationView onDone={answer} />, { backCloses: true })

function SelfEvaluationView({ onDone }: { onDone: (level?: TestedLevel) => void }) {
  const [age, setAge] = useState(0)
  const [ability, setAbility] = useState(0)
  const [level, setLevel] = useState<TestedLevel>()
  const confirm = async () => {
    const ageRange = ages[age - 1] ?? ''
    const engLevel = abilities[ability - 1] ?? ''
    const saved = await mayFail(saveAgeAndAbility(ageRange, engLevel))
    if (saved) setLevel(placementForAgeAndAbility(engLevel, ageRange))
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
        ...byName(ageCards, card => [`age_0${card}_chosen`, card === age]),
        ...byName(abilityCards, card => [`level_0${card}_chosen`, card === ability]),
        frame_11712787100: isChosen,
        frame_11712787101: !isChosen,
      }}
      taps={{
        ...byName(ageCards, card => [`age_0${card}`, () => setAge(card)]),
        ...byName(abilityCards, card => [`level_0${card}`, () => setAbility(card)]),
        frame_11712787100: confirm,
        close: () => {
          debugLog('关闭页面')
          onDone()
        },
      }}
    />
  )
}
