import { observer } from 'mobx-react-lite'
import { popCurrentPage } from '@/core/routes/mainRouter'
import { LayoutScreen, type NodeBindings } from '@/layout'
import type { SetupQuestion } from './SetupQuestion'

interface SetupScreenProps extends NodeBindings {
  state: SetupQuestion
  layout: string
  /** The way on, and what covers it until there is an answer. */
  next?: string
  waits?: string
}

/** What all questions look like: the way on floats on the river once there is an answer. */
export const SetupScreen = observer((props: SetupScreenProps) => {
  const { state, next = 'next', waits = 'next_waits', texts, taps, ...rest } = props
  return (
    <LayoutScreen
      {...rest}
      fit="fitHeight"
      texts={{
        ...texts,
        btn_back: state.canLeave ? undefined : 'hide',
        [next]: state.answered ? undefined : 'hide',
        [waits]: state.answered ? 'hide' : undefined,
      }}
      taps={{ ...taps, btn_back: () => popCurrentPage(), [next]: state.goOn }}
    />
  )
})
