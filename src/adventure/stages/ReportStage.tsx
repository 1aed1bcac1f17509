import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { UserAccount } from '@/core/user/UserAccount'
import { wait } from '@/platform/clock'
import { debugLog } from '@/platform/log'
import type { AnimationPhase } from '../letter/ReportLetter'
import { ReportLetter } from '../letter/ReportLetter'
import { type StageProps, useStage } from './useStage'

/** How long the child sees the complete letter, in milliseconds. */
const sealedMs = 1500

/** The letter with the report on the lesson. It is sealed when the lesson goes on. */
export const ReportStage = observer((props: StageProps) => {
  const { lesson, report: letterReport } = props.host.lesson
  const name = UserAccount.instance.student.name || '宝贝'
  const [stage, setStage] = useState<AnimationPhase>('preRender')
  const report = useStage(props, { end: () => (letterReport ? setStage('letter_seal') : report('FINAL')) })
  useEffect(() => debugLog(`debugLess-StudyReportPage>>init>>>${name}`), [name])
  if (!letterReport) return null
  const reached = (phase: AnimationPhase) => {
    if (phase === 'letter_in') {
      setStage('letter_star')
      report('END')
    }
    if (phase === 'letter_seal') void wait(sealedMs).then(() => report('FINAL'))
  }
  return <ReportLetter name={name} stage={stage} lessonId={lesson.id} report={letterReport} onStage={reached} />
})
