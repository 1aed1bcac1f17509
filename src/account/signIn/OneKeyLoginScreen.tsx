import { useMemo } from 'react'
import { NotYet } from '@/core/screens/Arriving'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { agreementTaps } from '../agreements/agreements'
import { OneKeyLogin } from './OneKeyLogin'
import PhoneLoginScreen from './PhoneLoginScreen'

const OneKeyLoginScreen = ({ state }: { state: OneKeyLogin }) => {
  const taps = useMemo(
    () => ({
      one_key: state.loginWithThisPhone,
      agree: state.toggleAgreed,
      ...agreementTaps('《用户协议》', '《隐私政策》'),
      phone_login: state.loginByPhone,
      wechat_login: state.loginWithChatApp,
      scan_login: state.loginByScan,
      guest: state.lookAround,
    }),
    [state],
  )
  if (state.loginState === 'none') return <NotYet />
  // A device that can't tell its number shows the form for a phone and a code at once.
  if (state.loginState === 'initFailed') return <PhoneLoginScreen args={undefined} />
  return (
    <LayoutScreen
      layout="oneKeyLogin"
      fit="fitHeight"
      taps={taps}
      texts={{ phone: state.number }}
      shown={{ agreed: state.agreed }}
    />
  )
}

export default screen(OneKeyLogin, OneKeyLoginScreen)
