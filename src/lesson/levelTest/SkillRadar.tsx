import { RadarChartView } from '@/layout'
import type { LevelTestResult } from './levelTestApi'
import { skillScores } from './levelTestRules'

const corners = ['听', '写', '读', '说']
const green = ['#a5cf4a99', '#74ad0999']

/** The web of skills as the last level test shows them; empty before the first test. Beginners don't read or write yet. */
export function SkillRadar({ size, test }: { size: number; test?: LevelTestResult }) {
  const skills = test ? skillScores({ ...test, quizLevelType: 'advanced' }) : []
  const [listening, speaking, reading, writing] = skills.map(({ total, score }) => (total ? score : undefined))
  return (
    <RadarChartView
      size={size}
      axes={corners}
      values={test ? [listening, writing, reading, speaking] : []}
      areaColours={green}
      lineColour="#74ad09"
    />
  )
}
