import { useWayBack } from '@/core/routes/useWayBack'
import { screen } from '@/core/screens/screen'
import { maskMiddleOfText } from '@/core/texts'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { TextField } from '@/ui/fields/TextField'
import { RemovalCode } from './RemovalCode'
import './removal.css'

const slots = ['1', '2', '3', '4', '5', '6'] as const

export default screen(RemovalCode, ({ state }) => {
  const { code, problem, secondsLeft, writing } = state
  return (
    <LayoutScreen
      layout="removalCode"
      fit="fitHeight"
      texts={{
        des: `已发送短信验证码到:${maskMiddleOfText(UserAccount.instance.info?.mobile ?? '')}`,
        // The parent is warned here, since the last digit acts without a button.
        wrong: problem || '输完6位验证码，账号就会注销，找不回来',
        seconds: `${secondsLeft}秒`,
        ...byName(slots, slot => [slot, code[Number(slot) - 1] ?? '']),
      }}
      shown={{
        again: secondsLeft === 0,
        again_waits: secondsLeft > 0,
        ...byName(slots, slot => [`next_${slot}`, writing && Number(slot) === code.length + 1]),
      }}
      nodes={{
        code: () => (
          <TextField
            className="unframed code-field"
            label="验证码"
            inputMode="numeric"
            autoComplete="one-time-code"
            value={state.code}
            onChange={state.type}
            focused={state.writing}
            onFocused={state.noteWriting}
          />
        ),
      }}
      taps={{ btn_back: useWayBack(), again: state.sendCode }}
    />
  )
})
