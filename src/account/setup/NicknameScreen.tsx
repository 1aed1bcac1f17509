import './setup.css'
import { useMemo } from 'react'
import { screen } from '@/core/screens/screen'
import { NameField } from './NameField'
import { Nickname } from './NameQuestion'
import { SetupScreen } from './SetupScreen'

const NicknameScreen = ({ state }: { state: Nickname }) => {
  const nodes = useMemo(() => ({ name: () => <NameField state={state} onBadge /> }), [state])
  const taps = useMemo(() => ({ listen: state.listen, another: state.another }), [state])
  return <SetupScreen state={state} layout="NickName" nodes={nodes} taps={taps} />
}

export default screen(Nickname, NicknameScreen)
