import type { ReactNode } from 'react'
import { goToRoute, pushRouteByName } from '@/core/routes/mainRouter'
import { screen } from '@/core/screens/screen'
import { reportCurrentPage, saveAgeAndAbility, saveStudentInfo, tellStudent } from '@/core/user/childApi'
import { profileSetup } from '@/core/user/profileSetup'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { clock } from '@/platform/clock'
import { dayOf } from '@/ui/wheels/dates'
import { SetupQuestion } from './SetupQuestion'
import { abilityCards, ageCards, ageGroup, ageRangeOn, learnStart, purposeCards, type SetupPage } from './setupRules'
import { wayOn } from './wayOn'

interface Choice<Card extends string> {
  page: SetupPage
  /** The names of the cards in the layout, each with its answer. */
  cards: readonly (readonly [Card, answer: string])[]
  knownAnswer?: () => string | null | undefined
  keep: (answer: string) => boolean | Promise<boolean>
  finish?: (answer: string) => void
}

/** Makes the page of a question that is answered with one of a few cards. `show` gives the layout what belongs to them. */
function choiceScreen<const Card extends string>(
  { page, cards, knownAnswer, keep, finish }: Choice<Card>,
  show: (bound: ReturnType<typeof bindCards<Card>>) => ReactNode,
) {
  class ChoiceQuestion extends SetupQuestion {
    protected readonly page = page
    answer = knownAnswer?.() ?? ''

    get answered(): boolean {
      return cards.some(([, answer]) => answer === this.answer)
    }

    choose(answer: string): void {
      this.answer = answer
    }

    protected keep() {
      return keep(this.answer)
    }

    protected override finish(): void {
      if (finish) finish(this.answer)
      else super.finish()
    }
  }

  return screen(ChoiceQuestion, ({ state }) => show(bindCards(state, cards)))
}

interface AnswerByCard extends SetupQuestion {
  answer: string
  choose(answer: string): void
}

function bindCards<Card extends string>(state: AnswerByCard, cards: Choice<Card>['cards']) {
  const { shown, taps } = wayOn(state)
  return {
    shown: {
      ...shown,
      ...state.steps,
      ...byName(cards, ([card, answer]) => [`${card}_chosen`, answer === state.answer]),
    },
    taps: {
      ...taps,
      ...byName(cards, ([card, answer]) => [card, () => state.choose(answer)]),
    },
  }
}

const student = () => UserAccount.instance.student

export const sexScreen = choiceScreen(
  {
    page: '/Sex_stage',
    cards: [
      ['boy', 'boy'],
      ['girl', 'girl'],
    ],
    knownAnswer: () => student().sex,
    keep(sex) {
      // A new child's answer is saved together with its name.
      if (student().name) return saveStudentInfo({ sex })
      tellStudent({ sex })
      return true
    },
  },
  bound => <LayoutScreen layout="SexStage" fit="fitHeight" {...bound} />,
)

export const ageScreen = choiceScreen(
  {
    page: '/Age_stage',
    cards: ageCards,
    // A child that has just told its birthday needs only to confirm its age.
    knownAnswer: () => student().ageRange || ageRangeOn(dayOf(clock.now()), student().birthday),
    keep(ageRange) {
      tellStudent({ ageRange })
      return true
    },
  },
  bound => <LayoutScreen layout="AgeStage" fit="fitHeight" {...bound} />,
)

export const abilityScreen = choiceScreen(
  {
    page: '/Englevel_stage',
    cards: abilityCards,
    knownAnswer: () => student().engLevel,
    keep: ability => saveAgeAndAbility(student().ageRange ?? '', ability),
  },
  bound => <LayoutScreen layout="EnglevelStage" fit="fitHeight" {...bound} />,
)

export const purposeScreen = choiceScreen(
  {
    page: '/Purpose_stage',
    cards: purposeCards,
    keep: () => true,
    finish: begin,
  },
  bound => <LayoutScreen layout="PurposeStage" fit="fitHeight" {...bound} />,
)

/** Ends the questions, and opens the choice of the first level, which leads to the courses. */
function begin(purpose: string): void {
  profileSetup.inNewUserSetup = false
  // With this, the next start doesn't ask the questions again.
  reportCurrentPage('/choose_page')
  goToRoute('/choose_page')
  void pushRouteByName('/LearnStart_stage', learnStart(ageGroup(student().ageRange ?? ''), purpose))
}
