/*
 * Builds the question pages that are answered by tapping a card: sex, age, ability and purpose. A
 * shared factory turns each description into a SetupQuestion, whose goOn first calls keep and then
 * moves to the next page or calls finish. Age and purpose are also put into AppState, from where
 * the last step reads them to pick the first level.
 */
import { postAppEvent } from '@/core/events/appEvents'
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import { hasScreen } from '@/core/routes/screenRegister'
import { screen } from '@/core/screens/screen'
import { AppState } from '@/core/startup/AppState'
import { saveAgeAndAbility, saveStudentInfo, tellStudent } from '@/core/user/childApi'
import { UserAccount } from '@/core/user/UserAccount'
import { SetupQuestion } from './SetupQuestion'
import { SetupScreen } from './SetupScreen'
import { abilities, ageGroup, ageRanges, learnStart, purposes, type SetupPage } from './setupRules'

interface Choice {
  page: SetupPage
  layout: string
  /** What the cards of the layout stand for, by their names. */
  answers: Readonly<Record<string, string>>
  known?: () => string | null | undefined
  /**
   * Returning false keeps the child on the question; true lets it go on.
   */
  keep: (answer: string) => boolean | Promise<boolean>
  /**
   * Gets no answer, so whatever it needs must have been stored by keep, which runs before it.
   */
  finish?: () => void
}

/** A question that is answered by a tap on one of a few cards. */
function choiceScreen({ page, layout, answers, known, keep, finish }: Choice) {
  class ChoiceQuestion extends SetupQuestion {
    protected readonly page = page
    answer = known?.() ?? ''

    get answered(): boolean {
      // A known answer that matches none of the cards counts as no answer, so the child has to
      // choose again.
      return Object.values(answers).includes(this.answer)
    }

    choose(answer: string): void {
      this.answer = answer
    }

    protected keep() {
      return keep(this.answer)
    }

    protected override finish(): void {
      if (finish) finish()
      else super.finish()
    }
  }

  // The cards never change, so the pairs are made once per question and not in each render.
  const cards = Object.entries(answers)
  return screen(ChoiceQuestion, ({ state }) => (
    <SetupScreen
      state={state}
      layout={layout}
      texts={Object.fromEntries(
        cards.map(([card, answer]) => [`${card}_chosen`, state.answer === answer ? undefined : 'hide']),
      )}
      taps={Object.fromEntries(cards.map(([card, answer]) => [card, () => state.choose(answer)]))}
    />
  ))
}

/**
 * Names the cards by position, counting from 1: 'age' with the ranges gives age_1, age_2 and so
 * on. The order of the answers must therefore match the cards in the layout.
 */
const numbered = (name: string, answers: readonly string[]) =>
  Object.fromEntries(answers.map((answer, index) => [`${name}_${index + 1}`, answer]))

const student = () => UserAccount.instance.student

export const sexScreen = choiceScreen({
  page: '/Sex_stage',
  layout: 'SexStage',
  answers: { boy: 'boy', girl: 'girl' },
  known: () => student()?.sex,
  keep(sex) {
    // A new child's is saved together with its name.
    if (student()?.name) return saveStudentInfo({ sex })
    // The sex is only passed on here, and nothing is awaited; the name question saves it later.
    tellStudent({ sex })
    return true
  },
})

export const ageScreen = choiceScreen({
  page: '/Age_stage',
  layout: 'AgeStage',
  answers: numbered('age', ageRanges),
  known: () => student()?.ageRange,
  keep(ageRange) {
    tellStudent({ ageRange })
    // Kept for begin, which passes the age group to learnStart.
    AppState.instance.wordPackGrade = ageGroup(ageRange)
    return true
  },
})

export const abilityScreen = choiceScreen({
  page: '/Englevel_stage',
  layout: 'EnglevelStage',
  answers: numbered('level', abilities),
  known: () => student()?.engLevel,
  // Age and ability are saved in one call, so the age question has to come before this one.
  keep: ability => saveAgeAndAbility(student()?.ageRange ?? '', ability),
})

export const purposeScreen = choiceScreen({
  page: '/Purpose_stage',
  layout: 'PurposeStage',
  answers: numbered('purpose', purposes),
  keep(purpose) {
    AppState.instance.wordPackKind = purpose
    return true
  },
  finish: begin,
})

/** All is known: on to the choice of a first level, and from there to the courses. */
function begin(): void {
  const state = AppState.instance
  state.inNewUserSetup = false
  state.lessonEntryCount = 0
  // Where the level page isn't registered, an event asks for the home page instead.
  if (hasScreen('/LearnStart_stage')) {
    goToRoute('/choose_page')
    // Pushed after the choice page, so that it lies on top. The age group of 3-6岁 with 多背单词 makes
    // learnStart return [1, 1].
    void pushRouteByName('/LearnStart_stage', learnStart(state.wordPackGrade, state.wordPackKind))
  } else postAppEvent('choose', '/home_stage')
}
