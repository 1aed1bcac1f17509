import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { byName, LayoutScreen } from '@/layout'
import { NameField } from './NameField'
import { NameQuestion } from './NameQuestion'
import { wayOn } from './wayOn'

const places = [1, 2, 3, 4, 5, 6] as const

const NameScreen = ({ state }: { state: NameQuestion }) => {
  const nodes = useMemo(() => ({ name: () => <NameField state={state} /> }), [state])
  const { shown, taps } = wayOn(state)
  const proposal = (place: number) => state.proposals[place - 1] ?? ''
  return (
    <LayoutScreen
      layout="NameStage"
      fit="fitHeight"
      nodes={nodes}
      texts={byName(places, place => [`name_${place}_text`, proposal(place)])}
      shown={{
        ...shown,
        ...state.steps,
        ...byName(places, place => [`name_${place}_chosen`, proposal(place) === state.name]),
      }}
      taps={{
        ...taps,
        listen: state.listen,
        ...byName(places, place => [`name_${place}`, () => state.choose(proposal(place))]),
      }}
    />
  )
}

export default screen(NameQuestion, NameScreen)
