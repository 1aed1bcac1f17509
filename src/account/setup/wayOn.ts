import { popCurrentPage } from '@/core/routes/mainRouter'
import type { SetupQuestion } from './SetupQuestion'

/** What all questions have: a way back, and a way on that floats on the river once there is an answer. */
export const wayOn = (state: SetupQuestion) => ({
  shown: {
    btn_back: state.canLeave,
    next: !state.host && state.answered,
    next_waits: !state.host && !state.answered,
  },
  taps: { btn_back: () => popCurrentPage(), next: state.goOn },
})
