import { useMemo } from 'react'
import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { LayoutScreen } from '@/layout'
import { TextField } from '@/ui/fields/TextField'
import { agreementTaps } from '../agreements/openAgreement'
import { PhoneForm } from './PhoneForm'
import { phoneInGroups } from './phoneRules'

const shownIf = (shown: boolean) => (shown ? undefined : 'hide')

const PhoneLoginScreen = ({ state }: { state: PhoneForm }) => {
  const goBack = useWayBack()
  const fields = useMemo(() => fieldsOf(state), [state])
  const binds = state.newcomer !== undefined
  const { complete, secondsLeft, problem } = state
  return (
    <LayoutScreen
      layout={binds ? 'kivphoneBind' : 'kivphoneLogin'}
      fit="fitHeight"
      nodes={fields}
      texts={{
        btn_back: shownIf(goBack !== undefined),
        get_code: shownIf(!secondsLeft),
        get_code_waits: shownIf(secondsLeft > 0),
        seconds: `${secondsLeft}秒`,
        frame_2: shownIf(problem !== ''),
        wrong: problem,
        submit: shownIf(complete),
        submit_waits: shownIf(!complete),
        ...(!binds && { agreed: shownIf(state.agreed) }),
      }}
      taps={{
        btn_back: goBack,
        get_code: state.sendCode,
        submit: state.submit,
        submit_waits: state.submit,
        ...(!binds && {
          agree: state.toggleAgreed,
          ...agreementTaps('《用户协议》', '《隐私政策》'),
          wechat_login: state.loginWithChatApp,
          guest: state.lookAround,
        }),
      }}
    />
  )
}

function fieldsOf(state: PhoneForm) {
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

export default screen(PhoneForm, PhoneLoginScreen)
