import './trueFalse.css'
import { useState } from 'react'
import { TapScaleButton } from '@/layout'
import { clock } from '@/platform/clock'
import { PathImage } from '@/ui/pictures/PathImage'
import { RightAnswer } from '../cards/CardFace'
import { Rail } from './CardRail'
import { sound } from './useQuestion'
import { type StageProps, useStage } from './useStage'

/** Taps that come sooner than this after the buttons are ignored, in milliseconds: they were meant for the page before. */
const tooSoonMs = 1000

/** A sentence about a picture, such as "It's a tiger.": the child says whether it is right or wrong. */
export function TrueFalseStage(props: StageProps) {
  const { entries } = props.content
  const [drawnAt] = useState(() => clock.elapsed())
  const [enabled, setEnabled] = useState(false)
  const [right, setRight] = useState<boolean>()
  const report = useStage(props, {
    play() {
      setRight(undefined)
      setEnabled(true)
    },
    end: () => report('END'),
  })
  const answer = (said: 'true' | 'false') => () => {
    if (!enabled || clock.elapsed() - drawnAt <= tooSoonMs) return
    const isRight = entries[1]?.name.toLowerCase() === said
    setEnabled(false)
    setRight(isRight)
    sound(isRight ? 'card_right' : 'deng')
    report(isRight ? 'TRUE' : 'FALSE')
  }
  return (
    <div className="true-false">
      <div className="card-face" data-found={right}>
        <PathImage path={entries[0]?.path} fit="contain" />
        {right && <RightAnswer />}
      </div>
      <div className="answers">
        <TapScaleButton label="对" onTap={answer('true')}>
          <PathImage path="assets/kiv/images/button-right.png" />
        </TapScaleButton>
        <TapScaleButton label="错" onTap={answer('false')}>
          <PathImage path="assets/kiv/images/button-wrong.png" />
        </TapScaleButton>
      </div>
      <Rail width={860} turn={enabled} />
    </div>
  )
}
