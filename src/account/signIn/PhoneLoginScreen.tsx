import { useMemo } from 'react'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { phoneInGroups } from '@/ui/fields/phoneRules'
import { TextField } from '@/ui/fields/TextField'
import { agreementTaps } from '../agreements/agreements'
import { PhoneLoginForm } from './PhoneLoginForm'

const PhoneLoginScreen = ({ state }: { state: PhoneLoginForm }) => {
  const goBack = useWayBack()
  const nodes = useMemo(() => fieldsOf(state), [state])
  const { complete, secondsLeft, problem } = state
  const texts = { seconds: `${secondsLeft}秒`, wrong: problem }
  const shown = {
    btn_back: goBack !== undefined,
    get_code: secondsLeft === 0,
    get_code_waits: secondsLeft > 0,
    frame_2: problem !== '',
    submit: complete,
    submit_waits: !complete,
  }
  const taps = { btn_back: goBack, get_code: state.sendCode, submit: state.submit, submit_waits: state.submit }
  if (state.newcomer !== undefined)
    return <LayoutScreen layout="kivphoneBind" fit="fitHeight" nodes={nodes} texts={texts} shown={shown} taps={taps} />
  return (
    <LayoutScreen
      layout="kivphoneLogin"
      fit="fitHeight"
      nodes={nodes}
      texts={texts}
      shown={{ ...shown, agreed: state.agreed }}
      taps={{
        ...taps,
        agree: state.toggleAgreed,
        ...agreementTaps('《用户协议》', '《隐私政策》'),
        wechat_login: state.loginWithChatApp,
        guest: state.lookAround,
      }}
    />
  )
}

function fieldsOf(state: PhoneLoginForm) {
  const writing = (field: 'phone' | 'code') => ({
    focused: state.writingIn === field,
    onFocused: (focused: boolean) => {
      if (focused) state.writingIn = field
      else if (state.writingIn === field) state.writingIn = undefined
    },
  })
  return {
    phone: () => (
      <TextField
        label="手机号"
        placeholder="手机号"
        inputMode="numeric"
        autoComplete="tel-national"
        enterKeyHint="next"
        value={phoneInGroups(state.phone)}
        onChange={state.typePhone}
        onEnter={state.sendCode}
        {...writing('phone')}
      />
    ),
    code: () => (
      <TextField
        label="验证码"
        placeholder="验证码"
        inputMode="numeric"
        autoComplete="one-time-code"
        enterKeyHint="go"
        value={state.code}
        onChange={state.typeCode}
        onEnter={state.submit}
        {...writing('code')}
      />
    ),
  }
}

export default screen(PhoneLoginForm, PhoneLoginScreen)
