import type { SkillType } from '@/core/enumerations'
import { debugLog } from '@/platform/log'
import './levelTest.css'
import { useEffect, useMemo, useState } from 'react'
import { percentOf } from '@/core/texts'
import { byName, LayoutScreen } from '@/layout'
import { clock } from '@/platform/clock'
import { askOverPage } from '@/ui/popups/popups'
import { ScrollList } from '@/ui/scroll/ScrollList'
import type { LevelTestResult } from './levelTestApi'
import { cambridgeTitle, detectWeakSkills, formatTestDuration, passMark, skillScores } from './levelTestRules'
import { loadWeakSkillRecommendations } from './weakSkillAdvice'

/** Shows the figures of a level test over the open page. Done when the child closes them. */
export const showLevelTestResult = (result: LevelTestResult) =>
  askOverPage<void>(close => <DataResultPopup result={result} onClose={() => close()} />)

function DataResultPopup({ result, onClose }: { result: LevelTestResult; onClose: () => void }) {
  debugLog('LevelTestResultState build')
  const passed = result.rightPercent >= passMark
  const nodes = useMemo(() => ({ cmp_info_box: () => <SkillList result={result} /> }), [result])
  return (
    <LayoutScreen
      layout="challenge_result"
      fit="fitHeight"
      texts={{
        level: `Level ${result.quizLevel}`,
        test_level: cambridgeTitle(result),
        test_count: result.totalQuestions,
        test_time: formatTestDuration(result.seconds),
        accuracy: percentOf(result.rightPercent),
      }}
      shown={{ title_failed: !passed, img_djsb: !passed }}
      nodes={nodes}
      taps={{
        frame_1171278700: () => {
          debugLog('关闭页面')
          onClose()
        },
      }}
    />
  )
}

/** Two names for each skill: the one in the layout's nodes, and the one that parents read. */
const names = {
  Listening: ['listening', '听力理解'],
  Speaking: ['speak', '口语表达'],
  Reading: ['reading', '阅读'],
  Writing: ['writing', '写作'],
  Comprehensive: ['comprehensive', '综合运用'],
} as const
const skillHeight = 106

function SkillList({ result }: { result: LevelTestResult }) {
  const skills = skillScores(result)
  const weak = detectWeakSkills(skills)
  const isBasic = result.quizLevelType === 'enlighten'
  return (
    <ScrollList>
      <div style={{ position: 'relative', height: skills.length * skillHeight }}>
        <LayoutScreen
          layout="challenge_result_inner"
          fit="none"
          texts={{
            ...byName(skills, ({ skill, right, total }) => [`${names[skill][0]}_value`, `${right}/${total}`]),
            ...byName(skills, ({ skill, score }) => [`${names[skill][0]}_rate`, percentOf(score)]),
          }}
          progress={byName(skills, ({ skill, score }) => [`${names[skill][0]}_bar`, score])}
          fills={byName(skills, ({ skill, score }) => [`${names[skill][0]}_bar`, score >= 1 ? '13辅助色' : '按钮色'])}
          shown={{ reading: !isBasic, writing: !isBasic, compr: !isBasic }}
        />
      </div>
      {weak.length > 0 && <Advice skills={weak} />}
    </ScrollList>
  )
}

/** Advice for the weak skills: another text for each whenever the figures are opened. */
function Advice({ skills }: { skills: readonly SkillType[] }) {
  const [advice, setAdvice] = useState<Partial<Record<string, string[]>>>({})
  const [lot] = useState(() => clock.random())
  useEffect(() => void loadWeakSkillRecommendations().then(setAdvice), [])
  return (
    <section className="weak-skills">
      <h2>薄弱知识点汇总</h2>
      {skills.map(skill => {
        const texts = advice[skill] ?? []
        return (
          <p key={skill}>
            <strong>薄弱技能：{names[skill][1]}</strong>
            {texts[Math.floor(lot * texts.length)]}
          </p>
        )
      })}
    </section>
  )
}
