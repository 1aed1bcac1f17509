/*
 * Turns the lesson's quiz records into a table of right and wrong answers by kind of question,
 * with the score below. The page reports END by itself after a fixed time, or sooner if the lesson
 * ends it.
 */
import './testTable.css'
import { useEffect } from 'react'
import { PathImage } from '@/ui/pictures/PathImage'
import { questionKinds, testResult } from './testResult'
import { type StageProps, useStage } from './useStage'

const shownMs = 5000

/** The result of the older level test, in figures. */
export function TestResultStage(props: StageProps) {
  // The rows carry no names: a row's place picks its label and its picture, so their order must
  // match questionKinds.
  const { rows, score } = testResult(props.host.lesson.quizRecords)
  const report = useStage(props, { end: () => report('END') })
  useEffect(() => {
    const timer = setTimeout(() => report('END'), shownMs)
    // Stops the timer when the page goes, so that it can't report END for a page already left.
    return () => clearTimeout(timer)
  }, [report])
  return (
    <div className="test-table">
      <div className="heading">
        <PathImage path="assets/x/images/correct.webp" width={84} />
        <PathImage path="assets/x/images/incorrect.webp" width={84} />
      </div>
      {rows.map(({ right, wrong }, index) => (
        <div key={questionKinds[index]} className="line">
          <PathImage path={`assets/kiv/lessons/test/table_${index + 1}.png`} width={92} />
          <span>{questionKinds[index]}</span>
          <b>{right}</b>
          <b data-none={wrong === 0}>{wrong}</b>
        </div>
      ))}
      <footer>
        <small>（共25题满分100）</small>
        <span>宝贝得分：</span>
        <strong>{score}</strong>
      </footer>
    </div>
  )
}
