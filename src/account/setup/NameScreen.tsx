import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { NameField } from './NameField'
import { NameQuestion } from './NameQuestion'
import { SetupScreen } from './SetupScreen'

const places = [1, 2, 3, 4, 5, 6]

const NameScreen = ({ state }: { state: NameQuestion }) => {
  const nodes = useMemo(() => ({ name: () => <NameField state={state} /> }), [state])
  const proposals = places.map(place => ({ node: `name_${place}`, name: state.proposals[place - 1] ?? '' }))
  return (
    <SetupScreen
      state={state}
      layout="NameStage"
      nodes={nodes}
      texts={Object.fromEntries(
        proposals.flatMap(({ node, name }) => [
          [`${node}_text`, name],
          [`${node}_chosen`, name === state.name ? undefined : 'hide'],
        ]),
      )}
      taps={{
        listen: state.listen,
        ...Object.fromEntries(proposals.map(({ node, name }) => [node, () => state.choose(name)])),
      }}
    />
  )
}

export default screen(NameQuestion, NameScreen)
