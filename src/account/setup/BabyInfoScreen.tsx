import './setup.css'
import { type ComponentType, useEffect } from 'react'
import { assetUrl } from '@/core/resources/ResourceCache'
import { useWayBack } from '@/core/routes/useWayBack'
import { ScreenState } from '@/core/screens/ScreenState'
import { type ScreenProps, screen } from '@/core/screens/screen'
import BirthdayScreen from './BirthdayScreen'
import NameScreen from './NameScreen'
import { abilityScreen, ageScreen, purposeScreen, sexScreen } from './QuestionScreens'
import type { SetupHost, SetupQuestion } from './SetupQuestion'

const questions: ComponentType<ScreenProps<SetupHost>>[] = [
  sexScreen,
  NameScreen,
  BirthdayScreen,
  ageScreen,
  abilityScreen,
  purposeScreen,
]

/** The older page about the child: it shows all questions one after the other, with buttons for the last and the next one. */
class BabyInfo extends ScreenState implements SetupHost {
  step = 0
  question?: SetupQuestion
  done = false
  readonly canLeave: boolean

  constructor({ canback }: { canback?: number }) {
    super()
    this.canLeave = canback !== 0
  }

  previous(): void {
    if (this.step > 0) this.step--
  }

  next(): void {
    if (this.step < questions.length - 1) this.step++
    else this.done = true
  }

  /** The device's back key goes to the question before. From the first question it leaves the page, where that is allowed. */
  override back(): boolean {
    const stays = this.step > 0 || !this.canLeave
    this.previous()
    return stays
  }
}

export default screen(BabyInfo, ({ state }) => {
  const leave = useWayBack()
  const { step, question, done } = state
  useEffect(() => {
    if (done) leave?.()
  }, [done, leave])
  const Question = questions[step]
  return (
    <>
      {Question && <Question key={step} args={state} />}
      <nav className="baby-info-steps">
        {step > 0 && <Step picture="up_step" label="上一步" onTap={state.previous} />}
        {question?.answered && <Step picture="next_step" label="下一步" onTap={question.goOn} />}
      </nav>
    </>
  )
})

function Step({ picture, label, onTap }: { picture: string; label: string; onTap: () => unknown }) {
  return (
    <button type="button" className="bare" aria-label={label} onClick={onTap}>
      <img src={assetUrl(`assets/kiv/images/baby_info/${picture}.png`)} alt="" draggable={false} />
    </button>
  )
}
