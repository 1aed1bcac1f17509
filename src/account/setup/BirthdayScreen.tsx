import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { mainRouter, popCurrentPage } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { saveStudentInfo } from '@/core/user/childApi'
import { UserAccount } from '@/core/user/UserAccount'
import { LayoutScreen } from '@/layout'
import { clock } from '@/platform/clock'
import { DateWheel } from '@/ui/wheels/DateWheel'
import { type Day, dayOf } from '@/ui/wheels/dates'
import { SetupQuestion } from './SetupQuestion'
import { birthdayBefore, birthdayText } from './setupRules'

class BirthdayPage extends SetupQuestion {
  protected readonly page = '/birthday_stage'
  readonly today = dayOf(clock.now())
  /** The day at which the wheel begins. */
  readonly before = birthdayBefore(UserAccount.instance.student.birthday, this.today)
  /**
   * The chosen day. Where none is known, there is none until the wheel has been turned: nobody is born on a day that
   * was only proposed.
   */
  day?: Day = UserAccount.instance.student.birthday ? this.before : undefined

  get answered(): boolean {
    return this.day !== undefined
  }

  /** True where only this answer is changed from the profile: no other question comes before or after it. */
  get isAlone(): boolean {
    return !this.host && !this.occasion.newUser && !this.occasion.chain
  }

  onDateChanged(day: Day): void {
    this.day = day
  }

  protected keep(): Promise<boolean> | boolean {
    if (!this.day) return false
    const { name, sex } = UserAccount.instance.student
    return saveStudentInfo({ name, sex, birthday: birthdayText(this.day) })
  }

  /** Returns to the profile where the child came from there, and closes all pages between. */
  protected override finish(): void {
    const { pages } = mainRouter().stack
    const profile = pages.findLastIndex(page => page.content.name.includes('/user_stage'))
    const closing = profile < 0 ? 1 : pages.length - 1 - profile
    for (let page = 0; page < closing; page++) popCurrentPage(true)
  }
}

const Wheels = observer(({ state }: { state: BirthdayPage }) => (
  <DateWheel day={state.day ?? state.before} latest={state.today} onTurned={state.onDateChanged} />
))

const BirthdayScreen = ({ state }: { state: BirthdayPage }) => {
  const nodes = useMemo(() => ({ frame_1171279178: () => <Wheels state={state} /> }), [state])
  const label = state.isAlone ? '保存' : undefined
  const steps = state.isAlone ? { steps: false } : state.steps
  return (
    <LayoutScreen
      layout="BirthdayStage"
      fit="fitHeight"
      nodes={nodes}
      texts={{ next_label: label, waits_label: label }}
      shown={{
        btn_back: state.canLeave,
        ...steps,
        frame_11712785114: !state.host && state.answered,
        frame_1171278711: !state.host && !state.answered,
      }}
      taps={{ btn_back: () => mainRouter().back(), frame_11712785114: state.goOn }}
    />
  )
}

export default screen(BirthdayPage, BirthdayScreen)
