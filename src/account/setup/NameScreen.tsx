/*
 * Draws the name question: a text field in the layout's name node, and six cards with proposed
 * names. Field and cards write to the same name in the state, so a card is marked as chosen also
 * when its name was typed.
 */
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { NameField } from './NameField'
import { NameQuestion } from './NameQuestion'
import { wayOn } from './wayOn'

const numbers = [1, 2, 3, 4, 5, 6] as const

const NameScreen = ({ state }: { state: NameQuestion }) => {
  // The node function stays the same between renders; NameField is an observer and follows the
  // name by itself.
  const nodes = useMemo(() => ({ name: () => <NameField state={state} /> }), [state])
  const { shown, taps } = wayOn(state)
  // Cards count from 1 and the list from 0. A card beyond the end of the list gets an empty text.
  const proposal = (number: number) => state.proposals[number - 1] ?? ''
  return (
    <LayoutScreen
      layout="NameStage"
      fit="fitHeight"
      nodes={nodes}
      texts={byName(numbers, number => [`name_${number}_text`, proposal(number)])}
      shown={{
        ...shown,
        ...state.steps,
        ...byName(numbers, number => [`name_${number}_chosen`, proposal(number) === state.name]),
      }}
      taps={{
        ...taps,
        listen: state.listen,
        ...byName(numbers, number => [`name_${number}`, () => state.choose(proposal(number))]),
      }}
    />
  )
}

export default screen(NameQuestion, NameScreen)
