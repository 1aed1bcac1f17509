/*
 * Draws the badge page, where the name can be edited in place, listened to or swapped for another
 * proposal; the way on comes from wayOn, as on the name question.
 */
import './setup.css'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { NameField } from './NameField'
import { NicknamePage } from './NameQuestion'
import { wayOn } from './wayOn'

const NicknameScreen = ({ state }: { state: NicknamePage }) => {
  // Memoized, so that a new render of the page doesn't replace the field's node function.
  const nodes = useMemo(() => ({ name: () => <NameField state={state} onBadge /> }), [state])
  const { shown, taps } = wayOn(state)
  return (
    <LayoutScreen
      layout="NickName"
      fit="fitHeight"
      nodes={nodes}
      shown={shown}
      taps={{ ...taps, listen: state.listen, another: state.another }}
    />
  )
}

export default screen(NicknamePage, NicknameScreen)
